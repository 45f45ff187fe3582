/*
 * Draws the viewer's marker as three nested circles: a ground in the card's colour that covers the
 * dots beneath, a ring in the accent colour, and a filled dot that holds the picture if there is
 * one.
 */
import { StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { LandscapePoint } from "@/api/records/training";
import { usePlot } from "@/kit/plot/usePlot";
import { Picture } from "@/platform/Picture";
import { colorOf } from "@/ui/colors";
import { radius, space } from "@/ui/scale";
import { useTheme } from "@/ui/theme";

/** The viewer among hundreds of players: in a ring, with free ground around it. */
export function OwnDot({ point }: { point: LandscapePoint }) {
  const plot = usePlot();
  const { theme } = useTheme();
  const accent = colorOf(theme, "accent");
  const picture = fullImageUrl(point.avatar_url);
  // The outer size, ground and ring included. Half of it comes off left and top to centre the
  // marker: with a picture at x 100, left is 86.
  const size = picture ? 28 : 23;
  return (
    <View
      style={[
        styles.ground,
        {
          left: plot.x(point.avg_load_per_clear) - size / 2,
          top: plot.y(point.comfortable_level) - size / 2,
          width: size,
          height: size,
          backgroundColor: theme.card,
        },
      ]}
    >
      <View style={[styles.ring, { borderColor: accent }]}>
        <View style={[styles.dot, { backgroundColor: accent }]}>
          {picture && <Picture source={picture} fadeMs={120} style={styles.picture} />}
        </View>
      </View>
    </View>
  );
}

/**
 * Ring and dot fill what the padding around them leaves, so `size` alone scales the marker. The
 * dot's hidden overflow cuts the picture round.
 */
const styles = StyleSheet.create({
  ground: { position: "absolute", padding: space.xxs, borderRadius: radius.full },
  ring: { flex: 1, padding: space.xxs, borderWidth: 1.5, borderRadius: radius.full },
  dot: { flex: 1, overflow: "hidden", borderRadius: radius.full },
  picture: { width: "100%", height: "100%" },
});
