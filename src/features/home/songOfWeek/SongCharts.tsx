/*
 * Shows one song with a chip for each of its charts, and hands the whole chart to `onPick` when a
 * chip is pressed. The chips keep the order of `song.charts`, which `groupCharts` has sorted by
 * mode and then level and cleared of duplicates. Colours depend on the chart's mode, so they are
 * worked out per chip and laid over the static styles.
 */
import { StyleSheet } from "react-native";
import { ChartJacket } from "@/kit/chart/ChartJacket";
import { spokenSongChart } from "@/kit/chart/modes";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { type ChartChoice, type ChartGroup, choiceLabel } from "./charts";

/** The colours by which players tell the modes apart. */
const modeColors: Partial<Record<string, string>> = {
  Single: "244, 63, 94",
  Double: "16, 185, 129",
  CoOp: "14, 165, 233",
};

function chipModeStyle(theme: Theme, mode: string) {
  // The colours are bare number triples so that one entry serves two strengths: "Single" gives a
  // fill of `rgba(244, 63, 94, 0.10)` and a border of `rgba(244, 63, 94, 0.5)`. Keys must match
  // the mode exactly, and a mode without an entry takes neutral theme colours.
  const color = modeColors[mode];
  return color
    ? { backgroundColor: `rgba(${color}, 0.10)`, borderColor: `rgba(${color}, 0.5)` }
    : { backgroundColor: theme.surfaceMuted, borderColor: theme.border };
}

type SongChartsProps = { song: ChartGroup; onPick: (chart: ChartChoice) => void };

/** A song, and its charts to choose from. */
export function SongCharts({ song, onPick }: SongChartsProps) {
  const { theme } = useTheme();
  // A chip reads "D18" for Double at level 18, which says little when heard alone, so its spoken
  // label includes the song's title. The jacket goes without a badge because it stands for the
  // song and not for one chart.
  return (
    <Row gap="m" align="flex-start">
      <ChartJacket jacketUrl={song.jacket_url} size="md" withBadge={false} />
      <Column fill gap="xxs">
        <Txt kind="label" numberOfLines={1}>
          {song.title}
        </Txt>
        {!!song.artist && (
          <Txt kind="small" color="textMuted" numberOfLines={1}>
            {song.artist}
          </Txt>
        )}
        <Row gap="s" wrap style={styles.chips}>
          {song.charts.map((chart) => (
            <Press
              key={chart.id}
              label={spokenSongChart(song.title, chart.mode, chart.level)}
              hitSlop={space.xs}
              onPress={() => onPick(chart)}
              style={[styles.chip, chipModeStyle(theme, chart.mode)]}
            >
              <Txt kind="small" weight="700" tabular>
                {choiceLabel(chart)}
              </Txt>
            </Press>
          ))}
        </Row>
      </Column>
    </Row>
  );
}

/**
 * The smallest chip is 44 by 36; `hitSlop` adds `space.xs` to the touch area on every side.
 */
const styles = StyleSheet.create({
  chips: { paddingTop: space.xs },
  chip: {
    minWidth: 44,
    minHeight: 36,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: space.s,
    borderRadius: radius.s,
    borderWidth: 1,
  },
});
