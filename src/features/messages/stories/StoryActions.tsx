/*
 * Draws the bar with which a viewer pumps, shares or comments on a story. The pump is written from
 * here and shows its own failure above the bar; the other two presses go to the parent. The counts
 * come in from outside and are not kept here, so a new number appears only when the parent passes
 * it.
 */
import { StyleSheet } from "react-native";
import type { StoryEngagement } from "@/api/records/stories";
import { formatNumber } from "@/lib/figures";
import { colorOf, inks, thin } from "@/ui/colors";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { Settled } from "@/ui/Settled";
import { radius, space } from "@/ui/scale";
import { ErrorLine } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { type StoryRef, usePumpStory } from "./queries";

type StoryActionsProps = {
  story: StoryRef;
  counts: StoryEngagement;
  onShare: () => void;
  onComment: () => void;
};

/** The bar below a story. */
export function StoryActions({ story, counts, onShare, onComment }: StoryActionsProps) {
  // The hook is told whether the viewer has pumped already. A missing flag counts as no, here and
  // for the look of the button.
  const pump = usePumpStory(story, !!counts.user_pumped);
  return (
    <Settled gap="s" ids={[story.storyId]}>
      {pump.error && <ErrorLine error={pump.error} fallback="Could not pump." />}
      <Row gap="s" align="stretch">
        <Action
          icon="flame.fill"
          label="Pumps"
          count={counts.pump_count ?? 0}
          selected={!!counts.user_pumped}
          busy={pump.isPending}
          onPress={() => pump.write()}
        />
        <Action icon="square.and.arrow.up" label="Share" onPress={onShare} />
        <Action
          icon="message.fill"
          label="Comment"
          count={counts.comment_count ?? 0}
          onPress={onComment}
        />
      </Row>
    </Settled>
  );
}

type ActionProps = {
  icon: IconName;
  label: string;
  /** What isn't counted has none. */
  count?: number;
  selected?: boolean;
  busy?: boolean;
  onPress: () => void;
};

/**
 * One button of the bar. For screen readers, label and number are joined: "Pumps" with 12 reads
 * "Pumps, 12", while "Share" stands alone without a comma.
 */
function Action({ icon, label, count, selected, busy, onPress }: ActionProps) {
  const { theme } = useTheme();
  const color = selected ? colorOf(theme, "amber") : "#fff";
  // Only a missing count gives an empty text. A count of 0 is a number like others and is shown,
  // which is why the test below compares with the empty text.
  const counted = count === undefined ? "" : formatNumber(count, 0);
  return (
    <Press
      label={[label, counted].filter(Boolean).join(", ")}
      selected={selected}
      busy={busy}
      onPress={onPress}
      style={[styles.action, selected && styles.selected, busy && styles.busy]}
    >
      <Row gap="xs">
        <IconSymbol name={icon} size={20} color={color} />
        {counted !== "" && (
          <Txt kind="label" weight="800" color={color} tabular>
            {counted}
          </Txt>
        )}
      </Row>
      <Txt kind="caption" weight="700" color="rgba(255,255,255,0.85)" numberOfLines={1}>
        {label}
      </Txt>
    </Press>
  );
}

/**
 * All buttons grow alike, so the bar is divided evenly whatever the numbers are. Selected and busy
 * styles are laid over the base and can apply together, since one sets the background and the
 * other the opacity.
 */
const styles = StyleSheet.create({
  action: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: space.xxs,
    paddingVertical: space.s,
    borderRadius: radius.l,
    backgroundColor: "rgba(255,255,255,0.16)",
  },
  selected: { backgroundColor: thin(inks.amber, 0.24) },
  busy: { opacity: 0.6 },
});
