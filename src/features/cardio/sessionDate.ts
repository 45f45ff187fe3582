import { dateFormat } from "@/lib/time/dates";
import { readTime } from "@/lib/time/instants";

const write = dateFormat({
  weekday: "short",
  month: "short",
  day: "numeric",
  hour: "numeric",
  minute: "2-digit",
});

/** When a workout began: "Sat, Mar 7, 6:30 PM", as the phone's own language writes it. */
export function formatSessionDate(text: string | null | undefined) {
  const given = text?.trim() ?? "";
  return write(readTime(given)) || given.slice(0, 16);
}
