/*
 * Shows five results of the simulation as tiles, three to a row, without computing anything but
 * the margin's colour.
 */
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";
import type { LabSimulation } from "./energyModel";
import { fmtSigned, fmtWhole } from "./labTexts";

export function MetricStrip({ sim }: { sim: LabSimulation }) {
  // A margin of exactly 0 counts as a pass and is shown in emerald; red begins below it.
  return (
    <StatGrid>
      <StatTile
        perRow={3}
        label="Pass Margin"
        value={fmtSigned(sim.passMargin)}
        color={sim.passMargin >= 0 ? "emerald" : "red"}
      />
      <StatTile perRow={3} label="Economy" value={`${fmtWhole(sim.economy)}%`} />
      <StatTile perRow={3} label="Eff. Time" value={`${fmtWhole(sim.effectiveTime)}%`} />
      <StatTile perRow={3} label="Physical Gap" value={fmtWhole(sim.physicalGap)} />
      <StatTile perRow={3} label="Mental Gap" value={fmtWhole(sim.mentalGap)} />
    </StatGrid>
  );
}
