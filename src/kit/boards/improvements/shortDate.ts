import { dayAndMonth } from "@/lib/time/dates";
import { readTime } from "@/lib/time/instants";

/** The phone's day of a time from the service, such as "4 Mar". What can't be read is shown as it came. */
export function shortDate(value: string | null | undefined) {
  const text = String(value ?? "").trim();
  const time = readTime(text);
  return Number.isNaN(time) ? text.slice(0, 10) : dayAndMonth(time);
}
