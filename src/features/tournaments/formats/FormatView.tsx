import type { TournamentPhase } from "@/api/records/tournaments";
import { FORMAT_LABELS } from "@/kit/tournament/formats";
import { BracketView } from "./bracket/BracketView";
import { DoubleElimBracketView } from "./bracket/DoubleElimBracketView";
import type { FormatViewProps } from "./formatView";
import { GauntletView } from "./GauntletView";
import { PoolsView } from "./roundRobin/PoolsView";
import { RoundRobinView } from "./roundRobin/RoundRobinView";
import { TournamentEmptyPanel } from "./TournamentEmptyPanel";

const views = new Map([
  ["round_robin", RoundRobinView],
  ["pools", PoolsView],
  ["single_elim", BracketView],
  ["double_elim", DoubleElimBracketView],
  ["gauntlet", GauntletView],
]);

/** A phase's matches as its format draws them. */
export function FormatView({ phase, ...rest }: FormatViewProps & { phase: TournamentPhase }) {
  const format = phase.format ?? "";
  const View = views.get(format);
  // By phase, as a second round robin begins at a round of its own.
  if (View) return <View key={phase.id} {...rest} />;
  if (format !== "hour_of_power" && format !== "b15") return null;
  return (
    <TournamentEmptyPanel
      format={format}
      title={FORMAT_LABELS[format] ?? ""}
      description="Scores are tracked through live sync during the session."
    />
  );
}
