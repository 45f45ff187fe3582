/*
 * Shows the still of a YouTube video and swaps it for an autoplaying embed once pressed, so a list
 * of cards mounts no player before someone asks for one.
 */
import { useRecyclingState } from "@shopify/flash-list";
import { StyleSheet } from "react-native";
import { VideoStill } from "@/kit/replay/VideoStill";
import { YouTubeEmbed } from "@/kit/replay/YouTubeEmbed";
import { buildYouTubeThumbnailUrl } from "@/kit/replay/youTube";
import { Press } from "@/ui/Press";
import { radius } from "@/ui/scale";

export function VideoPreview({ url }: { url: string }) {
  // A recycled list cell keeps its state, so a new `url` has to reset this, or the next video
  // would start by itself.
  const [playing, setPlaying] = useRecyclingState(false, [url]);
  if (!buildYouTubeThumbnailUrl(url)) return null;
  if (playing) return <YouTubeEmbed url={url} autoplay />;
  return (
    <Press label="Play the video" dim={0.85} onPress={() => setPlaying(true)} style={styles.still}>
      <VideoStill video={url} />
    </Press>
  );
}

const styles = StyleSheet.create({ still: { borderRadius: radius.s, overflow: "hidden" } });
