import { useRef, useState } from "react";
import { type ScrollViewInstance, View } from "react-native";
import type { Phoenix1ArchiveSummary } from "@/api/records/plays";
import { PHOENIX1_BLUE } from "@/kit/chart/phoenix1";
import { Rail } from "@/ui/Rail";
import { heatmapGridWidth } from "../heatmap/heatmap";
import { PlayHeatmap } from "../heatmap/PlayHeatmap";
import { archiveWeeks } from "./archive";

/** Small enough for half a year on a narrow phone. */
const smallestDay = 7;

/** All weeks of an archive. A long one scrolls sideways, from its last weeks back. */
export function ArchiveHeatmap({ summary }: { summary: Phoenix1ArchiveSummary }) {
  const [room, setRoom] = useState(0);
  const rail = useRef<ScrollViewInstance>(null);
  const weeks = archiveWeeks(summary);
  const least = heatmapGridWidth(smallestDay, weeks);
  return (
    <View onLayout={({ nativeEvent }) => setRoom((now) => nativeEvent.layout.width || now)}>
      <Rail ref={rail}>
        <View
          style={{ width: least, minWidth: room }}
          onLayout={() => rail.current?.scrollToEnd({ animated: false })}
        >
          <PlayHeatmap
            dayCounts={summary.play_days}
            endDay={summary.last_play_day}
            weeks={weeks}
            color={PHOENIX1_BLUE}
          />
        </View>
      </Rail>
    </View>
  );
}
