import { StyleSheet, useWindowDimensions, View } from "react-native";
import { VideoFrame } from "@/platform/VideoFrame";
import { useIsInFront } from "@/ui/InFront";
import { radius } from "@/ui/scale";
import { buildYouTubeEmbedSrc } from "./youTube";

type YouTubeEmbedProps = {
  url: string | null | undefined;
  autoplay?: boolean;
  /** Its place has been measured, and has the form of a video. */
  fitted?: boolean;
};

/** A player for any form of video link. Renders nothing for other links. */
export function YouTubeEmbed({ url, autoplay = false, fitted }: YouTubeEmbedProps) {
  const src = buildYouTubeEmbedSrc(url, { autoplay });
  // On a phone held sideways, one as wide as the page would be higher than the screen.
  const maxHeight = 0.6 * useWindowDimensions().height;
  const isInFront = useIsInFront();
  if (!src) return null;
  return (
    <View style={styles.box}>
      <View style={[styles.video, !fitted && { maxHeight }]}>
        <VideoFrame src={src} isInFront={isInFront} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: "center",
    width: "100%",
    borderRadius: radius.s,
    overflow: "hidden",
    backgroundColor: "#000",
  },
  video: { width: "100%", aspectRatio: 16 / 9 },
});
