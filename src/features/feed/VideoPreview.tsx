/*
 * Shows a video's thumbnail with a play sign and swaps it for the player after a press. A url
 * without a thumbnail shows nothing at all.
 */
import { useRecyclingState } from "@shopify/flash-list";
import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";
import { YouTubeEmbed } from "@/kit/replay/YouTubeEmbed";
import { buildYouTubeThumbnailUrl } from "@/kit/replay/youTube";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { radius } from "@/ui/scale";

/** A video in a list. A player is a whole web page, so there is a picture until it is asked for. */
export function VideoPreview({ url }: { url: string }) {
  // List rows are reused for other items. The state falls back to false when the url changes, or
  // the next video would start to play unasked.
  const [playing, setPlaying] = useRecyclingState(false, [url]);
  const picture = buildYouTubeThumbnailUrl(url);
  if (!picture) return null;
  if (playing) return <YouTubeEmbed url={url} autoplay />;
  return (
    <Press label="Play the video" dim={0.85} onPress={() => setPlaying(true)} style={styles.frame}>
      <Image
        source={picture}
        recyclingKey={picture}
        contentFit="cover"
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.play}>
        <IconSymbol name="play.rectangle.fill" size={22} color="#fff" />
      </View>
    </Press>
  );
}

/**
 * Width and height are equal, so the full radius makes a circle.
 */
const button = 52;

/**
 * The frame has its height before the picture is there: 320 wide gives 180 high.
 */
const styles = StyleSheet.create({
  frame: {
    width: "100%",
    aspectRatio: 16 / 9,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.s,
    backgroundColor: "#000",
    overflow: "hidden",
  },
  play: {
    width: button,
    height: button,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.full,
    backgroundColor: "rgba(0,0,0,0.62)",
  },
});
