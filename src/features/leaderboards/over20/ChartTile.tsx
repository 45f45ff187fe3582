import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { Over20Chart } from "@/api/records/over20";
import { displaySongTitle } from "@/i18n/songTitles";
import { ChartBadge } from "@/kit/chart/ChartBadge";
import { spokenChart } from "@/kit/chart/modes";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { JacketPicture } from "./JacketPicture";

type ChartTileProps = { chart: Over20Chart; onPress: (chart: Over20Chart) => void };

/** A chart in the grid. */
export const ChartTile = memo(function ChartTile({ chart, onPress }: ChartTileProps) {
  const { song_title, mode, level, jacket_url } = chart;
  const styles = useThemedStyles(makeStyles);
  const title = displaySongTitle(song_title);
  return (
    <Press
      label={`${title}, ${spokenChart(mode, level)}`}
      dim={0.85}
      onPress={() => onPress(chart)}
      style={styles.tile}
    >
      <View style={styles.jacket}>
        <JacketPicture url={jacket_url} title={song_title} />
        <View style={styles.badge}>
          <ChartBadge mode={mode} level={level} />
        </View>
      </View>
      <Txt kind="caption" weight="700" numberOfLines={2}>
        {title}
      </Txt>
    </Press>
  );
});

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    tile: { gap: space.xs, paddingHorizontal: 3, paddingBottom: space.m },
    jacket: {
      aspectRatio: 16 / 9,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.s,
      backgroundColor: theme.surfaceMuted,
      overflow: "hidden",
    },
    badge: { position: "absolute", left: space.xs, bottom: space.xs },
  });
