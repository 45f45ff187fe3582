import type { B1gOnePlay } from "@/api/records/practice";
import { GradeChip } from "@/kit/grade/GradeChip";
import { englishNumber } from "@/lib/figures";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { englishDayOf } from "../labels";

type PlayResultProps = { play: B1gOnePlay; day: string | null | undefined; isLarge?: boolean };

/** A play in one line: its score and grade, or that the stage broke, and when it was. */
export const PlayResult = ({ play, day, isLarge }: PlayResultProps) => (
  <Row gap="s">
    <Txt kind={isLarge ? "title" : "label"} color={play.is_pass ? "text" : "danger"} tabular>
      {play.is_pass ? englishNumber(play.score) : "Stage break"}
    </Txt>
    {!!play.is_pass && (
      <GradeChip grade={play.grade} score={play.score} size={isLarge ? "sm" : "xs"} />
    )}
    <Txt kind="small" color="textDim" style={{ marginLeft: "auto" }}>
      {englishDayOf(day)}
    </Txt>
  </Row>
);
