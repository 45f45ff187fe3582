/*
 * Draws one pressable chart of the grid, its picture above its title, and hands the chart back
 * when pressed.
 */
import { memo } from "react";
import type { ViewStyle } from "react-native";
import type { Over20Chart } from "@/api/records/over20";
import { displaySongTitle } from "@/i18n/songTitles";
import { spokenSongChart } from "@/kit/chart/modes";
import { Press } from "@/ui/Press";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { ChartPicture } from "../ChartPicture";

/**
 * Since onPress gets the chart, the grid can give the same function to all its tiles. A new
 * function on each render would make memo useless.
 */
type ChartTileProps = { chart: Over20Chart; onPress: (chart: Over20Chart) => void };

/** A chart in the grid. */
export const ChartTile = memo(function ChartTile({ chart, onPress }: ChartTileProps) {
  // Used for both the visible and the spoken label, so the two agree.
  const title = displaySongTitle(chart.song_title);
  return (
    <Press
      label={spokenSongChart(title, chart.mode, chart.level)}
      dim={0.85}
      onPress={() => onPress(chart)}
      style={tile}
    >
      <ChartPicture chart={chart} />
      <Txt kind="caption" weight="700" numberOfLines={2}>
        {title}
      </Txt>
    </Press>
  );
});

const tile: ViewStyle = { gap: space.xs, paddingHorizontal: space.xs, paddingBottom: space.m };
