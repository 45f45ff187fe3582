import type { ChartSearchRow } from "@/api/records/chartSearch";
import { gradeColor } from "@/kit/grade/gradeColor";
import { parseGrade } from "@/kit/grade/grades";
import type { Color } from "@/ui/colors";
import { fmtScore, withSign } from "./formats";

/** What a card says at its end: a figure over a word or two. */
export type Figure = {
  text: string;
  label: string;
  color: Color;
  /** What it was before, and where it went from there. */
  move?: { from: string; isUp: boolean };
};

/** The answer that a chart gives to the search. Nothing if the row lacks it. */
export function figureOf(row: ChartSearchRow, subject: string): Figure | undefined {
  const { gap, pumbility_gain, phoenix1_level, phoenix2_level, score, grade } = row;
  switch (subject) {
    case "compare": {
      if (gap == null) return undefined;
      const isBehind = gap > 0;
      return {
        text: withSign(gap),
        label: isBehind ? "behind" : "ahead",
        color: isBehind ? "danger" : "accent",
      };
    }
    case "improve":
      if (pumbility_gain == null) return undefined;
      return {
        text: `+${pumbility_gain}`,
        label: `${fmtScore(row.score_needed)} pts`,
        color: "accent",
      };
    case "phoenix1_value":
      if (pumbility_gain == null) return undefined;
      return { text: `+${pumbility_gain}`, label: "if re-earned", color: "accent" };
    case "rebalanced": {
      if (phoenix1_level == null || phoenix2_level == null) return undefined;
      const isUp = Number(row.level_delta) > 0;
      return {
        text: String(phoenix2_level),
        label: isUp ? "harder now" : "easier now",
        color: isUp ? "accent" : "danger",
        move: { from: String(phoenix1_level), isUp },
      };
    }
    default:
      if (score == null) return undefined;
      return {
        text: parseGrade(grade).display || "—",
        label: fmtScore(score),
        color: gradeColor(grade),
      };
  }
}
