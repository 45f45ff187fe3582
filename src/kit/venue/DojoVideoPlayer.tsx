import { StyleSheet, View } from "react-native";
import { VideoFile } from "@/platform/VideoFile";
import { useIsInFront } from "@/ui/InFront";
import { radius } from "@/ui/scale";

type DojoVideoPlayerProps = {
  uri: string;
  /** Shown until the video plays. May be empty. */
  poster?: string;
  /** Width by height. */
  aspectRatio: number;
  maxHeight?: number;
};

/** Plays a video file in its place on the page. */
export const DojoVideoPlayer = ({ uri, poster, aspectRatio, maxHeight }: DojoVideoPlayerProps) => (
  <View style={[styles.frame, { maxHeight }]}>
    {/* With both on one view, phones would take a lower height from the width, too. */}
    <View style={{ aspectRatio }} />
    <View style={StyleSheet.absoluteFill}>
      <VideoFile uri={uri} poster={poster} isInFront={useIsInFront()} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  frame: { borderRadius: radius.m, overflow: "hidden", backgroundColor: "#000" },
});
