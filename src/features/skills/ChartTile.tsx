/*
 * Shows one chart as a pressable row: the jacket, or a letter in its place, beside the title and
 * the viewer's best result. The result's words and colour come together from formatChartResult,
 * and the colour passes through inkOf with the current theme before it is used as ink. Being
 * memoised, a tile skips rendering while its chart and onPress stay the same objects.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { TaggedChart } from "@/api/records/skills";
import { spokenSongChart } from "@/kit/chart/modes";
import { Picture } from "@/platform/Picture";
import { inkOf } from "@/ui/colors";
import { Press } from "@/ui/Press";
import { Column } from "@/ui/Row";
import { radius, space, touchSize } from "@/ui/scale";
import { described } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { formatChartResult } from "./skillCharts";

type ChartTileProps = { chart: TaggedChart; onPress: (chart: TaggedChart) => void };

/** A chart with the viewer's best on it. */
export const ChartTile = memo(function ChartTile({ chart, onPress }: ChartTileProps) {
  const { theme } = useTheme();
  // The default covers a missing title. An empty one is spoken as "A song" and drawn as "?" when
  // there is no jacket. Spreading the string takes its first code point, so a character made of
  // two UTF-16 units is not cut in half.
  const { title = "" } = chart;
  const { text, color } = formatChartResult(chart);
  const jacket = fullImageUrl(chart.jacket_url);
  return (
    <Press role="link" dim={0.85} onPress={() => onPress(chart)} style={styles.tile}>
      <View style={[styles.jacket, { backgroundColor: theme.surface }]}>
        {jacket ? (
          <Picture source={jacket} fadeMs={120} style={picture} />
        ) : (
          <Txt aria-hidden kind="label" color="textDim">
            {[...title][0] ?? "?"}
          </Txt>
        )}
      </View>
      <Column fill>
        <Txt
          {...described(spokenSongChart(title || "A song", chart.mode, chart.level))}
          kind="label"
          numberOfLines={1}
        >
          {title}
        </Txt>
        <Txt kind="small" weight="700" tabular numberOfLines={1} color={inkOf(theme, color)}>
          {text}
        </Txt>
      </Column>
    </Press>
  );
});

const picture = { width: "100%", height: "100%" } as const;

/**
 * The jacket box keeps its 64 by 36 whether it holds a picture or a letter, so the titles of
 * neighbouring tiles line up.
 */
const styles = StyleSheet.create({
  tile: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.m,
    minHeight: touchSize,
    paddingHorizontal: space.l,
    paddingVertical: space.xs,
  },
  jacket: {
    width: 64,
    height: 36,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.s,
    overflow: "hidden",
  },
});
