import { StyleSheet, View } from "react-native";
import { VideoFrame } from "@/platform/VideoFrame";
import { radius } from "@/ui/scale";
import { buildYouTubeEmbedSrc } from "./youTube";

type YouTubeEmbedProps = { url: string | null | undefined; autoplay?: boolean };

/** A player for any form of video link. Renders nothing for other links. */
export function YouTubeEmbed({ url, autoplay = false }: YouTubeEmbedProps) {
  const src = buildYouTubeEmbedSrc(url, { autoplay });
  if (!src) return null;
  return (
    <View style={styles.box}>
      <View style={styles.video}>
        <VideoFrame src={src} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: "100%", borderRadius: radius.s, overflow: "hidden", backgroundColor: "#000" },
  video: { width: "100%", aspectRatio: 16 / 9 },
});
