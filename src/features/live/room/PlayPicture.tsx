/*
 * Draws a play's picture over a dark box that takes its size and corners from the caller's style.
 * The box is there even without a play, so the layout holds while nothing can be shown.
 */
import { StyleSheet, View, type ViewStyle } from "react-native";
import type { LivePlay } from "@/api/records/live";
import { resolveJacketSource } from "@/kit/chart/jackets";
import { Picture } from "@/platform/Picture";

type PlayPictureProps = { play: LivePlay | null | undefined; style: ViewStyle };

/** The jacket of a play's song, or a dark ground. */
export function PlayPicture({ play, style }: PlayPictureProps) {
  // With `||` an empty jacket_url falls back to background_url just as a missing one does. A falsy
  // source leaves the bare ground.
  const source = resolveJacketSource(play?.jacket_url || play?.background_url);
  return (
    <View style={[styles.ground, style]}>
      {source && <Picture source={source} style={styles.picture} />}
    </View>
  );
}

/**
 * Hiding the overflow clips the picture to whatever corner radius the caller sets on the ground.
 */
const styles = StyleSheet.create({
  ground: { overflow: "hidden", backgroundColor: "#0f172a" },
  picture: { width: "100%", height: "100%" },
});
