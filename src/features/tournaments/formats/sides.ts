import type { TournamentMatch } from "@/api/records/tournaments";
import {
  isCompleted,
  isSharedWin,
  matchScores,
  matchStatusLabel,
  type PlayerMap,
  seedOf,
  winnerSide,
} from "@/kit/tournament/matchFacts";

export type Side = {
  name: string;
  seed?: number;
  /** Once the match is over. */
  score?: number | string;
  won: boolean;
  lost: boolean;
};

/** Both sides of a match as they are listed. `unknown` stands for a player who isn't known yet. */
export function sidesOf(match: TournamentMatch, players: PlayerMap, unknown = "TBD") {
  const winner = winnerSide(match);
  const scores = isCompleted(match) ? matchScores(match) : undefined;
  const sideOf = (side: "p1" | "p2"): Side => {
    const player = players.get(side === "p1" ? match.player1_id : match.player2_id);
    return {
      name: player?.name || unknown,
      seed: seedOf(player),
      score: scores?.[side],
      won: winner === side,
      lost: !!winner && winner !== side,
    };
  };
  return { p1: sideOf("p1"), p2: sideOf("p2") };
}

/** "Mina (seed 1) versus Theo (seed 4), Final, Mina won, 2 to 1" */
export function spokenMatch(match: TournamentMatch, players: PlayerMap) {
  const { p1, p2 } = sidesOf(match, players);
  const nameOf = ({ name, seed }: Side) => (seed ? `${name} (seed ${seed})` : name);
  const winner = p1.won ? p1 : p2.won ? p2 : undefined;
  const isScored = p1.score !== undefined && p1.score !== "-";
  return [
    `${nameOf(p1)} versus ${nameOf(p2)}`,
    matchStatusLabel(match),
    winner && `${winner.name} won`,
    isSharedWin(match) && "draw",
    isScored && `${p1.score} to ${p2.score}`,
  ]
    .filter(Boolean)
    .join(", ");
}
