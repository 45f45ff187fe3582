import type { Play } from "@/api/records/plays";
import { GradeChip } from "@/kit/grade/GradeChip";
import { fmtNum } from "@/lib/figures";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type ScoreProps = Pick<Play, "score" | "grade"> & {
  /** For the best score so far, shown below a new one. */
  previous?: boolean;
};

export function Score({ score, grade, previous }: ScoreProps) {
  const { themeKey } = useTheme();
  return (
    // On a light card, faded letters could not be read.
    <Row gap="xs" style={previous && themeKey !== "light" && { opacity: 0.7 }}>
      <Txt kind={previous ? "caption" : "label"} weight={previous ? "500" : "700"} tabular>
        {previous ? `prev ${fmtNum(score)}` : fmtNum(score)}
      </Txt>
      <GradeChip grade={grade} score={score ?? 0} size="xs" />
    </Row>
  );
}
