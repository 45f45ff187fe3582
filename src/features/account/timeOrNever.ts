import { dateFormat } from "@/lib/time/dates";
import { readTime } from "@/lib/time/instants";

const write = dateFormat({
  month: "short",
  day: "numeric",
  year: "numeric",
  hour: "numeric",
  minute: "2-digit",
});

/** When something last happened, in the phone's own locale. */
export const timeOrNever = (text: string | null | undefined) => write(readTime(text)) || "Never";
