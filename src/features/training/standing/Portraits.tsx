/*
 * Draws small round pictures centred on plot positions. Load and level go through the plot's
 * scales to give a centre, keepApart drops what would be covered, and the rest become absolutely
 * placed frames in the same order, so a later point lies on top.
 */
import { StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { LandscapePoint } from "@/api/records/training";
import { usePlot } from "@/kit/plot/usePlot";
import { Picture } from "@/platform/Picture";
import { radius } from "@/ui/scale";
import { useTheme } from "@/ui/theme";
import { keepApart } from "./landscape";

/** Players' pictures over their dots, which still show where a picture fails to load. In a crowd most stay dots. */
export function Portraits({ points }: { points: readonly LandscapePoint[] }) {
  const plot = usePlot();
  const { theme } = useTheme();
  const spots = points.flatMap((point) => {
    const picture = fullImageUrl(point.avatar_url);
    // A point without a picture leaves before the thinning, so it can't push out a neighbour that
    // has one.
    if (!picture) return [];
    const { username, avg_load_per_clear: load, comfortable_level: level } = point;
    return { username, picture, x: plot.x(load), y: plot.y(level) };
  });
  return keepApart(spots, size).map(({ username, picture, x, y }) => (
    <View
      key={username}
      style={[
        styles.frame,
        { left: x - size / 2, top: y - size / 2, borderColor: theme.borderStrong },
      ]}
    >
      <Picture source={picture} fadeMs={120} style={styles.picture} />
    </View>
  ));
}

/**
 * Both the frame's width and the least distance between centres.
 */
const size = 14;

const styles = StyleSheet.create({
  frame: {
    position: "absolute",
    width: size,
    height: size,
    overflow: "hidden",
    borderRadius: radius.full,
    borderWidth: StyleSheet.hairlineWidth,
  },
  picture: { width: "100%", height: "100%" },
});
