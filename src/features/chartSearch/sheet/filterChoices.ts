/*
 * Holds the lists of choices for the filter's sections and the functions that answer taps on them.
 * The "has" functions tell whether a choice is active, and the toggles return a partial change for
 * the caller to patch in. The filter passed in is not altered.
 */
import type { ChartSearchFilter, LevelMove } from "@/api/records/chartSearch";
import type { Options } from "../queries";

type Change = Partial<ChartSearchFilter>;

/** Minimum beats a minute. */
export const TEMPO_OPTIONS = { "150+": 150, "180+": 180, "200+ (foot speed)": 200, "220+": 220 };
/** Minimum seconds. */
export const LENGTH_OPTIONS = { "2:10+ (stamina)": 130, "3:00+": 180, "4:00+": 240 };
export const SKILL_FAMILIES = { "Foot speed": "foot_speed", Tech: "tech", Stamina: "stamina" };
export const GRADES = ["A", "AA", "AAA", "S", "SS", "SSS"];
export const ERAS = { "Phoenix 2": "phoenix2", "Phoenix 1": "phoenix1", Both: "both" } as const;

/** Adds the value at the end, or takes it out. */
export const toggled = <T>(list: readonly T[] | null | undefined, value: T): T[] => {
  // Null and undefined count as an empty list. With [18, 19], toggling 18 gives [19]; toggling it
  // again gives [19, 18].
  const before = Array.isArray(list) ? (list as readonly T[]) : [];
  return before.includes(value) ? before.filter((each) => each !== value) : [...before, value];
};

/** The levels of the chosen mode, or those of all. */
export function offeredLevels({ levelsByMode }: Options, mode: string | null | undefined) {
  if (mode) return levelsByMode.get(mode) ?? [];
  // Modes can share levels, so the Set drops repeats. The comparison is numeric because a plain
  // sort would put 10 before 9.
  return [...new Set([...levelsByMode.values()].flat())].sort((a, b) => a - b);
}

/** The levels of one mode say nothing about those of another. */
export const toggleMode = (filter: ChartSearchFilter, mode: string): Change => ({
  mode: filter.mode === mode ? null : mode,
  levels: [],
});

export const hasFamily = ({ skills }: ChartSearchFilter, family: readonly string[]) =>
  family.every((slug) => skills?.includes(slug));

/**
 * A family chosen in part is completed first, not cleared: with "a" chosen from "a" and "b", one
 * tap gives both and the next removes both.
 */
export const toggleFamily = (filter: ChartSearchFilter, family: readonly string[]): Change => {
  const chosen = filter.skills ?? [];
  return {
    skills: hasFamily(filter, family)
      ? chosen.filter((slug) => !family.includes(slug))
      : [...new Set([...chosen, ...family])],
  };
};

/**
 * A second tap on the same state gives "any". The names are emptied either way.
 */
export const toggleTierState = ({ tier }: ChartSearchFilter, state: "none" | "named"): Change => ({
  tier: { state: tier?.state === state ? "any" : state, names: [] },
});

const modeLetters: Readonly<Record<string, string>> = { Single: "S", Double: "D" };

/**
 * A Single move from 17 to 18 reads "S17→18"; a mode missing from the table gets "C".
 */
export const moveLabel = ({ mode, from_level, to_level }: LevelMove) =>
  `${modeLetters[mode] ?? "C"}${from_level}→${to_level}`;

const mostMoves = 24;

/**
 * The mode is applied before the cut, so moves of other modes don't use up the places.
 */
export const offeredMoves = ({ moves }: Options, mode: string | null | undefined) =>
  moves.filter((move) => !mode || move.mode === mode).slice(0, mostMoves);

export const hasMove = ({ mode, rebalance }: ChartSearchFilter, move: LevelMove) =>
  mode === move.mode &&
  rebalance?.from_level === move.from_level &&
  rebalance.to_level === move.to_level;

/**
 * Choosing a move also sets its mode and empties the levels; taking it back clears only the two
 * levels of the move. The direction is kept in both cases.
 */
export const toggleMove = (filter: ChartSearchFilter, move: LevelMove): Change => {
  const { mode, from_level, to_level } = move;
  return hasMove(filter, move)
    ? { rebalance: { ...filter.rebalance, from_level: null, to_level: null } }
    : { mode, levels: [], rebalance: { ...filter.rebalance, from_level, to_level } };
};
