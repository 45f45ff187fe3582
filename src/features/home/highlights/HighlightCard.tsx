/*
 * Draws one highlight as a small card of fixed size, with the song's picture behind it. The caller
 * passes the score as finished text together with its number, since what counts as the score
 * differs between rails. Texts sit at the bottom, the rank at the upper left, level and replay tag
 * at the upper right. Absent values drop their part or get a substitute, so a sparse item still
 * gives a whole card.
 */
import { StyleSheet, Text, View } from "react-native";
import type { HighlightItem } from "@/api/records/highlights";
import { displaySongTitle } from "@/i18n/songTitles";
import { resolveJacketSource } from "@/kit/chart/jackets";
import { spokenSongChart } from "@/kit/chart/modes";
import { GradeChip } from "@/kit/grade/GradeChip";
import { fmtNum } from "@/lib/figures";
import { getCountryFlag } from "@/lib/people";
import { Picture } from "@/platform/Picture";
import { Avatar } from "@/ui/Avatar";
import { inks, thin } from "@/ui/colors";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { described } from "@/ui/spoken";
import { Txt, type TxtProps } from "@/ui/Txt";
import { OnDarkGround, useTheme } from "@/ui/theme";
import { brand } from "@/ui/themes";
import { useHover } from "@/ui/useHover";
import { levelBadgeOf } from "./highlights";

type HighlightCardProps = {
  item: HighlightItem;
  /** From 1. */
  rank: number;
  /**
   * Finished text, drawn as it is. The number behind it comes separately in `gradeScore`.
   */
  score: string;
  /**
   * Null or empty leaves out the chip.
   */
  grade: HighlightItem["grade"];
  /**
   * Goes to the grade chip beside the printed score, so both must be of the same play. Null or
   * undefined becomes 0 there.
   */
  gradeScore: HighlightItem["score"];
  /** What an upscore beat, and by how much. */
  change?: { from: number; gain: number };
  /**
   * Adds the red tag in the corner; it doesn't change what a press does.
   */
  isReplay?: boolean;
  /**
   * Without it the card keeps still under the mouse, so that it doesn't look as if it could be
   * opened.
   */
  onPress?: () => void;
};

/**
 * Two colours for each rank, written as they go into a CSS gradient. The index is the rank less
 * one, and ranks past the end take the last pair: rank 6 looks up index 5, finds nothing and looks
 * like rank 5.
 */
const rankColors = [
  "#fde047, #a16207",
  "#f1f5f9, #64748b",
  "#fb923c, #7c2d12",
  `${inks.sky}, #1e3a8a`,
  "#c4b5fd, #5b21b6",
];

