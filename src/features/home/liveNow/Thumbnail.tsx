/*
 * Draws the small picture of a stream with a LIVE sign in its upper left corner. Without a url the
 * frame and the sign remain in the same size, so the layout around them doesn't shift.
 */
import { StyleSheet, View } from "react-native";
import { Picture } from "@/platform/Picture";
import { inks } from "@/ui/colors";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

/**
 * Shared by the frame and the picture, so that one can't outgrow the other.
 */
const size = { width: 64, height: 44 };

/** The stream's picture. It is dark in every theme, and so is the sign on it. */
export const Thumbnail = ({ url }: { url?: string | null }) => (
  <View style={styles.frame}>
    {url && <Picture source={url} style={size} />}
    <View style={styles.sign}>
      <View style={styles.dot} />
      <Txt allowFontScaling={false} style={styles.live}>
        LIVE
      </Txt>
    </View>
  </View>
);

/**
 * The frame clips the picture to its rounded corners, and the sign lies on top of it by absolute
 * position.
 */
const styles = StyleSheet.create({
  frame: { ...size, borderRadius: radius.s, overflow: "hidden", backgroundColor: "#08101c" },
  sign: {
    position: "absolute",
    top: space.xs,
    left: space.xs,
    flexDirection: "row",
    alignItems: "center",
    gap: space.xs,
    paddingHorizontal: space.xs,
    borderRadius: radius.full,
    backgroundColor: "rgba(0,0,0,0.72)",
  },
  dot: { width: 5, height: 5, borderRadius: radius.full, backgroundColor: inks.emerald },
  live: { fontSize: 8, lineHeight: 13, fontWeight: "900", letterSpacing: 0.5, color: inks.emerald },
});
