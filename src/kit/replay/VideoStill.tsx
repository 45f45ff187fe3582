/*
 * Draws a still picture of a video with a play symbol over it, in the same 16:9 form as the
 * player, so the layout needn't jump when one replaces the other.
 */
import { StyleSheet, View } from "react-native";
import { Picture } from "@/platform/Picture";
import { IconSymbol } from "@/ui/IconSymbol";
import { radius } from "@/ui/scale";
import { buildYouTubeThumbnailUrl } from "./youTube";

/** A placeholder until the video is played, since every player is a whole web page. */
export function VideoStill({ video }: { video: string }) {
  // If there is no thumbnail address, the black frame and the play symbol remain.
  const picture = buildYouTubeThumbnailUrl(video);
  return (
    <View style={styles.frame}>
      {picture && <Picture source={picture} style={styles.picture} />}
      <View style={styles.play}>
        <IconSymbol name="play.rectangle.fill" size={22} color="#fff" />
      </View>
    </View>
  );
}

/**
 * The picture is positioned absolutely, so it takes no room in the layout and the symbol stays
 * centred above it.
 */
const styles = StyleSheet.create({
  frame: {
    aspectRatio: 16 / 9,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#000",
  },
  picture: { position: "absolute", top: 0, left: 0, width: "100%", height: "100%" },
  play: {
    width: 52,
    height: 52,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.full,
    borderWidth: 1,
    borderColor: "rgba(255,255,255,0.35)",
    backgroundColor: "rgba(0,0,0,0.62)",
  },
});
