/*
 * Draws one tab for each channel and reports presses to its parent, without keeping a selection of
 * its own. The parent passes the chosen channel and the unread count down, and the tabs move only
 * when it passes a new channel. Each tab takes its colours, its spoken label and its badge from
 * these two values.
 */
import { StyleSheet, View } from "react-native";
import { colorOf } from "@/ui/colors";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { CountBadge } from "./CountBadge";

export type Channel = "tavoro" | "instagram";

type MessagesChannelSwitcherProps = {
  channel: Channel;
  instagramUnread: number;
  /**
   * Also called when the tab that is already selected is pressed, as nothing here compares the
   * two.
   */
  onChange: (channel: Channel) => void;
};

/**
 * The order here is the order on screen, and each key is what `onChange` receives.
 */
const tabs: readonly { key: Channel; icon: IconName; label: string }[] = [
  { key: "tavoro", icon: "message.fill", label: "Tavoro" },
  { key: "instagram", icon: "camera.fill", label: "Instagram" },
];

/** Between the app's own conversations and the venue's Instagram inbox, for administrators. */
export function MessagesChannelSwitcher(props: MessagesChannelSwitcherProps) {
  const { channel, instagramUnread, onChange } = props;
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  return (
    <View role="tablist" style={styles.track}>
      {tabs.map(({ key, icon, label }) => {
        // The selected tab lies on the accent, which is also the badge's usual ground. Its badge
        // therefore swaps to the card colour with accent ink, or it would vanish into the tab.
        const isSelected = key === channel;
        const color = isSelected ? theme.textOnAccent : theme.textMuted;
        // Only the Instagram tab has a count. At 0 the badge draws nothing and the spoken label
        // stays the bare name; at 3 it becomes "Instagram, 3 new".
        const count = key === "instagram" ? instagramUnread : 0;
        return (
          <Press
            key={key}
            role="tab"
            label={count > 0 ? `${label}, ${count} new` : label}
            selected={isSelected}
            onPress={() => onChange(key)}
            style={[styles.tab, isSelected && styles.selected]}
          >
            <IconSymbol name={icon} size={16} color={color} />
            <Txt kind="small" weight="700" color={color} numberOfLines={1}>
              {label}
            </Txt>
            <CountBadge
              count={count}
              ground={isSelected ? theme.card : undefined}
              ink={isSelected ? colorOf(theme, "accent") : undefined}
            />
          </Press>
        );
      })}
    </View>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    track: {
      flexDirection: "row",
      padding: space.xxs + 1,
      borderRadius: radius.m,
      backgroundColor: theme.surfaceMuted,
    },
    tab: {
      // The longer name gets more room.
      flexGrow: 1,
      flexShrink: 1,
      flexDirection: "row",
      alignItems: "center",
      justifyContent: "center",
      gap: space.xs + 2,
      minHeight: 40,
      paddingHorizontal: space.s,
      borderRadius: radius.s + 1,
    },
    selected: { backgroundColor: theme.accent },
  });
