/*
 * Draws the button that opens the filters, pinned to the bottom of its container on a fading
 * strip. The count comes in as a prop and shows twice, in the spoken label and in a badge. Being
 * positioned absolutely, the strip takes no room in the layout, so the list under it has to leave
 * space at its end, as ChartSearchScreen does with contentInsetBottom.
 */
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { thin } from "@/ui/colors";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

/**
 * At a count of 0 the label is plain "Filters" and there is no badge. The badge tests count > 0
 * and not just count, because React would render a bare 0, which React Native doesn't accept
 * outside a text.
 */
type FiltersButtonProps = { count: number; onPress: () => void };

/** Floats over the results, with the number of conditions that are set. */
export function FiltersButton({ count, onPress }: FiltersButtonProps) {
  const styles = useThemedStyles(makeStyles);
  // Added to the 20 below, so the button stays clear of the system's area at the bottom edge: an
  // inset of 34 gives a padding of 54.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.ground, { paddingBottom: bottom + 20 }]}>
      <Press
        label={count ? `Filters, ${count} set` : "Filters"}
        onPress={onPress}
        dim={0.85}
        style={styles.button}
      >
        <IconSymbol name="slider.horizontal.3" size={18} color="textOnAccent" />
        <Txt kind="label" weight="800" color="textOnAccent">
          Filters
        </Txt>
        {count > 0 && (
          <View style={styles.badge}>
            <Txt kind="caption" weight="900" color="accent" tabular>
              {count}
            </Txt>
          </View>
        )}
      </Press>
    </View>
  );
}

/**
 * A minimum for both sides, so the badge keeps its size around one digit and can widen for a
 * longer number.
 */
const badgeSize = 20;

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    // The list fades out before it reaches the button, but gets the touches beside it.
    ground: {
      position: "absolute",
      bottom: 0,
      left: 0,
      right: 0,
      alignItems: "center",
      paddingTop: space.m,
      backgroundImage: `linear-gradient(${thin(theme.bg, 0)}, ${theme.bg} 20%)`,
      pointerEvents: "box-none",
    },
    button: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.s,
      minHeight: touchSize,
      paddingHorizontal: space.l,
      borderRadius: radius.full,
      backgroundColor: theme.accent,
      boxShadow: "0 4px 14px rgba(0,0,0,0.35)",
    },
    badge: {
      minWidth: badgeSize,
      minHeight: badgeSize,
      paddingHorizontal: space.xs,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.full,
      backgroundColor: theme.card,
    },
  });
