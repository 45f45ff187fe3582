/*
 * Draws the marker of a venue that does not exist yet: a square turned onto its corner, with a
 * plus inside and a caption above. The sizes below are computed from the side of the square, so
 * the parts stay centred on each other when it changes.
 */
import { StyleSheet, View } from "react-native";
import { MapPin } from "@/platform/MapView";
import { IconSymbol } from "@/ui/IconSymbol";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { positionOf } from "./config";
import type { Coordinate } from "./types";

/** The venue that is being placed. */
export function DraftPin({ at }: { at: Coordinate }) {
  const styles = useThemedStyles(makeStyles);
  return (
    <MapPin position={positionOf(at)} label="Draft venue location">
      <View style={styles.pin}>
        <View style={styles.label}>
          <Txt kind="caption" weight="800" maxFontSizeMultiplier={1.3}>
            New venue
          </Txt>
        </View>
        <View style={styles.head} />
        <IconSymbol name="plus" size={20} color="skill" style={styles.plus} />
      </View>
    </MapPin>
  );
}

/**
 * A square of 34 has a diagonal of about 48.08, so `height` becomes 48.
 */
const side = 34;
/** The square stands on its corner. */
const height = Math.round(side * Math.SQRT2);

/**
 * Turning does not change the layout box, so the head is inset by (48 - 34) / 2 = 7 and its
 * corners reach the edges. The plus is inset by 14, where 20 must match the icon's size. The
 * caption is wider than the pin and starts at (48 - 96) / 2 = -24 to stand centred.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    pin: { width: height, height, pointerEvents: "none" },
    head: {
      position: "absolute",
      top: (height - side) / 2,
      left: (height - side) / 2,
      width: side,
      height: side,
      transform: [{ rotate: "45deg" }],
      borderRadius: radius.s / 2,
      borderWidth: 3,
      borderColor: theme.skill,
      backgroundColor: theme.card,
    },
    plus: { position: "absolute", top: (height - 20) / 2, left: (height - 20) / 2 },
    label: {
      position: "absolute",
      bottom: height + space.xs,
      left: (height - 96) / 2,
      width: 96,
      alignItems: "center",
      paddingVertical: space.xs,
      borderRadius: radius.s,
      borderWidth: 1,
      borderColor: theme.borderStrong,
      backgroundColor: theme.card,
    },
  });
