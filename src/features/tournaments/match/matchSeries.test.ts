/*
 * Checks the rules of a match as plain functions, without a screen: who wins a series, when a
 * tiebreaker is due, what a result holds and who strikes next. Small builders make the matches and
 * read scores from short strings, so that a case fits on a line. Results are also read back as
 * completed matches, since typed and recorded scores must lead to the same table.
 */
import type { TournamentMatchDetail } from "@/api/records/tournaments";
import {
  computeSeries,
  playableSongs,
  playerToStrike,
  recordedScores,
  resultOf,
  strikesLeft,
  strikeTotal,
  type TypedScores,
} from "./matchSeries";

const chart = (id: number) => ({ id, title: `Song ${id}`, mode: "Single", level: 18 });

/** Chart 4 and those after it are tiebreakers. */
const matchOf = (charts: number, facts: Partial<TournamentMatchDetail> = {}) => ({
  id: 1,
  status: "READY",
  player1_id: 11,
  player2_id: 12,
  played_songs: Array.from({ length: charts }, (_, index) => ({
    song_id: index + 1,
    song: chart(index + 1),
    ...(index > 2 && { is_tiebreak: true }),
  })),
  ...facts,
});

/** "9-8 7-7 -5": both scores of each chart. */
const typed = (scores: string): TypedScores =>
  Object.fromEntries(
    scores.split(" ").map((pair, index) => {
      // A lone "-" leaves both scores blank, and "0-" just the second.
      const [p1, p2] = pair.split("-");
      // Keyed by position from 1, which matches the song ids that matchOf gives out.
      return [index + 1, { p1, p2 }];
    }),
  );

const bestOf1 = { match_rules: { best_of: "1" } };

// The outcome names the wins, then either the winner with the number of charts in the result, or
// "tiebreak", or nothing while the series goes on. In the corrected case the first three charts
// give 2–1, so the fourth, a tiebreaker, is left out and 3 charts remain.
test.each([
  ["two wins decide, and the third chart isn't played", 3, "9-8 9-8 1-9", "2–0 p1, 2 charts"],
  ["one win each goes on", 3, "9-8 8-9 -", "1–1"],
  ["a chart with one score isn't scored", 3, "9-8 8-9 0-", "1–1"],
  ["nor is one with a slip of the finger", 3, "9-8 9856321-987654 -", "1–0"],
  ["one win each and a draw ask for a tiebreaker", 3, "9-8 8-9 0-0", "1–1 tiebreak"],
  ["three draws do, too", 3, "5-5 5-5 5-5", "0–0 tiebreak"],
  ["a tiebreaker decides", 4, "5-5 5-5 5-5 8-9", "0–1 p2, 4 charts"],
  ["a drawn tiebreaker asks for another", 4, "5-5 5-5 5-5 9-9", "0–0 tiebreak"],
  ["one win is enough if all else is drawn", 3, "5-5 9-8 5-5", "1–0 p1, 3 charts"],
  ["a corrected score outweighs the tiebreaker", 4, "9-8 8-9 9-8 8-9", "2–1 p1, 3 charts"],
  ["a correction may level a series again", 4, "9-8 5-5 5-5 8-9", "1–1 tiebreak"],
])("%s", (_, charts, scores, outcome) => {
  const match = matchOf(charts);
  const series = computeSeries(match, typed(scores));
  const { played_songs, winner_id } = resultOf(match, series);
  // Stays undefined without a winner, so that the text below falls back to the tiebreaker or to
  // nothing.
  const won = series.winner && ` ${series.winner}, ${played_songs.length} charts`;
  const next = series.needsTiebreak ? " tiebreak" : "";
  expect(`${series.p1Wins}–${series.p2Wins}${won ?? next}`).toBe(outcome);
  expect(winner_id).toBe(series.winner ? { p1: 11, p2: 12 }[series.winner] : null);
});

test("a best of 1 goes to the first chart with a winner, if there is one", () => {
  const match = matchOf(3, bestOf1);
  // The draw is passed over and 8-9 decides. The 9-1 after it would be a win for the other side,
  // but no longer counts.
  expect(computeSeries(match, typed("5-5 8-9 9-1"))).toMatchObject({ winner: "p2", p2Wins: 1 });
  const drawn = computeSeries(match, typed("5-5 5-5 5-5"));
  expect(drawn).toMatchObject({ winner: undefined, needsTiebreak: true });
});

