import { useWindowDimensions } from "react-native";
import type { ChartSearchRow } from "@/api/records/chartSearch";
import { gradeColor } from "@/kit/grade/gradeColor";
import { parseGrade } from "@/kit/grade/grades";
import { IconSymbol } from "@/ui/IconSymbol";
import { fmtScore } from "./formats";
import { Dot, Line, Value, Words } from "./line";
import { TierPill } from "./TierPill";

export type SupportingLineProps = {
  row: ChartSearchRow;
  subject: string;
  rivalName?: string;
  subjectName?: string;
};

/** Of a comparison's card: what stands beside the two names, and a letter of them. */
const besideNames = 338;
const letterWidth = 7;

/** What the figure of a chart's card rests on. */
export function SupportingLine({ row, subject, rivalName, subjectName }: SupportingLineProps) {
  const { width, fontScale } = useWindowDimensions();
  // Where they don't fit, the colours tell the two apart, as on the scoreboard.
  const room = (width - besideNames) / (letterWidth * Math.min(fontScale, 1.2));
  const { score, rival_score, next_grade, next_threshold, phoenix1_grade, bpm } = row;
  switch (subject) {
    case "compare": {
      const you = subjectName || "you";
      const them = rivalName || "them";
      const hasNames = you.length + them.length <= room;
      return (
        <Line words={`${you} ${fmtScore(score)}, ${them} ${fmtScore(rival_score)}`}>
          {hasNames && <Words>{you}</Words>}
          <Value color="accent">{fmtScore(score)}</Value>
          <Dot />
          {hasNames && <Words>{them}</Words>}
          <Value color="skill">{fmtScore(rival_score)}</Value>
        </Line>
      );
    }
    case "improve":
      return (
        <Line>
          <Value shrink={1}>{fmtScore(score)}</Value>
          <IconSymbol name="arrow.right" size={10} color="textDim" />
          <Value color={gradeColor(next_grade)}>
            {parseGrade(next_grade).display} {fmtScore(next_threshold)}
          </Value>
        </Line>
      );
    case "rebalanced":
    case "phoenix1_value":
      return phoenix1_grade ? (
        <Line>
          <Words>Phoenix 1</Words>
          <Value color={gradeColor(phoenix1_grade)}>{parseGrade(phoenix1_grade).display}</Value>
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
