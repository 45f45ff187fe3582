/*
 * Works out from a battle record what the screens say about it, without changing it or asking the
 * service. `standingOf` counts the charts once, and `seriesLine`, `gamesOf` and `resultLine` take
 * that standing, so they agree on the numbers. The final title relies on the winner in the record
 * instead. An open battle, which has no `best_of`, shows one game more than have been won, but at
 * least three.
 */
import type { Duel, DuelSongEntry } from "@/api/records/battles";
import type { CardChart } from "@/kit/cards/chartCards";
import { displayUsername } from "@/kit/people/systemAccount";
import { plural } from "@/lib/labels";
import { readNumber } from "@/lib/numbers";
import { playModeOf } from "./playModes";

export type Side = "player1" | "player2";

/**
 * The numbered name also stands in for a name that comes out empty, not just for a missing one.
 */
export const nameOf = (battle: Duel, side: Side) =>
  displayUsername(battle[`${side}_name`]) || (side === "player1" ? "Player 1" : "Player 2");

const isSide = (winner: unknown): winner is Side => winner === "player1" || winner === "player2";

/**
 * Whatever isn't a side reads as "Draw", null included, so a chart that still waits has to be told
 * apart beforehand.
 */
export const winnerName = (battle: Duel, winner: string | null | undefined) =>
  isSide(winner) ? nameOf(battle, winner) : "Draw";

/** How a battle stands, counted from its charts. */
export function standingOf(battle: Duel) {
  // A battle without a list counts as one without charts, for which `isFirst` holds and nothing
  // waits.
  const entries = battle.songs ?? [];
  // A drawn chart has the winner "draw", so it counts as scored. Only an empty or missing winner
  // leaves a chart waiting.
  const scored = entries.filter(({ winner }) => winner);
  const wonBy = (side: string) => scored.filter(({ winner }) => winner === side).length;
  return {
    scored,
    waiting: entries.findLast(({ winner }) => !winner),
    isFirst: entries.length <= 1,
    p1Wins: wonBy("player1"),
    p2Wins: wonBy("player2"),
    draws: wonBy("draw"),
    isOver: battle.status?.toUpperCase() === "COMPLETED",
  };
}

export type Standing = ReturnType<typeof standingOf>;

/** Nobody else runs the battle: neither the players nor an administrator. */
export function isHost(battle: Duel, userId: string | undefined) {
  // Player 1 stands in only if the creator is null or undefined.
  const host = battle.creator_user_id ?? battle.player1_user_id;
  // Ids may be numbers, hence the comparison as text. Without the first check an empty `userId`
  // would equal the empty text of a battle that has no host.
  return !!userId && String(host ?? "") === userId;
}

/**
 * Has a key for each result of `playModeOf`, so the lookup in `seriesLine` finds a word even for
 * an unknown mode.
 */
const modeWords = { both: "SINGLE + DOUBLE", singles: "SINGLES", doubles: "DOUBLES" };

/** "BEST OF 3 · DOUBLES · 1 DRAW" */
export function seriesLine(battle: Duel, { draws }: Standing) {
  const bestOf = readNumber(battle.best_of);
  return [
    bestOf ? `BEST OF ${bestOf}` : "OPEN BATTLE",
    modeWords[playModeOf(battle.mode)],
    draws > 0 && plural(draws, "DRAW", "DRAWS"),
  ]
    .filter(Boolean)
    .join(" · ");
}

/** How many games the plate shows. An open battle always has one to come. */
export const gamesOf = (battle: Duel, { p1Wins, p2Wins }: Standing) =>
  readNumber(battle.best_of) || Math.max(3, p1Wins + p2Wins + 1);

export function resultTitle(battle: Duel) {
  const { winner } = battle;
  if (isSide(winner)) return `${nameOf(battle, winner)} wins`;
  return winner === "draw" ? "Battle drawn" : "Battle over";
}

/** "3 charts played · 1 tied" */
export const resultLine = ({ scored, draws }: Standing) =>
  `${plural(scored.length, "chart")} played${draws ? ` · ${draws} tied` : ""}`;

/**
 * The card takes the id of the song, not that of the entry in the battle. An empty title is
 * replaced as well as a missing one.
 */
export const chartFromEntry = (entry: DuelSongEntry): CardChart => ({
  id: readNumber(entry.song_id),
  title: entry.song_title || "Unknown chart",
  artist: entry.song_artist ?? "",
  jacket_url: entry.song_jacket_url ?? "",
  mode: entry.song_mode ?? "",
  level: readNumber(entry.song_level),
  plays_like: entry.plays_like ?? null,
  bpm: entry.song_bpm ?? "",
});
