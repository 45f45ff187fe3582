/*
 * Draws one pick as a pressable card: the picture, then the reason, where the player stands, and a
 * row of marks for tier, read and note. The helpers in `picks` work out the read and the score
 * text, so the card itself decides just which parts appear and how a press looks. The track button
 * is a sibling laid over the picture, which keeps its press apart from the card's. What either
 * press leads to is up to the parent.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { GoalPick } from "@/api/records/goalPicks";
import { displaySongTitle } from "@/i18n/songTitles";
import { spokenSongChart } from "@/kit/chart/modes";
import { Card } from "@/ui/Card";
import { inks } from "@/ui/colors";
import { IconButton } from "@/ui/IconButton";
import { IconSymbol } from "@/ui/IconSymbol";
import { Pill } from "@/ui/Pill";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { described } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import type { Goal } from "./goals";
import { PickPicture } from "./PickPicture";
import { ReasonTag, TierTag } from "./PickTags";
import { readOf, scoreState } from "./picks";

type RecommendationCardProps = {
  pick: GoalPick;
  goal: Goal;
  onPress: () => void;
  /** Not for a chart that the service doesn't name. */
  onTrack?: () => void;
};

export function RecommendationCard({ pick, goal, onPress, onTrack }: RecommendationCardProps) {
  // Kept as state because the card's style depends on it: a press in shrinks the card to 98
  // percent, a press out restores it.
  const [pressed, setPressed] = useState(false);
  // Undefined without a rating, and then the pill is left out. A rating outside the scale has a
  // label but no tint, so the pill falls back to the dim text color.
  const read = readOf(pick);
  // Zero hides the badge. Under the title goal a gain is dropped even if the service sent one, and
  // a missing gain counts as 0. So 4.9 reads "+4.9" for pumbility and shows nothing for title.
  const gain = goal === "pumbility" ? (pick.pumbility_gain ?? 0) : 0;
  return (
    <>
      <Card
        padded={false}
        dim={1}
        onPress={onPress}
        onPressIn={() => setPressed(true)}
        onPressOut={() => setPressed(false)}
        style={[styles.card, pressed && styles.pressed]}
      >
        <PickPicture pick={pick}>
          {gain > 0 && (
            <Txt kind="small" weight="800" tabular color={inks.emerald} style={styles.gain}>
              +{gain}
            </Txt>
          )}
        </PickPicture>
        <View style={styles.words}>
          <ReasonTag pick={pick} />
          <Txt kind="small" weight="700" numberOfLines={1} tabular>
            {scoreState(pick, goal).map(({ text, color, isSlanted }) => (
              <Txt
                key={text}
                kind="small"
                weight="700"
                color={color}
                style={isSlanted && styles.slanted}
              >
                {text}
              </Txt>
            ))}
          </Txt>
          <Row gap="xs" wrap>
            <TierTag pick={pick} />
            {read && (
              <Pill color={read.tint ?? "textDim"} fill="transparent" border={read.tint}>
                {read.label}
              </Pill>
            )}
            {!!pick.player_feedback?.note && (
              <View {...described("With a note")}>
                <IconSymbol name="square.and.pencil" size={16} color="textDim" />
              </View>
            )}
          </Row>
        </View>
      </Card>
      {/* Not inside the card's own button. */}
      {onTrack && (
        <View style={styles.corner}>
          <IconButton
            icon="square.and.arrow.up"
            label={`Track ${spokenSongChart(displaySongTitle(pick.song_title), pick.mode, pick.level)}`}
            onPicture
            onPress={onTrack}
          />
        </View>
      )}
    </>
  );
}

/**
 * The `corner` layer covers the picture and holds the track button at its bottom right. Its
 * `box-none` lets touches beside the button through to the card; without it a press on the picture
 * would no longer open the pick.
 */
const styles = StyleSheet.create({
  card: { flex: 1 },
  pressed: { transform: [{ scale: 0.98 }] },
  words: { alignItems: "flex-start", gap: space.xs + space.xxs, padding: space.s },
  gain: {
    paddingHorizontal: space.s,
    borderRadius: radius.full,
    backgroundColor: "rgba(3,8,5,0.82)",
    overflow: "hidden",
  },
  // As large as the picture.
  corner: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    aspectRatio: 1.6,
    alignItems: "flex-end",
    justifyContent: "flex-end",
    padding: space.s,
    pointerEvents: "box-none",
  },
  slanted: { fontStyle: "italic" },
});
