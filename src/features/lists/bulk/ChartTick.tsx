/*
 * Draws one chart of a song as a checkbox chip. It reads its own tick from the shared store and
 * toggles it there when pressed. A chart that the list holds already is shown as checked but
 * dimmed, and can't be pressed.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { Chart } from "@/api/records/songs";
import { ChartBadge } from "@/kit/chart/ChartBadge";
import { spokenSongChart } from "@/kit/chart/modes";
import type { LibrarySong } from "@/kit/chart/songLibrary";
import { useStore } from "@/lib/store";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { radius, space, touchSize } from "@/ui/scale";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import type { Ticks } from "./ticks";

type ChartTickProps = {
  song: LibrarySong;
  chart: Chart;
  /** In the list already. */
  isHeld: boolean;
  ticks: Ticks;
};

/**
 * The memo helps as long as the props keep their identity. The ticks do, since they are one store
 * object whose contents change, so a tick reaches the chip through its subscription and not
 * through its props.
 */
export const ChartTick = memo(function ChartTick({ song, chart, isHeld, ticks }: ChartTickProps) {
  const { chart_id, mode, level } = chart;
  // Being held wins over being ticked. A chart that was just added can be in both the list and the
  // store for a moment, and then shows the dim mark instead of the accent one.
  const isTicked = useStore(ticks, (ticked) => ticked.has(chart_id)) && !isHeld;
  const styles = useThemedStyles(makeStyles);
  const name = spokenSongChart(song.title, mode, level);
  return (
    <Press
      role="checkbox"
      label={isHeld ? `${name}, already in the list` : name}
      checked={isHeld || isTicked}
      disabled={isHeld}
      onPress={() => ticks.toggle(song, chart)}
      style={[styles.chip, isTicked && styles.ticked]}
    >
      <View style={isHeld && styles.held}>
        <ChartBadge mode={mode} level={level} size="md" />
      </View>
      {(isHeld || isTicked) && (
        <View style={[styles.mark, isTicked && styles.ownMark]}>
          <IconSymbol name="checkmark" size={12} color={isTicked ? "bg" : "textDim"} />
        </View>
      )}
    </Press>
  );
});

/**
 * The chip has a transparent border of 2 from the start, so a tick only colours it and nothing
 * moves. The mark hangs over the top right corner by 4 each way and takes no room in the row.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    chip: {
      width: touchSize + space.xs,
      height: touchSize,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.m,
      borderWidth: 2,
      borderColor: "transparent",
    },
    ticked: { borderColor: theme.accent, backgroundColor: theme.accentTint },
    held: { opacity: 0.4 },
    mark: {
      position: "absolute",
      top: -4,
      right: -4,
      width: 16,
      height: 16,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.full,
      backgroundColor: theme.card,
    },
    ownMark: { backgroundColor: theme.accent },
  });
