/*
 * Draws a small pill with a number, capped for the eye but not for a screen reader: 120 shows as
 * "99+" and is described as "120 unread".
 */
import { StyleSheet, View } from "react-native";
import { radius, space } from "@/ui/scale";
import { described } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import type { Given } from "@/ui/themes";

type CountBadgeProps = {
  count: number;
  /** Higher counts show as "99+". */
  most?: number;
  /**
   * Ground and ink fall back to the accent and its text colour; pass both where the badge lies on
   * the accent itself.
   */
  ground?: Given;
  ink?: Given;
};

/** How many are unread. Draws nothing for 0. */
export function CountBadge({ count, most = 99, ground, ink }: CountBadgeProps) {
  const { theme } = useTheme();
  // Written as a negation so that NaN, for which every comparison is false, draws nothing either.
  if (!(count > 0)) return null;
  return (
    <View style={[styles.badge, { backgroundColor: ground ?? theme.accent }]}>
      <Txt
        {...described(`${count} unread`)}
        kind="caption"
        weight="800"
        tabular
        color={ink ?? theme.textOnAccent}
      >
        {count > most ? `${most}+` : count}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    minWidth: 19,
    minHeight: 19,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: space.s,
    borderRadius: radius.full,
  },
});
