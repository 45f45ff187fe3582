/*
 * Shows one song with its jacket, title and artist, and below them a chip for each of its charts.
 * It turns the set of held ids into a plain yes or no for each chip and hands the ticks on.
 */
import { useMappingHelper } from "@shopify/flash-list";
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { ChartJacket } from "@/kit/chart/ChartJacket";
import { compareLibraryCharts, type LibrarySong } from "@/kit/chart/songLibrary";
import { ItemRow } from "@/ui/ItemRow";
import { space } from "@/ui/scale";
import { ChartTick } from "./ChartTick";
import type { Ticks } from "./ticks";

type SongRowProps = { song: LibrarySong; heldIds: ReadonlySet<number>; ticks: Ticks };

/**
 * The charts are copied before they are sorted, because sort works in place and would reorder the
 * array inside the library's shared data. A new set of held ids re-renders the row, even if it
 * holds the same ids.
 */
export const SongRow = memo(function SongRow({ song, heldIds, ticks }: SongRowProps) {
  // The list recycles rows for other songs. With mapped keys their chips update instead of remounting.
  const { getMappingKey } = useMappingHelper();
  // Without a jacket there is no picture, and the chips aren't indented either.
  const jacket = song.jacket_url || undefined;
  return (
    <View>
      <ItemRow
        title={song.title}
        line={song.artist}
        picture={jacket && <ChartJacket jacketUrl={jacket} size="md" withBadge={false} />}
      />
      <View style={[styles.charts, jacket && styles.beside]}>
        {[...song.charts].sort(compareLibraryCharts).map((chart, index) => (
          <ChartTick
            key={getMappingKey(chart.chart_id, index)}
            song={song}
            chart={chart}
            isHeld={heldIds.has(chart.chart_id)}
            ticks={ticks}
          />
        ))}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  charts: { flexDirection: "row", flexWrap: "wrap", gap: space.xs },
  // In line with the title, beside a picture of 112.
  beside: { paddingLeft: 112 + space.m },
});
