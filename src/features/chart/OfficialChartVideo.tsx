/*
 * Shows a still of a chart's video and swaps it for the player when pressed. The embed is mounted
 * only then, with autoplay, so one press both opens and starts it.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { VideoStill } from "@/kit/replay/VideoStill";
import { YouTubeEmbed } from "@/kit/replay/YouTubeEmbed";
import { Press } from "@/ui/Press";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

export function OfficialChartVideo({ videoId }: { videoId: string }) {
  const styles = useThemedStyles(makeStyles);
  // Nothing sets this back to false, so the player stays until the component unmounts; a new mount
  // begins with the still again.
  const [opened, setOpened] = useState(false);
  if (opened) {
    return (
      <View style={styles.player}>
        <YouTubeEmbed url={videoId} autoplay />
      </View>
    );
  }
  return (
    <Press
      label="Play the official chart video"
      dim={0.85}
      onPress={() => setOpened(true)}
      style={styles.poster}
    >
      <VideoStill video={videoId} />
      <Txt kind="caption" color="textDim" numberOfLines={1} style={styles.caption}>
        Official chart video
      </Txt>
    </Press>
  );
}

/**
 * Shared by the still and the player, so that the corners keep their shape at the swap.
 */
const corner = 10;

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    player: { borderRadius: corner, overflow: "hidden" },
    poster: {
      borderRadius: corner,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
      overflow: "hidden",
    },
    caption: { padding: space.s },
  });
