/*
 * Supplies the phase editor with its formats, with the numbers each format asks for, and with
 * readers for typed text. `settingsOf` puts its list together from shared groups, so a setting
 * common to several formats has one key and label. The round helpers return new lists and leave
 * the given ones unchanged.
 */
import type { RoundLevels } from "@/api/records/tournaments";
import { highestLevel } from "@/kit/contests/levels";
import { FORMAT_ICONS, FORMAT_LABELS, PHASE_FORMATS } from "@/kit/tournament/formats";
import { recordsIn } from "@/lib/records";
import type { PhaseDraft } from "./phaseDraft";

export const formats = PHASE_FORMATS.map((value) => ({
  value,
  label: `${FORMAT_ICONS[value]} ${FORMAT_LABELS[value]}`,
  accessibilityLabel: FORMAT_LABELS[value],
}));

const levels = [
  { key: "difficulty_min", label: "Difficulty min" },
  { key: "difficulty_max", label: "Difficulty max" },
] as const;
const bestOf = { key: "best_of", label: "Best of" } as const;
const dealt = [
  { key: "cards_per_draw", label: "Cards drawn" },
  { key: "vetoes_per_player", label: "Vetoes per player" },
  bestOf,
] as const;
const timed = [...levels, { key: "duration_minutes", label: "Duration (min)" }] as const;

/** The numbers to be set for a phase. */
export function settingsOf({ format, config }: Pick<PhaseDraft, "format" | "config">) {
  switch (format) {
    case "pools":
      return [
        { key: "rounds", label: "Rounds" } as const,
        { key: "pool_count", label: "Pool count" } as const,
        ...levels,
        ...dealt,
      ];
    case "single_elim":
      // Levels set per round take the place of the phase's overall range, so the two difficulty
      // fields appear only while there are no rounds.
      return recordsIn(config.round_levels).length ? dealt : [...levels, ...dealt];
    case "gauntlet":
      return [
        { key: "start_level", label: "Gauntlet start lvl" } as const,
        { key: "final_level", label: "Gauntlet final lvl" } as const,
        { key: "final_level_max", label: "Gauntlet final lvl max" } as const,
        bestOf,
      ];
    case "hour_of_power":
    case "b15":
      return timed;
    default:
      return [...levels, ...dealt];
  }
}

/** None for a text without a level. */
export function readLevel(text: string) {
  // Everything but digits is dropped before reading: “S18” gives 18, and “-5” gives 5. Zero and
  // blank texts give undefined, and values above `highestLevel` are brought down to it.
  const level = Number(text.replace(/\D/g, ""));
  return level > 0 ? Math.min(level, highestLevel) : undefined;
}

/** A blank text is 0. */
export function readSetting(text: string) {
  // `Number` reads a blank text as 0 and “abc” as NaN, which becomes undefined. Signs and
  // fractions pass, as no range is checked here.
  const value = Number(text);
  return Number.isFinite(value) ? value : undefined;
}

/**
 * Rounds are numbered from 1 by position, whatever number they had, so no gap remains after one is
 * taken out.
 */
export const numbered = (bands: readonly RoundLevels[]): RoundLevels[] =>
  bands.map((band, index) => ({ ...band, round: index + 1 }));

/** Adds a round, one level above the last. */
export function withRound(bands: readonly RoundLevels[]) {
  // After a round ending at 22 comes 22 to 23; with no round yet, it is 20 to 21. At
  // `highestLevel` the new round has the same minimum and maximum. The 0 is replaced by
  // `numbered`.
  const min = bands.at(-1)?.max ?? 20;
  return numbered([...bands, { round: 0, min, max: Math.min(min + 1, highestLevel) }]);
}
