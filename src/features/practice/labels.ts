import type { B1gOneChart } from "@/api/records/practice";
import { modeLetter } from "@/kit/chart/playsLike";
import { getGradeDisplayLabel } from "@/kit/grade/grades";
import { formatNumber } from "@/lib/figures";
import { inThousands } from "@/lib/labels";

/** "985k"; a dash without a score. */
export const shortScore = (score: number) => (score ? inThousands(score) : "—");

/** "S17", "D22". */
export const levelTag = (mode: string, level: number) => modeLetter(mode) + level;

const months = "Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec".split(" ");

/** "3 Jan", from a time of the service; empty if it isn't one. */
export function fmtDay(time: string | null | undefined) {
  const [, month, day] = /^\d{4}-(\d\d)-(\d\d)/.exec(time ?? "") ?? [];
  const name = months[Number(month) - 1];
  return name ? `${Number(day)} ${name}` : "";
}

/** A row for screen readers: "Paper Lantern, S18, 985,000 SS". */
export function spokenRow({ title, mode, level, best }: B1gOneChart) {
  const result = !best
    ? "not played yet"
    : best.is_pass
      ? `${formatNumber(best.score)} ${getGradeDisplayLabel(best.grade, best.score)}`
      : "stage break";
  return [title, levelTag(mode, level), result].join(", ");
}
