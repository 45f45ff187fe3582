import type { B1gOneChart } from "@/api/records/practice";
import { modeLetter } from "@/kit/chart/playsLike";
import { getGradeDisplayLabel } from "@/kit/grade/grades";
import { formatNumber } from "@/lib/figures";
import { inThousands } from "@/lib/labels";
import { englishDay } from "@/lib/time/dates";
import { readTime } from "@/lib/time/instants";

/** "985k"; a dash without a score. */
export const shortScore = (score: number) => (score ? inThousands(score) : "—");

/** "S17", "D22". */
export const levelTag = (mode: string, level: number) => modeLetter(mode) + level;

/** "3 Jan", from a time of the service; empty if it isn't one. */
export const fmtDay = (time: string | null | undefined) => englishDay(readTime(time?.slice(0, 10)));

/** A row for screen readers: "Paper Lantern, S18, 985,000 SS". */
export function spokenRow({ title, mode, level, best }: B1gOneChart) {
  const result = !best
    ? "not played yet"
    : best.is_pass
      ? `${formatNumber(best.score)} ${getGradeDisplayLabel(best.grade, best.score)}`
      : "stage break";
  return [title, levelTag(mode, level), result].join(", ");
}
