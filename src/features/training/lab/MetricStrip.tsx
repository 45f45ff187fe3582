import { inkOf } from "@/ui/colors";
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";
import { useTheme } from "@/ui/theme";
import type { LabSimulation } from "./energyModel";
import { fmt, fmtSigned } from "./labTexts";

export function MetricStrip({ sim }: { sim: LabSimulation }) {
  const { theme } = useTheme();
  return (
    <StatGrid>
      <StatTile
        perRow={3}
        label="Pass Margin"
        value={fmtSigned(sim.passMargin)}
        color={inkOf(theme, sim.passMargin >= 0 ? "#34d399" : "#f87171")}
      />
      <StatTile perRow={3} label="Economy" value={`${fmt(sim.economy)}%`} />
      <StatTile perRow={3} label="Eff. Time" value={`${fmt(sim.effectiveTime)}%`} />
      <StatTile perRow={3} label="Physical Gap" value={fmt(sim.physicalGap)} />
      <StatTile perRow={3} label="Mental Gap" value={fmt(sim.mentalGap)} />
    </StatGrid>
  );
}
