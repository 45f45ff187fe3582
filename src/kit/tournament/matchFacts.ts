import { type Id, isSameId } from "@/api/address";
import type {
  Tournament,
  TournamentMatch,
  TournamentPhase,
  TournamentPlayer,
} from "@/api/records/tournaments";
import { readWhole } from "@/lib/numbers";

const statusOf = ({ status }: TournamentMatch) => String(status ?? "").toUpperCase();

export const isCompleted = (match: TournamentMatch) => statusOf(match) === "COMPLETED";
export const isBye = (match: TournamentMatch) => !!match.is_bye || statusOf(match) === "BYE";
export const isLive = (match: TournamentMatch) =>
  !isBye(match) && ["READY", "DRAWING", "VETOING"].includes(statusOf(match));
export const isGauntlet = ({ match_type }: TournamentMatch) => match_type === "gauntlet";
export const isSharedWin = ({ scores }: TournamentMatch) => !!scores?.shared_win;

const statusLabels: Readonly<Record<string, string>> = {
  PENDING: "Ready to draw",
  DRAWING: "Vetoing",
  VETOING: "Vetoing",
  READY: "In play",
  COMPLETED: "Final",
  WAITING: "Waiting",
};

export const matchStatusLabel = (match: TournamentMatch) =>
  isBye(match) ? "Bye" : (statusLabels[statusOf(match)] ?? statusOf(match));

/** The charts won by each side or, where nobody counted those, their total scores. */
export const matchScores = ({ scores }: TournamentMatch) => ({
  p1: scores?.player1_wins ?? scores?.p1_total ?? "-",
  p2: scores?.player2_wins ?? scores?.p2_total ?? "-",
});

/** The side that won. None if the win was shared or the match goes on. */
export function winnerSide(match: TournamentMatch) {
  if (!isCompleted(match)) return undefined;
  if (isSameId(match.winner_id, match.player1_id)) return "p1";
  return isSameId(match.winner_id, match.player2_id) ? "p2" : undefined;
}

export const matchesOf = (
  phase: Pick<TournamentPhase, "id">,
  matches: readonly TournamentMatch[],
) => matches.filter(({ phase_id }) => isSameId(phase_id, phase.id));

/** The matches of the gauntlet, the lowest rung first. */
export const rungsOf = (matches: readonly TournamentMatch[]) =>
  matches
    .filter(isGauntlet)
    .toSorted((a, b) => readWhole(a.gauntlet_order) - readWhole(b.gauntlet_order));

/** Undefined for a player without a seed. */
export const seedOf = (player: Pick<TournamentPlayer, "seed_rank"> | null | undefined) =>
  readWhole(player?.seed_rank) || undefined;

/** Finds players on the roster by the ids in matches. */
export function buildPlayerMap(players: readonly TournamentPlayer[]) {
  const byId = new Map(players.map((player) => [String(player.id), player]));
  return { get: (id: Id | null | undefined) => byId.get(String(id ?? "")) };
}

export type PlayerMap = ReturnType<typeof buildPlayerMap>;

/** Whether matches may be played now, so that the tournament is worth polling. */
export const isUnderWay = ({ phase }: Tournament) =>
  !!phase && phase !== "SETUP" && phase !== "COMPLETED";
