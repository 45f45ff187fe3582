import { StyleSheet, View } from "react-native";
import type { FeedScope } from "@/api/groups/social";
import { Press } from "@/ui/Press";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

export type FeedTab = FeedScope | "replay-talk";

const tabs: { value: FeedTab; label: string }[] = [
  { value: "following", label: "Following" },
  { value: "me", label: "You" },
  { value: "global", label: "Global" },
  { value: "replay-talk", label: "Replays" },
];

type ScopeTabsProps = {
  value: FeedTab;
  onChange: (tab: FeedTab) => void;
  /** Whether anybody talks about the viewer's replays. */
  withReplays: boolean;
};

export function ScopeTabs({ value, onChange, withReplays }: ScopeTabsProps) {
  const styles = useThemedStyles(makeStyles);
  const offered = tabs.filter((tab) => withReplays || tab.value !== "replay-talk");
  return (
    <View role="tablist" style={styles.row}>
      {offered.map((tab) => {
        const selected = tab.value === value;
        return (
          <Press
            key={tab.value}
            role="tab"
            label={`${tab.label} feed`}
            selected={selected}
            onPress={() => onChange(tab.value)}
            style={[styles.tab, selected && styles.selected]}
          >
            <Txt
              kind="label"
              weight={selected ? "800" : "600"}
              color={selected ? "text" : "textMuted"}
              numberOfLines={1}
            >
              {tab.label}
            </Txt>
          </Press>
        );
      })}
    </View>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: "row",
      paddingHorizontal: space.m,
      borderBottomWidth: 1,
      borderBottomColor: theme.border,
    },
    tab: {
      flex: 1,
      minHeight: touchSize,
      alignItems: "center",
      justifyContent: "center",
      borderBottomWidth: 2,
      borderBottomColor: "transparent",
    },
    selected: { borderBottomColor: theme.accent },
  });