test("a tiebreaker that deals a chart again has scores of its own", () => {
  const { played_songs } = matchOf(4);
  const repeated = { song_id: 3, song: chart(3), is_tiebreak: true };
  // The fourth chart becomes song 3 once more, now as a tiebreaker.
  const match = matchOf(4, { played_songs: played_songs?.with(3, repeated) });
  const level = typed("5-5 5-5 5-5");
  // The tiebreaker is dealt but has no scores yet. If it shared the key of the third chart, it
  // would read 5-5 as its own and ask for another.
  expect(computeSeries(match, level).needsTiebreak).toBe(false);
  const [, , , again] = playableSongs(match);
  const series = computeSeries(match, { ...level, [again?.key ?? ""]: { p1: "9", p2: "8" } });
  expect(series.winner).toBe("p1");
  const completed = { ...match, ...resultOf(match, series), status: "COMPLETED" };
  // Sent as a result and read back, the repeated chart must keep its own scores apart from those
  // of its first appearance.
  expect(computeSeries(completed, recordedScores(completed)).rows).toEqual(series.rows);
});

test("a result counts what was played, and reads back as it was typed", () => {
  const match = matchOf(4);
  // The first and third charts decide it, so the fourth isn't part of the result. The totals are 9
  // + 9 + 7 = 25 and 8 + 9 + 5 = 22.
  const result = resultOf(match, computeSeries(match, typed("9-8 9-9 7-5 9-9")));
  expect(result.scores).toEqual({
    player1_wins: 2,
    player2_wins: 0,
    p1_total: 25,
    p2_total: 22,
    tiebreak_count: 1,
  });
  // A drawn chart has no winner, but stays in the result.
  expect(result.played_songs.map(({ song_winner_id }) => song_winner_id)).toEqual([11, null, 11]);
  const completed = { ...match, ...result, status: "COMPLETED" };
  expect(recordedScores(completed)).toEqual(typed("9-8 9-9 7-5"));
});

test("before the play order is known, the table holds what is left of the hand", () => {
  // The strike names its song as text while the hand has numbers, and the two must still match.
  const match = matchOf(0, {
    status: "VETOING",
    drawn_songs: [1, 2, 3].map(chart),
    vetoed_songs: [{ song_id: "2", player_id: 11 }],
  });
  expect(playableSongs(match).map((entry) => entry.chart.id)).toEqual([1, 3]);
});

/**
 * Just the order and the players matter here; the song ids are mere counters.
 */
const strikes = (...players: number[]) =>
  players.map((player_id, index) => ({ song_id: index, player_id }));

// Each case gives the two seeds, the players who have struck so far and who is next. A lower
// number is the higher seed, and 0 stands for no seed. In the last case the seeds alone would let
// the second player begin, but the first has already struck, so the second follows.
test.each([
  ["the higher seed begins", [3, 1], [], "second"],
  ["then the other one", [3, 1], [12], "first"],
  ["who makes all further strikes", [3, 1], [12, 11, 11], "first"],
  ["equal seeds", [2, 2], [], "first"],
  ["no seed comes after any", [0, 40], [], "second"],
  ["whoever began has lost their seed since", [0, 2], [11], "second"],
])("who strikes: %s", (_, [first, second], made, name) => {
  const player1 = { id: 11, name: "first", seed_rank: first };
  const player2 = { id: 12, name: "second", seed_rank: second };
  const vetoed_songs = strikes(...made);
  expect(playerToStrike(matchOf(0, { player1, player2, vetoed_songs }))?.name).toBe(name);
});

test("a gauntlet strikes down to its best-of, any other match twice", () => {
  const drawn_songs = [1, 2, 3, 4, 5].map(chart);
  const gauntlet = { match_type: "gauntlet", drawn_songs };
  expect(strikeTotal(matchOf(0))).toBe(2);
  // Without rules a best of 3 is assumed: 5 charts less 3 make 2 strikes. A best of 1 leaves one
  // chart, so 4 are struck.
  expect(strikeTotal(matchOf(0, gauntlet))).toBe(2);
  expect(strikeTotal(matchOf(0, { ...gauntlet, ...bestOf1 }))).toBe(4);
  // Three strikes where two are due leave 0 and not -1.
  expect(strikesLeft(matchOf(0, { vetoed_songs: strikes(11, 12, 12) }))).toBe(0);
});
