/*
 * Lists up to three best plays under a heading, each as a chart row that opens the play when
 * pressed. The order is taken as given: nothing is sorted here, and `type` only decides which
 * figure is shown and its colour. A play is converted with `recapPlay` at the moment of the press,
 * not for the row itself.
 */
import { StyleSheet } from "react-native";
import type { RecapPlay } from "@/api/records/social";
import { ChartRow } from "@/kit/chart/ChartRow";
import { GradeChip } from "@/kit/grade/GradeChip";
import { openPlay } from "@/kit/score/shownPlay";
import { TopRankPill } from "@/kit/score/TopRankPill";
import { fmtNum } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useColor } from "@/ui/theme";
import { recapPlay } from "./recapPlay";

type TopPlaysTableProps = {
  title: string;
  plays: readonly RecapPlay[] | null | undefined;
  /** What the plays are ranked by. */
  type: "score" | "rating";
};

/**
 * Counted from 1 as they are shown, hence the `place - 1` below.
 */
const places = [1, 2, 3];

export function TopPlaysTable({ title, plays, type }: TopPlaysTableProps) {
  // Without plays the heading goes too, so the caller needn't check its list.
  if (!plays?.length) return null;
  return (
    <Column gap="xs">
      <Txt kind="eyebrow" color="textDim" style={styles.title}>
        {title}
      </Txt>
      {places.map((place) => {
        // Undefined if there are fewer than three plays: with two, place 3 reads index 2 and
        // renders nothing.
        const play = plays[place - 1];
        return (
          play && (
            <TopPlay
              key={place}
              place={place}
              play={play}
              type={type}
              onPress={() => openPlay(recapPlay(play))}
            />
          )
        );
      })}
    </Column>
  );
}

type TopPlayProps = Pick<TopPlaysTableProps, "type"> & {
  place: number;
  play: RecapPlay;
  onPress: () => void;
};

function TopPlay({ place, play, type, onPress }: TopPlayProps) {
  const ink = useColor();
  // Needed for either `type`, since the grade chip takes the score even where the rating is shown.
  const score = readNumber(play.score);
  const { song_title, mode, level, grade, jacket_url, background_url } = play;
  // An empty `jacket_url` also gives way to the background, thanks to `||`. For the rating,
  // `_rating` comes before `rating`, and a 0 in it counts as a value.
  return (
    <ChartRow
      onPress={onPress}
      left={
        <Txt kind="label" weight="800" color="textDim" tabular>
          {place}
        </Txt>
      }
      jacketUrl={jacket_url || background_url}
      mode={mode}
      level={level}
      title={song_title || "—"}
      line={
        <Row>
          <TopRankPill rank={play.over_top100_rank} />
        </Row>
      }
      right={
        <Column align="flex-end">
          <Txt kind="label" weight="800" color={type === "rating" ? ink("sky") : undefined} tabular>
            {fmtNum(type === "score" ? score : readNumber(play._rating ?? play.rating))}
          </Txt>
          <GradeChip grade={grade} score={score} size="xs" />
        </Column>
      }
    />
  );
}

const styles = StyleSheet.create({
  title: { textTransform: "uppercase" },
});
