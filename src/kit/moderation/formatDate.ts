import { readTime } from "@/lib/time";

/** The date of a service time in the phone's locale; empty if it isn't a time. */
export function formatDate(value: string | null | undefined) {
  const time = readTime(value);
  if (Number.isNaN(time)) return "";
  return new Date(time).toLocaleDateString(undefined, {
    month: "short",
    day: "numeric",
    year: "numeric",
  });
}
