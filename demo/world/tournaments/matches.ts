import type { MatchResult } from "@/api/groups/tournaments";
import type { DealtChart, PlayedChart } from "@/api/records/tournaments";
import { dealCharts } from "../charts/dealt.ts";
import { pace } from "../pace.ts";
import type { Random } from "../random.ts";
import type { World } from "../world.ts";
import { type StoredMatch, type StoredTournament, settingsOf, type Way } from "./records.ts";

/** Where charts and chance come from: the world, or a seed for what is made up. */
export type Dealer = Pick<World, "songs" | "random">;

/** A match that its players have yet to finish. */
export const isOpen = ({ status }: StoredMatch) => status !== "COMPLETED" && status !== "BYE";

/** What all matches begin with. */
export const unplayed = () => ({
  status: "WAITING" as const,
  is_bye: false,
  player1_id: null,
  player2_id: null,
  winner_id: null,
  drawn_songs: [],
  vetoed_songs: [],
  played_songs: [],
  scores: null,
  awaited: 2,
});

/** Seats a player, or nobody if none will come, and opens or skips the match once both sides are decided. */
export function seat(way: Way | undefined, player: number | null) {
  if (!way) return;
  const { match, side } = way;
  match[side] = player;
  match.awaited--;
  if (match.awaited > 0) return;
  if (match.player1_id && match.player2_id) {
    match.status = "PENDING";
    return;
  }
  match.status = "BYE";
  match.is_bye = true;
  match.winner_id = match.player1_id ?? match.player2_id;
  seat(match.winnerTo, match.winner_id);
  seat(match.loserTo, null);
}

const deckOf = (tournament: StoredTournament, match: StoredMatch) => {
  const { song_roster, include_steam_link } = settingsOf(tournament);
  return {
    lowest: match.difficulty_min,
    highest: match.difficulty_max,
    isPhoenix2Only: song_roster === "phoenix2",
    hasSteamLink: include_steam_link !== false,
    without: [
      ...match.drawn_songs.map(({ id }) => id),
      ...match.played_songs.flatMap(({ song_id }) => song_id ?? []),
    ],
  };
};

const strikesLeft = ({ match_type, drawn_songs, best_of, vetoed_songs }: StoredMatch) => {
  const total = match_type === "gauntlet" ? Math.max(0, drawn_songs.length - best_of) : 2;
  return total - vetoed_songs.length;
};

/** The players take a moment to agree on an order once the last card is struck. */
function settleSoon(match: StoredMatch) {
  if (strikesLeft(match) <= 0) match.settlesAt = Date.now() + 2_000 * pace.factor;
}

export function deal({ songs, random }: Dealer, tournament: StoredTournament, match: StoredMatch) {
  const count = match.match_type === "gauntlet" && match.best_of === 1 ? 1 : 5;
  match.drawn_songs = dealCharts({ songs, random }, count, deckOf(tournament, match));
  match.status = "VETOING";
  settleSoon(match);
}

/** Whose turn it is to strike a card: the higher seed begins, and the other one makes all further strikes. */
export function strikerOf({ entries }: StoredTournament, match: StoredMatch) {
  if (match.status !== "VETOING" || strikesLeft(match) <= 0) return undefined;
  const seedOf = (id: number | null) => entries.find((entry) => entry.id === id)?.seed || 999;
  const [first] = match.vetoed_songs;
  const isSecond = first
    ? first.player_id === match.player1_id
    : seedOf(match.player2_id) < seedOf(match.player1_id);
  return isSecond ? match.player2_id : match.player1_id;
}

export const handOf = ({ drawn_songs, vetoed_songs }: StoredMatch) =>
  drawn_songs.filter(({ id }) => !vetoed_songs.some(({ song_id }) => song_id === id));

export function strike(match: StoredMatch, song_id: number, player_id: number) {
  match.vetoed_songs.push({ song_id, player_id });
  settleSoon(match);
}

const asPlayed = (song: DealtChart) => ({ song_id: song.id, song });

const skillOf = ({ entries }: StoredTournament, id: number | null) =>
  entries.find((entry) => entry.id === id)?.account.skill_level ?? 10;

/** Does what is due by now: the charts get their play order, a timed session ends. */
export function settle(tournament: StoredTournament, match: StoredMatch, random: Random) {
  if (!match.settlesAt || match.settlesAt > Date.now()) return;
  match.settlesAt = undefined;
  if (match.status === "VETOING") {
    match.status = "READY";
    match.played_songs = random.sample(handOf(match), 5).map(asPlayed);
  } else if (match.match_type === "hour_of_power") {
    match.status = "BYE";
    match.is_bye = true;
    const points = 5_000 + 250 * skillOf(tournament, match.player1_id) + random.int(0, 900);
    match.scores = { p1_total: points };
  }
}

