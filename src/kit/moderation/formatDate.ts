import { readTime } from "@/lib/time";

/** The day of a time of the service, as the phone's own language writes it; empty when it can't be read. */
export function formatDate(value: string | null | undefined) {
  const time = readTime(value);
  if (Number.isNaN(time)) return "";
  return new Date(time).toLocaleDateString(undefined, {
    month: "short",
    day: "numeric",
    year: "numeric",
  });
}
