import type { Chart } from "@/api/records/songs";
import type { TierRow } from "@/api/records/tiers";
import type { TierSettings } from "@/kit/chart/tierSettings";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { TierSection } from "./TierSection";
import { useDrawnCharts } from "./useDrawnCharts";

type TierGridProps = {
  sections: readonly TierRow[];
  /** Of a section, inside its border; zero until it is known. */
  width: number;
  settings: TierSettings;
  /** All charts are needed now, even those far below. */
  isCapturing: boolean;
  /** A chart's jacket has been loaded, or can't be. */
  onJacket: (chart: Chart) => void;
};

/** How many of the first `limit` charts belong to each section. */
function drawnIn(sections: readonly TierRow[], limit: number) {
  let left = limit;
  return sections.map(({ charts }) => {
    const count = Math.min(left, charts.length);
    left -= count;
    return count;
  });
}

const openChart = ({ chart_id }: Chart) => openPath(links.song(chart_id));

/** Not virtual, since a shared picture shows all of it. */
export function TierGrid(props: TierGridProps) {
  const { sections, width, settings, isCapturing, onJacket } = props;
  const total = sections.reduce((sum, { charts }) => sum + charts.length, 0);
  const drawn = useDrawnCharts(total);
  const counts = drawnIn(sections, isCapturing ? total : drawn);
  return sections.map((tier, index) => (
    <TierSection
      key={tier.name}
      tier={tier}
      drawn={counts[index] ?? 0}
      width={width}
      songsPerRow={settings.songsPerRow}
      jacketOpacity={settings.jacketOpacity}
      overlaySize={settings.overlaySize}
      displayMode={settings.displayMode === "score" ? "score" : "grade"}
      showPlaysLike={settings.showPlaysLike}
      onChartPress={openChart}
      onJacket={onJacket}
    />
  ));
}
