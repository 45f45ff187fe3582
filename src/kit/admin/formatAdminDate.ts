import { dateFormat, numericDate } from "@/lib/time/dates";
import { parseDayKey } from "@/lib/time/days";
import { readTime } from "@/lib/time/instants";

/** With the whole year, which most languages leave out of their short style: "26. 7. 1." could be any date. */
const dateAndTime = dateFormat({
  year: "numeric",
  month: "numeric",
  day: "numeric",
  hour: "numeric",
  minute: "numeric",
  second: "numeric",
});

/** A time of the service by the phone's clock, or only its date. What is neither stays as it is: some fields are free text. */
export function formatAdminDate(value: unknown, withTime = true) {
  if (!value) return "—";
  const text = String(value);
  const day = parseDayKey(text);
  if (day !== undefined) return numericDate(day);
  return (withTime ? dateAndTime : numericDate)(readTime(text)) || text;
}
