import { inThousands } from "@/lib/labels";
import { englishDay } from "@/lib/time/dates";
import { readTime } from "@/lib/time/instants";

/** "985k"; a dash without a score. */
export const shortScore = (score: number) => (score ? inThousands(score) : "—");

/** "3 Jan", from a time of the service; empty if it isn't one. */
export const englishDayOf = (time: string | null | undefined) =>
  englishDay(readTime(String(time ?? "").slice(0, 10)));
