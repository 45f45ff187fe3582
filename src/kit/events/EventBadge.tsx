/*
 * Draws an event's label as a small coloured badge. The label picks a function from a table, which
 * gets the current theme and returns the text colour and the background.
 */
import { StyleSheet } from "react-native";
import { type Color, colorOf, markOf } from "@/ui/colors";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import type { rsvpBadge } from "./rsvpBadge";

/**
 * Taken from what `rsvpBadge` returns, so a new label there fails the type check until `looks` has
 * an entry for it.
 */
type Label = "LINE-UP SEALED" | NonNullable<ReturnType<typeof rsvpBadge>>;

const looks: Record<Label, (theme: Theme) => { ink: Color; tint: string }> = {
  "LINE-UP SEALED": (theme) => ({ ink: colorOf(theme, "accent"), tint: theme.accentTint }),
  CANCELLED: (theme) => ({ ink: colorOf(theme, "danger"), tint: theme.dangerBg }),
  // The one look with the full accent as its ground, hence the text colour made for it.
  GOING: (theme) => ({ ink: theme.textOnAccent, tint: theme.accent }),
  "SIGN-OFF": (theme) => markOf(theme, "#FFB84D"),
  INTERESTED: (theme) => markOf(theme, "skill"),
};

export function EventBadge({ label }: { label: Label }) {
  const { theme } = useTheme();
  const { ink, tint } = looks[label](theme);
  return (
    <Txt kind="caption" weight="800" color={ink} style={[styles.badge, { backgroundColor: tint }]}>
      {label}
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
