import { readTime } from "@/lib/time/instants";

/** When something last happened, in the phone's own locale. */
export function formatDate(text: string | null | undefined) {
  const time = readTime(text);
  if (Number.isNaN(time)) return "Never";
  return new Date(time).toLocaleString(undefined, {
    month: "short",
    day: "numeric",
    year: "numeric",
    hour: "numeric",
    minute: "2-digit",
  });
}
