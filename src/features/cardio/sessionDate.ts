import { readTime } from "@/lib/time/instants";

/** When a workout began: "Sat, Mar 7, 6:30 PM", as the phone's own language writes it. */
export function formatSessionDate(text: string | null | undefined) {
  const given = text?.trim() ?? "";
  const time = readTime(given);
  if (Number.isNaN(time)) return given.slice(0, 16);
  return new Date(time).toLocaleString(undefined, {
    weekday: "short",
    month: "short",
    day: "numeric",
    hour: "numeric",
    minute: "2-digit",
  });
}
