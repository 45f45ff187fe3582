import type { ChartSearchRow } from "@/api/records/chartSearch";
import { gradeColor } from "@/kit/grade/gradeColor";
import { IconSymbol } from "@/ui/IconSymbol";
import { useTheme } from "@/ui/theme";
import { fmtScore } from "./formats";
import { Dot, Line, Value, Words } from "./line";
import { TierPill } from "./TierPill";

export type SupportingLineProps = {
  row: ChartSearchRow;
  subject: string;
  rivalName?: string;
  subjectName?: string;
};

/** The longer of two names gives way first. */
const shrinkOf = (name: string) => 10 ** Math.min(name.length, 8);

/** What the figure of a chart's card rests on. */
export function SupportingLine({ row, subject, rivalName, subjectName }: SupportingLineProps) {
  const { theme } = useTheme();
  const { score, rival_score, next_grade, next_threshold, phoenix1_grade, bpm } = row;
  switch (subject) {
    case "compare": {
      const you = subjectName || "you";
      const them = rivalName || "them";
      return (
        <Line>
          <Words shrink={shrinkOf(you)}>{you}</Words>
          <Value>{fmtScore(score)}</Value>
          <Dot />
          <Words shrink={shrinkOf(them)}>{them}</Words>
          <Value>{fmtScore(rival_score)}</Value>
        </Line>
      );
    }
    case "improve":
      return (
        <Line>
          <Value shrink={1}>{fmtScore(score)}</Value>
          <IconSymbol name="arrow.right.circle.fill" size={10} color={theme.textDim} />
          <Value color={gradeColor(next_grade)}>
            {next_grade} {fmtScore(next_threshold)}
          </Value>
        </Line>
      );
    case "rebalanced":
    case "phoenix1_value":
      return phoenix1_grade ? (
        <Line>
          <Words>Phoenix 1</Words>
          <Value color={gradeColor(phoenix1_grade)}>{phoenix1_grade}</Value>
          <Value>{fmtScore(row.phoenix1_score)}</Value>
        </Line>
      ) : (
        <Line>
          <Words>{row.artist}</Words>
        </Line>
      );
    default:
      return (
        <Line gap="s">
          <TierPill tier={row.tier_name} votes={row.tier_votes} />
          {!!bpm && <Words shrink={1000}>{bpm} BPM</Words>}
        </Line>
      );
  }
}
