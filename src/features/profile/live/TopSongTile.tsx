/*
 * Draws one song of a session's recap as a small picture tile. The play's fields are first
 * narrowed to numbers and strings, and the picture is worked out from them and the jacket map. The
 * layers then follow in drawing order: the picture or the title's first letter, a dark scrim over
 * it, and two rows of corner labels on top.
 */
import { StyleSheet, View } from "react-native";
import type { RecapPlay } from "@/api/records/social";
import type { JacketLookup } from "@/api/records/songs";
import { resolveChartJacketUrl } from "@/kit/chart/jacketMap";
import { resolveJacketSource } from "@/kit/chart/jackets";
import { getGradeDisplayLabel, getGradeTier, TIER_COLORS } from "@/kit/grade/grades";
import { fmtNum } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { Picture } from "@/platform/Picture";
import type { Color } from "@/ui/colors";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { liveModeShort } from "../formats";

/**
 * Other types become an empty string instead of being converted, so null doesn't turn into the
 * word "null".
 */
const onlyText = (value: unknown) => (typeof value === "string" ? value : "");

type TopSongTileProps = { song: RecapPlay; jacketMap: JacketLookup | undefined };

/** One of a session's best songs: its picture with rating, chart, grade and score in the corners. */
export function TopSongTile({ song, jacketMap }: TopSongTileProps) {
  const { song_title, mode } = song;
  // These three count as known only above 0. Otherwise the level shows as "?", the score as "-",
  // and the rating's corner is left out.
  const level = readNumber(song.level);
  const score = readNumber(song.score);
  const rating = readNumber(song.rating);
  // A grade of nothing but spaces counts as missing. It then goes to getGradeTier as undefined,
  // along with the score.
  const grade = onlyText(song.grade).trim();
  // The jacket map is undefined until its query has data, so the result can change on a later
  // render. With no picture the tile shows the title's first character, taken by spreading the
  // string so that one made of two UTF-16 units, such as an emoji, isn't cut in half.
  const picture = resolveJacketSource(
    resolveChartJacketUrl({
      title: song_title,
      mode,
      level,
      jacketLookup: jacketMap,
      backgroundUrl: onlyText(song.background_url),
      jacketUrl: onlyText(song.jacket_url),
    }),
  );
  return (
    <View style={styles.tile}>
      {picture ? (
        <Picture source={picture} style={StyleSheet.absoluteFill} />
      ) : (
        <Txt kind="title" color="textDim" align="center" style={styles.letter}>
          {[...(song_title?.trim() ?? "")][0]?.toUpperCase() ?? "?"}
        </Txt>
      )}
      <View style={[StyleSheet.absoluteFill, styles.scrim]} />
      <Row gap="xxs" wrap>
        {rating > 0 && <Corner color="#FFC400" text={`R${fmtNum(rating)}`} />}
        <Corner end text={`${liveModeShort(mode)}${level > 0 ? level : "?"}`} />
      </Row>
      <Row gap="xxs" wrap>
        <Corner
          color={TIER_COLORS[getGradeTier(grade || undefined, score)]}
          text={getGradeDisplayLabel(grade, score)}
        />
        <Corner end text={score > 0 ? fmtNum(score) : "-"} />
      </Row>
    </View>
  );
}

/**
 * With end, the label moves to the right edge of its row.
 */
type CornerProps = { text: string; color?: Color; end?: boolean };

const Corner = ({ text: words, color, end }: CornerProps) => (
  <Txt
    kind="caption"
    weight="800"
    color={color}
    tabular
    numberOfLines={1}
    style={[styles.corner, end && styles.end]}
  >
    {words}
  </Txt>
);

/**
 * Three tiles at the full 32.6% take 97.8% of the width and leave 2.2% for the two gaps, while a
 * fourth at 31% would no longer fit. The picture, scrim and letter are positioned absolutely, so
 * space-between acts on the two label rows alone and puts one at the top and one at the foot.
 */
const styles = StyleSheet.create({
  // Three in a row, and no wider where fewer are left.
  tile: {
    flexGrow: 1,
    flexBasis: "31%",
    maxWidth: "32.6%",
    aspectRatio: 4 / 3,
    justifyContent: "space-between",
    padding: space.xxs,
    borderRadius: radius.s,
    overflow: "hidden",
    backgroundColor: "#101a2c",
  },
  scrim: { backgroundColor: "rgba(0,0,0,0.3)" },
  letter: { position: "absolute", left: 0, right: 0, top: "32%" },
  corner: {
    fontSize: 10,
    lineHeight: 14,
    paddingHorizontal: space.xxs,
    borderRadius: space.xs,
    backgroundColor: "rgba(0,0,0,0.65)",
    overflow: "hidden",
  },
  end: { marginLeft: "auto" },
});
