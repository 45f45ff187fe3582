/*
 * Draws a row of tabs inside a rail and marks the one whose key equals activeTab. It keeps no
 * choice of its own: a press reports the key through onChange, and the caller passes the new
 * activeTab back. Each tab also reports its layout under its key, which the rail's hook uses
 * together with the active key.
 */
import { StyleSheet, View } from "react-native";
import { FormatGlyph } from "@/kit/cards/FormatGlyph";
import { colorOf } from "@/ui/colors";
import { Press, type PressProps } from "@/ui/Press";
import { Rail } from "@/ui/Rail";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { useChosenInView } from "@/ui/useChosenInView";
import type { TournamentTab } from "./stages";

type TournamentTabsProps = {
  tabs: readonly TournamentTab[];
  activeTab: string;
  onChange: (key: string) => void;
};

export function TournamentTabs({ tabs, activeTab, onChange }: TournamentTabsProps) {
  // The keys given to place must be the ones that activeTab is taken from, or the hook can't match
  // a layout to the chosen tab.
  const { rail, place } = useChosenInView(activeTab);
  return (
    <Rail ref={rail}>
      <View role="tablist" style={styles.tabs}>
        {tabs.map((tab) => (
          <Tab
            key={tab.key}
            tab={tab}
            isChosen={tab.key === activeTab}
            onPress={() => onChange(tab.key)}
            onLayout={place(tab.key)}
          />
        ))}
      </View>
    </Rail>
  );
}

/**
 * The two handlers are those of Press itself, so Tab can hand them on untouched.
 */
type TabProps = Pick<PressProps, "onPress" | "onLayout"> & {
  tab: TournamentTab;
  isChosen: boolean;
};

/**
 * What is left in press is onPress and onLayout. It is spread first, so the role, label and
 * selected state set after it win.
 */
function Tab({ tab, isChosen, ...press }: TabProps) {
  // The badge is joined to the spoken label, so "Players" with badge "16" is announced as
  // "Players, 16". Without a badge the label stands alone and no box is drawn.
  const { label, format, badge } = tab;
  const { theme } = useTheme();
  const accent = colorOf(theme, "accent");
  return (
    <Press
      {...press}
      role="tab"
      label={badge ? `${label}, ${badge}` : label}
      selected={isChosen}
      hitSlop={{ top: 4, bottom: 4 }}
      style={[
        styles.tab,
        isChosen
          ? { borderColor: accent, backgroundColor: theme.accentTint }
          : { backgroundColor: theme.surfaceMuted },
      ]}
    >
      {format && (
        <FormatGlyph format={format} size={13} color={isChosen ? accent : theme.textDim} />
      )}
      <Txt kind="small" weight="700" color={isChosen ? accent : "textMuted"} numberOfLines={1}>
        {label}
      </Txt>
      {badge && (
        <Txt
          kind="caption"
          weight="800"
          tabular
          color={isChosen ? "textOnAccent" : "textMuted"}
          style={[styles.badge, { backgroundColor: isChosen ? theme.accent : theme.bg }]}
        >
          {badge}
        </Txt>
      )}
    </Press>
  );
}

/**
 * The border is there in both states, transparent until the tab is chosen, so choosing one changes
 * its colour but not its size. The tab is lower than touchSize by space.s; the hitSlop on Press
 * adds 4 above and 4 below to the area that takes a press.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: "row", gap: space.s },
  tab: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.xs,
    minHeight: touchSize - space.s,
    paddingHorizontal: space.m,
    borderRadius: radius.full,
    borderWidth: 1,
    borderColor: "transparent",
  },
  badge: { paddingHorizontal: space.xs + 2, borderRadius: radius.s, overflow: "hidden" },
});
