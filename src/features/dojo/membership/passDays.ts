import { dateFormat, dayAndMonth } from "@/lib/time/dates";
import { addDays, parseDayKey, weekdayOf } from "@/lib/time/days";

const weekday = dateFormat({ weekday: "short" });

/** The days for which a pass can be bought, from the phone's today on. */
export const buildDateChips = (today: string) =>
  Array.from({ length: 14 }, (_, ahead) => {
    const value = addDays(today, ahead);
    const midnight = parseDayKey(value) ?? Number.NaN;
    return {
      value,
      label: ["Today", "Tomorrow"][ahead] ?? weekday(midnight),
      sub: dayAndMonth(midnight),
    };
  });

/** The kind of plan that is sold for a day. */
export const dayPassType = (day: string) =>
  weekdayOf(day) % 6 === 0 ? "day_pass_weekend" : "day_pass_weekday";
