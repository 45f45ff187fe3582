/*
 * Shows where the viewer stands with an event: a badge when `badgeOf` finds one, otherwise a dim
 * line with the number of people going. A missing count reads as "0 going".
 */
import { StyleSheet } from "react-native";
import type { CommunityEventSummary } from "@/api/records/events";
import { colorOf, markOf } from "@/ui/colors";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

/** The viewer's own place, as a badge; undefined without one. */
function badgeOf(theme: Theme, event: CommunityEventSummary) {
  // This comes before the viewer's own status, so even someone who is going sees the sealed label
  // once `rsvp_enabled` is false or missing.
  if (!event.rsvp_enabled) {
    return { label: "LINE-UP SEALED", ink: colorOf(theme, "accent"), tint: theme.accentTint };
  }
  // Someone who is merely interested gets no badge here and sees the count.
  if (event.viewer_status !== "going") return undefined;
  // A missing `viewer_confirmed` counts as unconfirmed and gives "SIGN-OFF".
  return event.viewer_confirmed
    ? { label: "GOING", ink: theme.textOnAccent, tint: theme.accent }
    : { label: "SIGN-OFF", ...markOf(theme, "#FFB84D") };
}

/** Whether the viewer goes to an event, or else how many do. */
export function EventStanding({ event }: { event: CommunityEventSummary }) {
  const { theme } = useTheme();
  const badge = badgeOf(theme, event);
  return badge ? (
    <Txt
      kind="caption"
      weight="800"
      color={badge.ink}
      style={[styles.badge, { backgroundColor: badge.tint }]}
    >
      {badge.label}
    </Txt>
  ) : (
    <Txt kind="small" color="textDim" tabular>
      {event.going_count ?? 0} going
    </Txt>
  );
}

const styles = StyleSheet.create({
  badge: {
    letterSpacing: 0.6,
    paddingHorizontal: space.s,
    paddingVertical: space.xxs,
    borderRadius: radius.s,
    overflow: "hidden",
  },
});
