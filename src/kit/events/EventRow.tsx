/*
 * Shows an event as a pressable row: a calendar leaf, the cover if there is one, then the title
 * with its time and place, and whatever the caller passes as `right`. The start time goes through
 * `dateParts` once and is split between the leaf and the line of facts. Title and `right` share a
 * wrapping row, so `right` moves below when both don't fit.
 */
import type { ReactNode } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import type { CommunityEventSummary } from "@/api/records/events";
import { Picture } from "@/platform/Picture";
import { FactsLine, rowWords } from "@/ui/ItemRow";
import { Press } from "@/ui/Press";
import { Column, listRow, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { dateParts } from "./dateParts";

/** What a title needs beside its badge, at the normal text size. With less, the badge goes below. */
const roomForTitle = 104;

type EventRowProps = {
  event: CommunityEventSummary;
  /** The viewer's place, or how many go. */
  right: ReactNode;
  selected?: boolean;
  onPress: () => void;
};

export function EventRow({ event, right, selected, onPress }: EventRowProps) {
  const { theme } = useTheme();
  // The title's basis grows with the phone's text size: 104 at a scale of 1, 156 at 1.5. Larger
  // text thus sends `right` below sooner, instead of squeezing the title. The leaf has a fixed
  // width of 42, so its text stops growing at 1.3.
  const { fontScale } = useWindowDimensions();
  // Without a readable start time `day` is empty. An empty time or place is filtered out below, so
  // no lone dot is left between them.
  const { month, day, time } = dateParts(event.starts_at);
  return (
    <Press
      role="link"
      selected={selected}
      pressedColor={theme.accentTint}
      onPress={onPress}
      style={[listRow, styles.row, selected && { backgroundColor: theme.accentTint }]}
    >
      <View style={[styles.leaf, { backgroundColor: theme.surfaceMuted }]}>
        <Txt kind="caption" weight="800" color="accent" maxFontSizeMultiplier={1.3}>
          {month}
        </Txt>
        <Txt kind="heading" weight="800" maxFontSizeMultiplier={1.3}>
          {day}
        </Txt>
      </View>
      {!!event.cover_thumb && <Picture source={event.cover_thumb} style={styles.cover} />}
      <Row fill wrap style={styles.facts}>
        <Column style={[rowWords, { flexBasis: roomForTitle * fontScale }]}>
          <Txt kind="label" numberOfLines={1}>
            {event.title}
          </Txt>
          <FactsLine text={[time, event.location_name].filter(Boolean).join(" · ")} />
        </Column>
        {right}
      </Row>
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { gap: space.s },
  facts: { columnGap: space.s, rowGap: space.xxs },
  leaf: {
    width: 42,
    minHeight: 42,
    paddingVertical: space.xxs,
    alignItems: "center",
    borderRadius: radius.s,
  },
  cover: { width: 30, height: 30, borderRadius: radius.s },
});
