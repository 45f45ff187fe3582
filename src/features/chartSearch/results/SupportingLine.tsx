/*
 * Picks the small line below a chart card's title by the subject of the search: two scores, the
 * step to the next grade, an earlier grade, or tier and tempo. It only reads the row and holds no
 * state; the shrink values given to the parts decide what gives way when room runs out.
 */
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

/** What the figure of a chart's card rests on. */
export function SupportingLine({ row, subject, rivalName, subjectName }: SupportingLineProps) {
  const { score, rival_score, next_grade, next_threshold, phoenix1_grade, bpm } = row;
  switch (subject) {
    // An empty name falls back just like a missing one, since || is used.
    case "compare":
      return (
        <Line>
          <Words>{subjectName || "you"}</Words>
          <Value color="accent">{fmtScore(score)}</Value>
          <Dot />
          <Words>{rivalName || "them"}</Words>
          <Value color="skill">{fmtScore(rival_score)}</Value>
        </Line>
      );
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
    // Both subjects share this branch. Without a Phoenix 1 grade, or with an empty one, the artist
    // takes the line and the score from then is left out too.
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
    // The tempo's shrink of 1000 against the pill's 1 makes it take nearly all of a shortfall, so
    // the tier stays readable longer. A bpm of 0 is left out.
    default:
      return (
        <Line gap="s">
          <TierPill tier={row.tier_name} votes={row.tier_votes} />
          {!!bpm && <Words shrink={1000}>{bpm} BPM</Words>}
        </Line>
      );
  }
}
