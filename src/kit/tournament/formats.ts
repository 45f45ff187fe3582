/*
 * Holds the words, icons and starting settings of the tournament formats as tables looked up by
 * format key, and works out which key stands for a whole tournament. The text tables also know
 * "team_battle", which is no phase format but is read from a tournament's config. That config goes
 * through parseConfig, so it may be a record or JSON text, and text that can't be parsed counts as
 * none.
 */
import type { PhaseConfig, Tournament, TournamentPhase } from "@/api/records/tournaments";
import { parseConfig } from "./parseConfig";

/** The formats of a phase, as they are offered. */
export const PHASE_FORMATS = [
  "round_robin",
  "pools",
  "single_elim",
  "double_elim",
  "gauntlet",
  "hour_of_power",
  "b15",
] as const;

export type PhaseFormat = (typeof PHASE_FORMATS)[number];

/**
 * Keyed by any string rather than by PhaseFormat, which has no "team_battle". For a format without
 * an entry, phaseLabel falls back to the key itself.
 */
type ByFormat = Readonly<Record<string, string>>;

export const FORMAT_LABELS: ByFormat = {
  round_robin: "Round Robin",
  pools: "Pools",
  single_elim: "Single Elimination",
  double_elim: "Double Elimination",
  gauntlet: "Gauntlet",
  hour_of_power: "Vive de Devuv",
  b15: "Best 15",
  team_battle: "Team Battle",
};

export const FORMAT_DESCRIPTIONS: ByFormat = {
  round_robin: "Every player plays every other player to determine rankings.",
  pools: "Players divided into groups, round robin within each.",
  single_elim: "Single elimination bracket knockout.",
  double_elim: "Double elimination with losers bracket.",
  gauntlet: "Lowest ranked plays next lowest — winner stays on and climbs.",
  hour_of_power: "60 min timed session, cumulative rating points.",
  b15: "Best 15 scores in a time window, like Pumbility but compressed.",
  team_battle: "Two teams secretly field one unused player after every chart draw.",
};

export const FORMAT_ICONS: ByFormat = {
  round_robin: "🔄",
  pools: "🏊",
  single_elim: "🏆",
  double_elim: "🥊",
  gauntlet: "⚔️",
  hour_of_power: "⏱️",
  b15: "🎯",
  team_battle: "VS",
};

/** What a phase is called wherever it is named. */
export const phaseLabel = ({ name, format }: Pick<TournamentPhase, "name" | "format">) =>
  name || FORMAT_LABELS[format ?? ""] || format || "";

/** The format that stands for the whole tournament. */
export function primaryFormatKey(tournament: Tournament) {
  // A stored format wins over the config: "pools" stays "pools" even where the config's engine is
  // "team_battle".
  if (tournament.primary_format) return String(tournament.primary_format);
  if (isTeamBattle(tournament)) return "team_battle";
  // Comes after the team battle, whose config may have gauntlet_enabled as well and would be taken
  // for a gauntlet here.
  return parseConfig(tournament.config)?.gauntlet_enabled ? "gauntlet" : "round_robin";
}

/** Whether two teams play it, in place of a roster of players. */
export function isTeamBattle(tournament: { config?: Tournament["config"] } | null | undefined) {
  const config = parseConfig(tournament?.config);
  // Either field is enough. Without a tournament or a readable config both are undefined, and the
  // answer is false.
  return [config?.primary_format, config?.engine].includes("team_battle");
}

const dealt = { cards_per_draw: 5, vetoes_per_player: 1, best_of: 3 };

/**
 * The type demands settings for each entry of PHASE_FORMATS, so a format added there doesn't
 * compile until it has some here. The objects are shared by all who read them: copy one before
 * changing it.
 */
export const PHASE_DEFAULT_CONFIGS: Readonly<Record<PhaseFormat, PhaseConfig>> = {
  round_robin: { difficulty_min: 18, difficulty_max: 21, ...dealt },
  pools: { difficulty_min: 18, difficulty_max: 21, ...dealt, pool_count: 4, rounds_per_pool: 1 },
  single_elim: {
    difficulty_min: 20,
    difficulty_max: 23,
    ...dealt,
    round_levels: [
      { round: 1, min: 20, max: 21 },
      { round: 2, min: 22, max: 23 },
      { round: 3, min: 23, max: 24 },
    ],
    third_place_match: true,
  },
  double_elim: { difficulty_min: 20, difficulty_max: 23, ...dealt, grand_final_reset: true },
  gauntlet: { best_of: 3, start_level: 19, final_level: 24, final_level_max: 25 },
  hour_of_power: { difficulty_min: 18, difficulty_max: 23, duration_minutes: 60 },
  b15: { difficulty_min: 18, difficulty_max: 23, duration_minutes: 60 },
};
