import { Image } from "expo-image";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { YouTubeEmbed } from "@/kit/replay/YouTubeEmbed";
import { buildYouTubeThumbnailUrl } from "@/kit/replay/youTube";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

/** The chart's official video: a picture until it is asked for, so that nobody pays for what they don't watch. */
export function OfficialChartVideo({ videoId }: { videoId: string }) {
  const styles = useThemedStyles(makeStyles);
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
      <View style={styles.frame}>
        <Image
          source={buildYouTubeThumbnailUrl(videoId)}
          contentFit="cover"
          style={StyleSheet.absoluteFill}
        />
        <View style={styles.play}>
          <IconSymbol name="play.rectangle.fill" size={22} color="#fff" />
        </View>
      </View>
      <Txt kind="caption" color="textDim" numberOfLines={1} style={styles.caption}>
        Official chart video
      </Txt>
    </Press>
  );
}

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
    frame: {
      aspectRatio: 16 / 9,
      alignItems: "center",
      justifyContent: "center",
      backgroundColor: "#000",
    },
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
    caption: { padding: space.s },
  });
