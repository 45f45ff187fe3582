/*
 * Shows a short message in a given colour, with a spinner while its matter is still going on. The
 * whole strip is the button, and the cross is just a sign of that, shown when there is an
 * onDismiss. The banner keeps no state, so the caller has to stop rendering it after a press.
 */
import { ActivityIndicator, StyleSheet } from "react-native";
import { type Color, markOf } from "@/ui/colors";
import { IconSymbol } from "@/ui/IconSymbol";
import { Outcome } from "@/ui/Outcome";
import { Press } from "@/ui/Press";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type BannerProps = {
  text: string;
  color?: Color;
  /** What it tells isn't over yet. */
  isBusy?: boolean;
  /** Called by a press on the banner. */
  onDismiss?: () => void;
};

/** A message above the page's content, until it is pressed away. */
export function Banner({ text, color = "textMuted", isBusy, onDismiss }: BannerProps) {
  const { theme } = useTheme();
  const { ink, tint } = markOf(theme, color);
  // The default colour gets the theme's muted surface in place of its tint; the others keep the
  // tint that belongs to their ink.
  const ground = color === "textMuted" ? theme.surfaceMuted : tint;
  // Danger is the one colour that is also announced as an error.
  return (
    <Outcome stay isError={color === "danger"} spoken={text}>
      <Press
        onPress={onDismiss}
        hint="Hides this message"
        style={[styles.banner, { backgroundColor: ground }]}
      >
        {isBusy && <ActivityIndicator size="small" color={ink} />}
        <Txt kind="small" weight="600" color={ink} style={styles.text}>
          {text}
        </Txt>
        {onDismiss && <IconSymbol name="xmark" size={16} color={ink} />}
      </Press>
    </Outcome>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.s,
    minHeight: touchSize,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: radius.m,
  },
  text: { flex: 1 },
});