/** Adds one more chart. False if there is none left. */
export function addTiebreak(dealer: Dealer, tournament: StoredTournament, match: StoredMatch) {
  const [song] = dealCharts(dealer, 1, deckOf(tournament, match));
  if (!song) return false;
  match.played_songs.push({ ...asPlayed(song), is_tiebreak: true });
  return true;
}

type Played = Pick<PlayedChart, "is_tiebreak"> & { p1_score: number; p2_score: number };

const tally = (played: readonly Played[]) => ({
  player1_wins: played.filter(({ p1_score, p2_score }) => p1_score > p2_score).length,
  player2_wins: played.filter(({ p1_score, p2_score }) => p2_score > p1_score).length,
  p1_total: played.reduce((sum, { p1_score }) => sum + p1_score, 0),
  p2_total: played.reduce((sum, { p2_score }) => sum + p2_score, 0),
  tiebreak_count: played.filter(({ is_tiebreak }) => is_tiebreak).length,
});

/** Who has won with these scores. A series may end short of its wins once all charts are played. */
function winnerBy(match: StoredMatch, played: readonly Played[]) {
  const { player1_wins: one, player2_wins: other } = tally(played);
  const isDecided = Math.max(one, other) >= Math.ceil(match.best_of / 2);
  if (one === other || (!isDecided && played.length < match.played_songs.length)) return null;
  return one > other ? match.player1_id : match.player2_id;
}

/** Why a result can't be right, judging by its own scores. */
export function faultIn(match: StoredMatch, { winner_id, played_songs, scores }: MatchResult) {
  const dealt = match.played_songs.map(({ song_id }) => song_id);
  if (played_songs.some(({ song_id }) => !dealt.includes(song_id))) {
    return "One of these charts wasn’t dealt for this match";
  }
  const winner = winnerBy(match, played_songs);
  if (!winner) return "Nobody has won yet";
  const { player1_wins, player2_wins } = tally(played_songs);
  const isTold =
    String(winner_id) === String(winner) &&
    player1_wins === scores.player1_wins &&
    player2_wins === scores.player2_wins;
  return isTold ? undefined : "The scores tell another result";
}

/** Records the result and lets the players go on to their next matches. */
export function finish(
  match: StoredMatch,
  { winner_id, played_songs, scores }: Pick<StoredMatch, "winner_id" | "played_songs" | "scores">,
) {
  Object.assign(match, { status: "COMPLETED", winner_id, played_songs, scores });
  if (!winner_id) return;
  seat(match.winnerTo, winner_id);
  seat(match.loserTo, winner_id === match.player1_id ? match.player2_id : match.player1_id);
}

/** Plays the charts that were dealt, and records the result. */
function play(tournament: StoredTournament, match: StoredMatch, random: Random) {
  // Always even, so that adding one leaves no chart drawn.
  const scoreOf = (id: number | null) =>
    880_000 + 2_500 * skillOf(tournament, id) + 2 * random.int(0, 25_000);
  const played: (PlayedChart & Played)[] = [];
  for (const chart of match.played_songs) {
    if (winnerBy(match, played)) break;
    const p1_score = scoreOf(match.player1_id);
    const p2_score = scoreOf(match.player2_id) + 1;
    const { title, mode, level } = chart.song ?? {};
    const song_winner_id = p1_score > p2_score ? match.player1_id : match.player2_id;
    played.push({ ...chart, title, mode, level, p1_score, p2_score, song_winner_id });
  }
  finish(match, {
    winner_id: winnerBy(match, played),
    played_songs: played,
    scores: tally(played),
  });
}

/** Does what an administrator would do next: deals, strikes a card, or enters the scores. */
export function playOn(dealer: Dealer, tournament: StoredTournament, match: StoredMatch) {
  const { random } = dealer;
  const striker = strikerOf(tournament, match);
  if (match.status === "PENDING") deal(dealer, tournament, match);
  else if (striker) strike(match, Number(random.pick(handOf(match)).id), striker);
  else if (match.status === "READY") play(tournament, match, random);
}

/** Plays a match from wherever it is to its end, without waiting. */
export function playOut(dealer: Dealer, tournament: StoredTournament, match: StoredMatch) {
  while (isOpen(match) && match.status !== "WAITING") {
    playOn(dealer, tournament, match);
    if (match.settlesAt) match.settlesAt = 1;
    settle(tournament, match, dealer.random);
  }
}
