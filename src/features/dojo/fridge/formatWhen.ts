import { dateFormat } from "@/lib/time/dates";
import { readTime } from "@/lib/time/instants";

const dayAndTime = dateFormat({
  month: "short",
  day: "numeric",
  hour: "numeric",
  minute: "2-digit",
});

/** "Mar 4, 9:05 PM" */
export function formatWhen(value: string | null | undefined) {
  const instant = readTime(value);
  return instant === undefined ? (value ?? "").slice(0, 16) : dayAndTime(instant);
}
