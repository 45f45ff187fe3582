/*
 * Lists up to three plays under a heading, each with its place, jacket, title, grade and the
 * figure it was ranked by. The order of the list is taken as the ranking, and nothing is sorted
 * here. The table turns list positions into places and passes `type` down, so that each row knows
 * which figure to print.
 */
import { StyleSheet } from "react-native";
import type { RecapPlay } from "@/api/records/social";
import { ChartJacket } from "@/kit/chart/ChartJacket";
import { GradeChip } from "@/kit/grade/GradeChip";
import { readNumber } from "@/lib/numbers";
import { Press } from "@/ui/Press";
import { Column } from "@/ui/Row";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useColor } from "@/ui/theme";
import { Pill, tones } from "../cards/Pill";
import { fmtNum } from "../item/feedItem";
import { recapPlay } from "./plays";

type TopPlaysTableProps = {
  title: string;
  /**
   * Must come best first. Entries after the third are ignored.
   */
  plays: readonly RecapPlay[] | null | undefined;
  /** What the plays are ranked by. */
  type: "score" | "rating";
  onPlayPress: (play: RecapPlay) => void;
};

/**
 * Counted from 1 since they are printed as they are, and also used as keys.
 */
const places = [1, 2, 3];

export function TopPlaysTable({ title, plays, type, onPlayPress }: TopPlaysTableProps) {
  // Leaves out the heading too, so an empty ranking takes no room.
  if (!plays?.length) return null;
  return (
    <Column gap="xs">
      <Txt kind="eyebrow" color="textDim" style={styles.title}>
        {title}
      </Txt>
      {places.map((place) => {
        // Place 1 reads index 0. With only two plays, place 3 finds undefined and draws nothing.
        const play = plays[place - 1];
        return (
          play && (
            <TopPlay
              key={place}
              place={place}
              play={play}
              type={type}
              onPress={() => onPlayPress(recapPlay(play))}
            />
          )
        );
      })}
    </Column>
  );
}

/**
 * Picks `type` from the table's props so that the two can't drift apart.
 */
type TopPlayProps = Pick<TopPlaysTableProps, "type"> & {
  place: number;
  play: RecapPlay;
  onPress: () => void;
};

/**
 * For "rating" the figure is `_rating`, or `rating` when that is null or undefined; a `_rating` of
 * 0 is kept. It is printed in sky, while a score keeps the default text colour.
 */
function TopPlay({ place, play, type, onPress }: TopPlayProps) {
  const ink = useColor();
  // Needed for both types: the grade chip takes the score even where the rating is printed.
  const score = readNumber(play.score);
  // A missing rank is expected to read as 0, which hides the pill; a rank of 7 shows "TOP #7".
  const worldRank = readNumber(play.over_top100_rank);
  // The background picture stands in only when `jacket_url` is null or undefined, not when it is
  // an empty text.
  const { song_title, mode, level, grade, jacket_url, background_url } = play;
  return (
    <Press onPress={onPress} style={styles.play}>
      <Txt kind="label" weight="800" color="textDim" tabular>
        {place}
      </Txt>
      <ChartJacket size="xs" jacketUrl={jacket_url ?? background_url} mode={mode} level={level} />
      <Column fill gap="xxs" align="flex-start">
        <Txt kind="label" numberOfLines={1}>
          {song_title || "—"}
        </Txt>
        {worldRank > 0 && <Pill color={tones.topRank}>{`TOP #${worldRank}`}</Pill>}
      </Column>
      <Column align="flex-end">
        <Txt kind="label" weight="800" color={type === "rating" ? ink("sky") : undefined} tabular>
          {fmtNum(type === "score" ? score : readNumber(play._rating ?? play.rating))}
        </Txt>
        <GradeChip grade={grade} score={score} size="xs" />
      </Column>
    </Press>
  );
}

const styles = StyleSheet.create({
  title: { textTransform: "uppercase" },
  play: { flexDirection: "row", alignItems: "center", gap: space.m, minHeight: touchSize },
});
