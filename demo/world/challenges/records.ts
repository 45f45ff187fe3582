/*
 * Works out the all-time figures of the weekly challenge from the entries of the weeks that are
 * over. The clears of the main division go into one flat list and are grouped by player; a ranking
 * then boils each player's clears down to a value. Wins and podiums take a second path, by
 * counting the awards of the weeks. Both paths end in the same ranking function, and the figures
 * are worked out anew on each call.
 */
import type {
  WeeklyChallengeAllTimeSummary,
  WeeklyChallengeLeaderRow,
} from "@/api/records/weeklyChallenges";
import { type Account, bylineOf } from "../accounts.ts";
import { chartFacts } from "../songs/songs.ts";
import type { World } from "../world.ts";
import { awardsOf, challengesOf, type Entry, isRunning, total } from "./challenges.ts";

/** As many as a ranking has at most. */
const length = 20;

/**
 * Made for filter and compares the exact label, so "SSS" doesn't take in "SSS+".
 */
const graded =
  (grade: string) =>
  ({ play }: Entry) =>
    play.result.grade === grade;

/**
 * What a ranking needs besides the player: the value that it is sorted by, and what goes along in
 * the row.
 */
type Figures = Omit<WeeklyChallengeLeaderRow, "user_id" | "username" | "avatar"> & {
  value: number;
};

/**
 * Whoever has a value of 0 is dropped before the cut, so a ranking may be shorter than the limit
 * or empty. Ties keep the order in which the players came in.
 */
const rankPlayers = (figures: Iterable<readonly [Account, Figures]>): WeeklyChallengeLeaderRow[] =>
  [...figures]
    .filter(([, { value }]) => value > 0)
    .sort(([, a], [, b]) => b.value - a.value)
    .slice(0, length)
    .map(([{ id, username, avatar }, row]) => ({ user_id: id, username, avatar, ...row }));

/** The records of the main division over all weeks that have ended. */
export function challengeRecordsOf(world: World): WeeklyChallengeAllTimeSummary {
  const weeks = challengesOf(world).filter((week) => !isRunning(week) && !week.pool.isCancelled);
  // The week's key is copied into each clear, since the flat list would lose it and the top plays
  // and the count of weeks need it.
  const clears = weeks.flatMap(({ weekKey, entries }) =>
    entries.main.filter(({ isClear }) => isClear).map((entry) => ({ ...entry, weekKey })),
  );
  const ratingIn = (list: typeof clears) => total(list, ({ rating }) => rating);
  const perfectsIn = (list: typeof clears) => total(list, ({ play }) => play.result.perfect);

  // The account object itself is the key, so plays of one player have to share the same object.
  const players = Map.groupBy(clears, ({ play }) => play.player);
  const most = (figuresOf: (own: typeof clears) => Figures) =>
    rankPlayers([...players].map(([player, own]) => [player, figuresOf(own)]));

  const awards = weeks.flatMap(awardsOf);
  // The length taken apart here is that of a player's own list of awards, not the limit above:
  // three awards give a value of 3.
  const countAwards = (list: typeof awards) =>
    rankPlayers(
      [...Map.groupBy(list, ({ player }) => player)].map(([player, { length: value }]) => [
        player,
        { value },
      ]),
    );
  const winsIn = (wanted: string) =>
    countAwards(awards.filter(({ category, rank }) => category === wanted && rank === 1));

  // In mostChallenges a week counts once, however many charts were cleared in it: clears in weeks
  // A, A and B give 2.
  return {
    totals: {
      weeks: weeks.length,
      players: players.size,
      chartsCleared: clears.length,
      ratingPoints: ratingIn(clears),
      perfects: perfectsIn(clears),
      sssPlus: clears.filter(graded("SSS+")).length,
    },
    topPlays: clears
      .toSorted((a, b) => b.rating - a.rating)
      .slice(0, length)
      .map(({ play: { player, chart, result }, rating, weekKey }) => ({
        ...bylineOf(player),
        ...chartFacts(chart),
        score: result.score,
        grade: result.grade,
        rating_points: rating,
        week_key: weekKey,
      })),
    wins: {
      overall: winsIn("overall"),
      singles: winsIn("singles"),
      doubles: winsIn("doubles"),
    },
    mostRatingPoints: most((own) => ({ value: ratingIn(own), charts: own.length })),
    mostPodiums: countAwards(awards),
    mostSongsCleared: most((own) => ({
      value: own.length,
      sss_plus: own.filter(graded("SSS+")).length,
    })),
    mostSSS: most((own) => ({
      value: own.filter(graded("SSS+")).length,
      sss: own.filter(graded("SSS")).length,
    })),
    mostPerfects: most((own) => ({ value: perfectsIn(own), charts: own.length })),
    mostPerfectGames: most((own) => ({ value: own.filter(({ bonus }) => bonus).length })),
    mostChallenges: most((own) => ({
      value: new Set(own.map(({ weekKey }) => weekKey)).size,
      points: total(own, ({ points }) => points),
    })),
  };
}
