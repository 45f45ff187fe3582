import { type Id, isSameId } from "@/api/address";
import type { PhaseSetup, TournamentSetup } from "@/api/groups/tournaments";
import type { Tournament, TournamentConfig, TournamentPhase } from "@/api/records/tournaments";
import { isTeamBattle } from "@/kit/tournament/formats";
import { parseConfig } from "@/kit/tournament/parseConfig";
import { plural } from "@/lib/labels";
import { todayKey } from "@/lib/time/days";
import { freshPhaseDraft, type PhaseDraft } from "./phaseDraft";

export type Setup = {
  name: string;
  location: string;
  date: string;
  isPhoenix2Only: boolean;
  hasSteamLink: boolean;
  phases: readonly PhaseDraft[];
  /** The `_key`s of those that were taken out. What others have added meanwhile is in neither list. */
  removed: readonly string[];
  /** None for a new tournament. */
  stored?: KnownIds;
  /** What this form has created, so that saving again creates nothing twice. */
  known: KnownIds;
  /** The rules of a team battle, which only the service sets: saved without them, it would be one no more. */
  teamBattle?: TournamentConfig;
  /** What was sent by a save that failed. The service may have more than is `known` by then, or less. */
  failed?: SentSetup;
};

export type SentSetup = Pick<Setup, "name" | "date" | "phases" | "stored"> & {
  /** For a new one, the tournaments from before its first try: they may have the same name and day. */
  others?: readonly Id[];
};

/** The ids of what the service has. */
export type KnownIds = {
  tournamentId?: Id;
  /** By the `_key` of their drafts. */
  phases: Readonly<Record<string, Id>>;
};

export const newSetup = (): Setup => ({
  name: "",
  location: "",
  date: todayKey(),
  isPhoenix2Only: false,
  hasSteamLink: true,
  phases: [freshPhaseDraft("round_robin")],
  removed: [],
  known: { phases: {} },
});

/** Phases that the form has `created` keep their `_key`. */
export function setupOf(
  tournament: Tournament,
  phases: readonly TournamentPhase[],
  created: KnownIds["phases"] = {},
): Setup {
  const config = parseConfig(tournament.config);
  const keyOf = ({ id }: TournamentPhase) =>
    Object.keys(created).find((key) => isSameId(created[key], id)) ?? String(id);
  return {
    name: tournament.name ?? "",
    location: tournament.location ?? "",
    date: tournament.date ?? todayKey(),
    isPhoenix2Only: config?.song_roster === "phoenix2",
    hasSteamLink: config?.include_steam_link !== false,
    phases: phases.map((phase) => ({
      _key: keyOf(phase),
      format: phase.format || "round_robin",
      name: phase.name ?? "",
      config: parseConfig(phase.config) ?? {},
      advancement: parseConfig(phase.advancement) ?? { type: "all" },
    })),
    removed: [],
    stored: {
      tournamentId: tournament.id,
      phases: Object.fromEntries(phases.map((phase) => [keyOf(phase), phase.id])),
    },
    known: { phases: {} },
    teamBattle: isTeamBattle(tournament) ? config : undefined,
  };
}

/** What a save that failed half-way has left in the list of tournaments. */
export function storedPart({ phases, known, failed }: Setup, isNew: boolean) {
  if (!isNew) return failed && "Some of them may have been saved by now.";
  if (!known.tournamentId) {
    return failed && "The tournament may be in everybody’s list all the same.";
  }
  const count = phases.filter(({ _key }) => known.phases[_key]).length;
  return `The tournament is in everybody’s list, with ${count} of ${plural(phases.length, "stage")}.`;
}

type SavePlan = {
  tournament: TournamentSetup;
  /** In their order. Those without an id are to be created. */
  phases: { key: string; id?: Id; phase: PhaseSetup }[];
  removed: { key: string; id: Id }[];
};

/** What to send: the tournament, then its phases, and only then the removals. */
export function planSave({ phases, removed, known, stored = known, ...setup }: Setup): SavePlan {
  const rules = phases[0]?.config;
  return {
    tournament: {
      name: setup.name.trim(),
      location: setup.location.trim(),
      date: setup.date,
      total_rounds: Number(rules?.rounds) || 1,
      config: {
        ...setup.teamBattle,
        ...rules,
        phases_enabled: true,
        song_roster: setup.isPhoenix2Only ? "phoenix2" : "all",
        include_steam_link: setup.hasSteamLink,
      },
    },
    phases: phases.map(({ _key, ...phase }, index) => ({
      key: _key,
      id: stored.phases[_key],
      phase: { phase_order: index + 1, ...phase },
    })),
    removed: removed.flatMap((key) => {
      const id = stored.phases[key];
      return id === undefined ? [] : { key, id };
    }),
  };
}
