/*
 * Lays a picture and a colour gradient over each other behind a card's content, filling the
 * parent. Without a picture the dark grey ground shows through the gradient instead.
 */
import { StyleSheet, View } from "react-native";
import { resolveJacketSource } from "@/kit/chart/jackets";
import { modeGradient } from "@/kit/chart/modes";
import { Picture } from "@/platform/Picture";
import { thin } from "@/ui/colors";

type JacketGroundProps = { url: string | null | undefined; mode: string | null | undefined };

/** Fills a card with a song's picture, which runs out into the colour of the chart's mode. */
export function JacketGround({ url, mode }: JacketGroundProps) {
  const source = resolveJacketSource(url);
  const [, middle, bottom] = modeGradient(mode);
  // From top to bottom the colour goes from nothing to 5% at 45% of the height, then to 95% at the
  // lower edge, so the upper part of the picture stays clear.
  const shade = [thin(middle, 0), `${thin(middle, 0.05)} 45%`, thin(bottom, 0.95)];
  return (
    <View style={[StyleSheet.absoluteFill, styles.ground]}>
      {source && <Picture source={source} style={styles.picture} />}
      <View
        style={[StyleSheet.absoluteFill, { backgroundImage: `linear-gradient(${shade.join()})` }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: "#1f2937" },
  picture: { width: "100%", height: "100%" },
});
