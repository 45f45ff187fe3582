import { dateFormat, hasOurMonths, writtenMonth } from "./dates";
import { dayKeyOf } from "./days";

/** The month on the phone's calendar, as YYYY-MM. */
export const monthKeyOf = (instant: number) => dayKeyOf(instant).slice(0, 7);

/** The phone's midnight that begins the month `months` later. */
function firstOf(monthKey: string, months = 0) {
  const [year = Number.NaN, month = Number.NaN] = monthKey.split("-").map(Number);
  return new Date(year, month - 1 + months).getTime();
}

const monthAndYear = dateFormat({ month: "long", year: "numeric" });

export const monthTitle = (monthKey: string) =>
  hasOurMonths() ? monthAndYear(firstOf(monthKey)) : writtenMonth(monthKey);

export const shiftMonth = (monthKey: string, months: number) =>
  monthKeyOf(firstOf(monthKey, months));

export type GridDay = {
  /** The phone's midnight that begins the day. */
  date: number;
  key: string;
  inMonth: boolean;
  isToday: boolean;
};

/** Six weeks from Monday to Sunday around the month of an instant, as every calendar draws them. */
export function buildMonthGrid(instant: number, today = dayKeyOf(Date.now())): GridDay[] {
  const shown = new Date(instant);
  const year = shown.getFullYear();
  const month = shown.getMonth();
  const daysBefore = (new Date(year, month, 1).getDay() + 6) % 7;
  return Array.from({ length: 42 }, (_, cell) => {
    const day = new Date(year, month, 1 - daysBefore + cell);
    const key = dayKeyOf(day.getTime());
    return {
      date: day.getTime(),
      key,
      inMonth: day.getMonth() === month,
      isToday: key === today,
    };
  });
}