/** A play on its song's picture. Dark in every theme. */
export function HighlightCard(props: HighlightCardProps) {
  const { item, rank, score, grade, gradeScore, change, isReplay, onPress } = props;
  // Read outside `OnDarkGround`, so the accent of the hover border and shadow is that of the
  // page's theme, while the texts inside follow the dark ground.
  const { theme } = useTheme();
  const { hovered, hoverProps } = useHover();
  // Without a picture the card's own dark blue stays behind the shade, so the light texts keep
  // their contrast.
  const jacket = resolveJacketSource(item.jacket_url);
  // Gives the label and the gradient's colours, or nothing, and then no badge is drawn. The badge
  // is hidden from screen readers because the song's line already speaks mode and level.
  const badge = levelBadgeOf(item);
  const flag = getCountryFlag(item.nationality);
  // `||` lets an empty name become a dash as well, so the line beside the avatar isn't blank.
  const player = item.username || "—";
  // The substitute also goes into the spoken text, so what is read aloud agrees with what is
  // shown.
  const song = displaySongTitle(item.song_title) || "Unknown";
  // A plus is put before gains above 0, as in "+37,654"; a negative number brings its own sign.
  // Without `change` this stays undefined, and the row that would show it isn't drawn.
  const gain = change && `${change.gain > 0 ? "+" : ""}${fmtNum(change.gain)}`;
  return (
    <Press
      dim={0.85}
      onPress={onPress}
      {...hoverProps}
      style={[
        styles.card,
        onPress &&
          hovered && {
            borderColor: theme.accent,
            transform: [{ translateY: -3 }],
            boxShadow: `0 4px 10px ${thin(theme.accent, 0.35)}`,
          },
      ]}
    >
      <OnDarkGround>
        {jacket && <Picture source={jacket} style={styles.jacket} />}
        <View style={styles.shade} />
        <Column style={styles.texts}>
          <Row gap="xs">
            <Avatar image={item.avatar} size={18} />
            <Line color={thin(brand.white, 0.9)} weight="600" style={styles.player}>
              {flag ? `${flag} ${player}` : player}
            </Line>
          </Row>
          <Line {...described(spokenSongChart(song, item.mode, item.level))} weight="700">
            {song}
          </Line>
          <Row gap="xs" justify="space-between">
            <Line kind="label" weight="800" tabular>
              {score}
            </Line>
            {!!grade && <GradeChip grade={grade} score={gradeScore ?? 0} size="sm" />}
          </Row>
          {change && (
            <Row gap="xs" justify="space-between">
              <Line color="textMuted" tabular>
                {fmtNum(change.from)}
              </Line>
              <Line color={change.gain > 0 ? "emerald" : "#fda4af"} weight="800" tabular>
                {gain}
              </Line>
            </Row>
          )}
        </Column>
        <View
          style={[
            styles.rank,
            {
              backgroundImage: `linear-gradient(135deg, ${rankColors[rank - 1] ?? rankColors.at(-1)})`,
            },
          ]}
        >
          <Text allowFontScaling={false} style={styles.rankText}>
            {rank}
          </Text>
        </View>
        <Column align="flex-end" gap="xs" style={styles.corner}>
          {badge && (
            <View
              style={[styles.level, { backgroundImage: `linear-gradient(${badge.colors.join()})` }]}
            >
              <Text aria-hidden allowFontScaling={false} style={styles.badgeText}>
                {badge.label}
              </Text>
            </View>
          )}
          {isReplay && (
            <View style={styles.replay}>
              <IconSymbol name="play.rectangle.fill" size={9} color="#fff" />
              <Text allowFontScaling={false} style={styles.replayText}>
                REPLAY
              </Text>
            </View>
          )}
        </Column>
      </OnDarkGround>
    </Press>
  );
}

/** The card doesn't grow with its texts. */
const Line = (props: TxtProps) => (
  <Txt kind="caption" numberOfLines={1} maxFontSizeMultiplier={1.2} {...props} />
);

/**
 * One inset for the rank, the tags and the bottom of the texts, so that they keep the same
 * distance from the card's edges.
 */
const corner = space.xs;

/**
 * Nothing here grows with its content: the card is 156 by 116 and cuts off what goes beyond its
 * rounded corners. That is why its lines are single and their growth is capped, and why rank,
 * level and replay tag ignore the font setting; a scaled number would leave its circle of 18. The
 * shade goes from 5% black at the top through 65% just below the middle to 96% at the bottom,
 * where most of the text lies.
 */
const styles = StyleSheet.create({
  card: {
    width: 156,
    height: 116,
    borderRadius: radius.m,
    borderWidth: 1,
    borderColor: "rgba(255,255,255,0.12)",
    backgroundColor: "#0f1a2d",
    overflow: "hidden",
  },
  jacket: { position: "absolute", top: 0, left: 0, width: "100%", height: "100%" },
  shade: {
    ...StyleSheet.absoluteFill,
    backgroundImage: "linear-gradient(rgba(0,0,0,0.05), rgba(0,0,0,0.65) 55%, rgba(0,0,0,0.96))",
  },
  rank: {
    position: "absolute",
    top: corner,
    left: corner,
    width: 18,
    height: 18,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.full,
  },
  rankText: {
    color: "#fff",
    fontSize: 11,
    fontWeight: "900",
    textShadowColor: "rgba(0,0,0,0.7)",
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  },
  corner: { position: "absolute", top: corner, right: corner },
  level: { paddingHorizontal: space.s, paddingVertical: 1, borderRadius: radius.full },
  badgeText: {
    color: "#fff",
    fontSize: 10,
    fontWeight: "800",
    textShadowColor: "rgba(0,0,0,0.6)",
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  },
  replay: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.xxs,
    paddingHorizontal: space.xs,
    paddingVertical: 1,
    borderRadius: radius.full,
    backgroundColor: "rgba(220, 38, 38, 0.92)",
  },
  replayText: { color: "#fff", fontSize: 8, fontWeight: "800", letterSpacing: 0.4 },
  texts: { position: "absolute", left: space.s, right: space.s, bottom: corner },
  // The picture behind it is still light.
  player: {
    flex: 1,
    minWidth: 0,
    textShadowColor: "rgba(0,0,0,0.8)",
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 3,
  },
});
