/*
 * Draws a pad as five coloured panels, four in the corners and one in the middle, with arrows on
 * the corner ones.
 */
import { StyleSheet, View } from "react-native";
import Svg, { Path } from "react-native-svg";
import { inks, thin } from "@/ui/colors";
import { radius, space } from "@/ui/scale";

/**
 * Relative commands for a 12 by 12 square with rounded corners: each side is 9 long plus 1.5 for
 * the corner at either end. The path starts where the top edge becomes straight, 1.5 to the right
 * of the square's left side. "M2 .5" therefore covers 0.5 to 12.5 both ways, and "M13.5 12" covers
 * 12 to 24, the middle of the 36 wide box.
 */
const panel =
  "h9a1.5 1.5 0 0 1 1.5 1.5v9a1.5 1.5 0 0 1-1.5 1.5h-9a1.5 1.5 0 0 1-1.5-1.5v-9a1.5 1.5 0 0 1 1.5-1.5z";
/** Each points to its corner. */
const arrows =
  "M4.5 9v-4.5h4.5M4.5 4.5l5 5M31.5 9v-4.5h-4.5M31.5 4.5l-5 5M4.5 27v4.5h4.5M4.5 31.5l5-5M31.5 27v4.5h-4.5M31.5 31.5l-5-5";

/** One of a cabinet's two pads. It glows while somebody stands on it. */
export const PadMini = ({ active }: { active: boolean }) => (
  <View style={[styles.pad, active && styles.active]}>
    <Svg width="100%" height="100%" viewBox="0 0 36 36">
      <Path fill="#1d4ed8" d={`M2 .5${panel}M25 23.5${panel}`} />
      <Path fill="#dc2626" d={`M25 .5${panel}M2 23.5${panel}`} />
      <Path fill={inks.amber} d={`M13.5 12${panel}`} />
      <Path
        fill="none"
        stroke="#ffffff"
        strokeOpacity={0.85}
        strokeWidth={1.6}
        strokeLinecap="round"
        d={arrows}
      />
    </Svg>
  </View>
);

const styles = StyleSheet.create({
  pad: {
    flex: 1,
    maxWidth: 60,
    aspectRatio: 1,
    padding: space.xxs,
    borderRadius: radius.s,
    borderWidth: 1.5,
    borderColor: "rgba(148, 163, 184, 0.25)",
    backgroundColor: "#020617",
  },
  active: {
    borderColor: thin(inks.green, 0.6),
    backgroundColor: "rgba(16, 185, 129, 0.1)",
  },
});
