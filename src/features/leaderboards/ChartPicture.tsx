import { StyleSheet, View } from "react-native";
import type { Over20Chart } from "@/api/records/over20";
import { ChartBadge } from "@/kit/chart/ChartBadge";
import { radius, space } from "@/ui/scale";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { JacketPicture } from "./JacketPicture";

type ChartPictureProps = {
  chart: Pick<Over20Chart, "song_title" | "mode" | "level" | "jacket_url">;
  /** A small one for a row. Otherwise it is as wide as its room. */
  square?: boolean;
};

/** A chart's song picture with mode and level at the corner. */
export function ChartPicture({ chart, square }: ChartPictureProps) {
  const { song_title, mode, level, jacket_url } = chart;
  const styles = useThemedStyles(makeStyles);
  return (
    <View style={[styles.frame, square && styles.square]}>
      <JacketPicture url={jacket_url} title={song_title} />
      <View style={styles.badge}>
        <ChartBadge mode={mode} level={level} withMode />
      </View>
    </View>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    frame: {
      aspectRatio: 16 / 9,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.s,
      backgroundColor: theme.surfaceMuted,
      overflow: "hidden",
    },
    // Or the badge would hide the letter of a missing picture.
    square: { width: 46, aspectRatio: 1, justifyContent: "flex-start" },
    badge: { position: "absolute", left: space.xs, bottom: space.xs },
  });
