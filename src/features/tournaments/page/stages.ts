/*
 * Works out from a tournament and its stages which tabs the page has, which one it opens on, and
 * how its progress is put into words. Everything is computed from the arguments, without state.
 * Tabs and stages are tied together by the key that tabOf makes, which phaseOfTab uses to find the
 * way back.
 */
import type { Tournament, TournamentPhase } from "@/api/records/tournaments";
import { phaseLabel } from "@/kit/tournament/formats";
import { parseConfig } from "@/kit/tournament/parseConfig";
import { plural } from "@/lib/labels";

type Phases = readonly TournamentPhase[];

export type TournamentTab = {
  key: string;
  label: string;
  /** The format whose glyph stands before the label, or "trophy". */
  format?: string | null;
  badge?: string;
};

/**
 * The prefix keeps the keys of stages apart from the fixed ones: "players", "final" and
 * "discussion".
 */
const tabOf = ({ id }: TournamentPhase) => `phase-${id}`;
const isLive = ({ status }: TournamentPhase) => status === "ACTIVE";
const isOver = ({ status }: TournamentPhase) => status === "COMPLETED";

export const countOver = (phases: Phases) => phases.filter(isOver).length;
/**
 * The check of the length is needed because every is true for an empty list, and a tournament
 * without stages would count as over.
 */
export const areOver = (phases: Phases) => phases.length > 0 && phases.every(isOver);

export const phaseOfTab = (phases: Phases, tab: string | undefined) =>
  phases.find((phase) => tabOf(phase) === tab);

/**
 * Stages come first, in the order given. A count of 0 gives no badge, and Final is there only once
 * all stages are over, the same condition under which firstTab chooses it.
 */
export const tabsFor = (phases: Phases, playerCount = 0): TournamentTab[] => [
  ...phases.map((phase) => ({
    key: tabOf(phase),
    label: phaseLabel(phase),
    format: phase.format,
  })),
  { key: "players", label: "Players", badge: playerCount ? String(playerCount) : undefined },
  ...(areOver(phases) ? [{ key: "final", label: "Final", format: "trophy" }] : []),
  { key: "discussion", label: "Discussion" },
];

/** The tab to begin with: whatever goes on now, else the result, else what comes first. */
export function firstTab(phases: Phases) {
  if (areOver(phases)) return "final";
  // With no stage active, the first one is taken, even if it is completed and others are still to
  // come.
  const phase = phases.find(isLive) ?? phases[0];
  return phase ? tabOf(phase) : "players";
}

/** How far the tournament is, in a few short lines. */
export function progressLines(tournament: Tournament, phases: Phases, playerCount: number) {
  const players = plural(playerCount, "player");
  const { current_round: round, total_rounds: rounds } = tournament;
  if (phases.length === 0) {
    // Without stages the round is told instead, if there is one. Round 2 with no total gives
    // "Round 2/?"; a missing round becomes NaN, which is not above 0, so only the players are
    // left.
    return Number(round) > 0 ? [players, `Round ${round}/${rounds || "?"}`] : [players];
  }
  const live = phases.find(isLive);
  return [
    players,
    `${countOver(phases)}/${phases.length} stages complete`,
    ...(live ? [`${phaseLabel(live)} live`] : []),
  ];
}

/** The same for a battle of two teams, whose line-ups may be kept secret until it starts. */
export function teamBattleProgress(tournament: Tournament, playerCount: number, isAdmin: boolean) {
  const config = parseConfig(tournament.config);
  // Places for both teams together. A size that is missing, 0 or not a number counts as 4, which
  // gives 8.
  const places = 2 * (Number(config?.team_size) || 4);
  const isSetup = tournament.phase === "SETUP";
  // Sealed takes all three: the setup phase, the setting being exactly true, and a viewer who is
  // no administrator. The line then gives the number of places and not how many have joined.
  const isSealed = isSetup && config?.hide_rosters_until_start === true && !isAdmin;
  const setupLabel = isSealed ? "Line-ups sealed" : "Team setup";
  const runningLabel = tournament.phase === "COMPLETED" ? "Battle complete" : "Live battle";
  return {
    statusLabel: isSetup ? setupLabel : runningLabel,
    stats: [
      isSealed ? `${places} players · line-ups sealed` : `${playerCount}/${places} players`,
      `${Number(config?.set_count) || 5} sets · sealed picks + co-op closers`,
      "Single · Double · 2P Co-op",
    ],
  };
}
