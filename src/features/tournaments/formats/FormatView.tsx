/*
 * Chooses how a phase is drawn by looking up its format in a fixed map. The entry gives a view, if
 * there is one, and the words for the empty panel. FormatView builds that panel first and hands it
 * to the view as `empty`, so the view itself decides when there is nothing to draw.
 */
import type { ComponentType } from "react";
import type { TournamentPhase } from "@/api/records/tournaments";
import { FORMAT_LABELS } from "@/kit/tournament/formats";
import { BracketView } from "./bracket/BracketView";
import { DoubleElimBracketView } from "./bracket/DoubleElimBracketView";
import type { FormatViewProps } from "./formatViewProps";
import { GauntletView } from "./GauntletView";
import { PoolsView } from "./roundRobin/PoolsView";
import { RoundRobinView } from "./roundRobin/RoundRobinView";
import { TournamentEmptyPanel } from "./TournamentEmptyPanel";

type Format = {
  /**
   * Without a view the panel is shown whether or not there are matches.
   */
  View?: ComponentType<FormatViewProps>;
  /** What it says before it has matches: its name, unless there is a title. */
  title?: string;
  description: string;
};

/**
 * Shared by the formats that have no view of their own; their titles still differ, as they come
 * from FORMAT_LABELS.
 */
const synced = { description: "Scores are tracked through live sync during the session." };

const formats = new Map<string, Format>([
  [
    "round_robin",
    {
      View: RoundRobinView,
      description:
        "Every player meets every other. Matches appear here once the phase is generated.",
    },
  ],
  ["pools", { View: PoolsView, description: "Pools will appear once players are seeded." }],
  [
    "single_elim",
    {
      View: BracketView,
      title: "No bracket matches generated yet",
      description: "The bracket will appear once seeding finishes.",
    },
  ],
  [
    "double_elim",
    {
      View: DoubleElimBracketView,
      title: "Double elimination bracket",
      description: "Brackets will appear once the phase starts.",
    },
  ],
  [
    "gauntlet",
    {
      View: GauntletView,
      description:
        "The lowest seed starts at the bottom. Win and you stay on, climbing a level each rung, until someone survives the final.",
    },
  ],
  ["hour_of_power", synced],
  ["b15", synced],
]);

/**
 * `empty` is left out because FormatView makes it from the format's own words.
 */
type PhaseProps = Omit<FormatViewProps, "empty"> & { phase: TournamentPhase };

/** A phase's matches as its format draws them. */
export function FormatView({ phase, ...rest }: PhaseProps) {
  const key = phase.format ?? "";
  const format = formats.get(key);
  // A phase with a missing or unlisted format draws nothing, not even the panel.
  if (!format) return null;
  const { View, title = FORMAT_LABELS[key] ?? "", description } = format;
  const empty = <TournamentEmptyPanel format={key} title={title} description={description} />;
  // By phase, as a second round robin begins at a round of its own.
  return View ? <View key={phase.id} empty={empty} {...rest} /> : empty;
}
