import { dateFormat } from "@/lib/time/dates";
import { readTime } from "@/lib/time/instants";

const dayAndTime = dateFormat({
  month: "short",
  day: "numeric",
  hour: "numeric",
  minute: "2-digit",
});

/** "Mar 4, 9:05 PM". What is no time stays as it is, in short. */
export const formatWhen = (value: string | null | undefined) =>
  dayAndTime(readTime(value)) || (value ?? "").slice(0, 16);
