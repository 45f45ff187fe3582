import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { CommunityEventSummary } from "@/api/records/events";
import { Picture } from "@/platform/Picture";
import { ItemRow } from "@/ui/ItemRow";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { dateParts } from "./dateParts";

type EventRowProps = {
  event: CommunityEventSummary;
  /** The viewer's place, or how many go. */
  right: ReactNode;
  selected?: boolean;
  onPress: () => void;
};

export function EventRow({ event, right, selected, onPress }: EventRowProps) {
  const { theme } = useTheme();
  const { month, day, time } = dateParts(event.starts_at);
  return (
    <Press
      role="link"
      pressedColor={theme.accentTint}
      onPress={onPress}
      style={selected && { backgroundColor: theme.accentTint }}
    >
      <ItemRow
        wide
        gap="s"
        left={
          <View style={[styles.leaf, { backgroundColor: theme.surfaceMuted }]}>
            <Txt kind="caption" weight="800" color="accent" maxFontSizeMultiplier={1.3}>
              {month}
            </Txt>
            <Txt kind="heading" weight="800" maxFontSizeMultiplier={1.3}>
              {day}
            </Txt>
          </View>
        }
        picture={!!event.cover_thumb && <Picture source={event.cover_thumb} style={styles.cover} />}
        title={event.title}
        line={[time, event.location_name].filter(Boolean).join(" · ")}
        right={right}
      />
    </Press>
  );
}

const styles = StyleSheet.create({
  leaf: {
    width: 42,
    minHeight: 42,
    paddingVertical: space.xxs,
    alignItems: "center",
    borderRadius: radius.s,
  },
  cover: { width: 30, height: 30, borderRadius: radius.s },
});
