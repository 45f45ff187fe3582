/*
 * Answers for the weekly challenge: the running week, the list of weeks, one week's board, the
 * scores on one chart, and the records. The challenges and their standings are worked out by the
 * world's modules; the small functions here turn them into the app's shapes, and the handlers put
 * those together. Charts and entries are kept by division, main or coop, and most figures are for
 * one of the two. Chart ids in the answers contain the week, which is how a request for a chart's
 * scores finds its week again.
 */
import type {
  WeeklyChallengeAward,
  WeeklyChallengeBoard,
  WeeklyChallengeChart,
  WeeklyChallengeChartScores,
  WeeklyChallengeHome,
  WeeklyChallengePreview,
  WeeklyChallengeStanding,
  WeeklyChallengeViewerSummary,
  WeeklyChallengeWeek,
} from "@/api/records/weeklyChallenges";
import { caller, type Endpoints, refuse } from "../call.ts";
import type { Account } from "../world/accounts.ts";
import {
  awardsOf,
  type Challenge,
  challengesOf,
  type Entry,
  inBracket,
  inMode,
  isRunning,
  runningChallenge,
  standingOf,
  standings,
  total,
} from "../world/challenges/challenges.ts";
import type { Division } from "../world/challenges/pools.ts";
import { challengeRecordsOf } from "../world/challenges/records.ts";
import { asPlay } from "../world/plays.ts";
import { chartFacts, type StepChart } from "../world/songs/songs.ts";

/**
 * Counts places in the standings and not entries, since one player can have entries on several
 * charts.
 */
const countPlayers = ({ entries }: Challenge, division: Division) =>
  standings(entries[division]).length;

function asWeek(challenge: Challenge): WeeklyChallengeWeek {
  const { weekKey, starts, ends, pool } = challenge;
  // Cancelled is asked first, so a cancelled week that is still running is not called active. The
  // end is told one second early: a week that ends at 00:00:00 is shown as ending at 23:59:59. The
  // lowest and highest levels are those of the first and last chart, so the main pool has to be in
  // order of level; an empty pool gives null for both.
  return {
    week_key: weekKey,
    status: pool.isCancelled ? "cancelled" : isRunning(challenge) ? "active" : "finalized",
    starts_at_utc: new Date(starts).toISOString(),
    ends_at_utc: new Date(ends - 1_000).toISOString(),
    chart_count: pool.main.length,
    participant_count: countPlayers(challenge, "main"),
    challenge_min_level: pool.main[0]?.level ?? null,
    challenge_max_level: pool.main.at(-1)?.level ?? null,
  };
}

const asPlayer = ({ id, username, avatar }: Account) => ({ user_id: id, username, avatar });

/**
 * The same award with other field names. The username and picture are read from the account at the
 * time of the request.
 */
const asAward = (place: ReturnType<typeof awardsOf>[number]): WeeklyChallengeAward => ({
  award_key: place.category,
  rank: place.rank,
  user_id: place.player.id,
  username_snapshot: place.player.username,
  avatar_snapshot: place.player.avatar,
  points: place.points,
});

const asStanding = (place: ReturnType<typeof standings>[number]): WeeklyChallengeStanding => ({
  ...asPlayer(place.player),
  rank: place.rank,
  points: place.points,
  clears: place.clears,
  pg_bonus_count: place.perfectGames,
});

/** A chart has another id in each week: 2026520412. */
const idIn = ({ weekKey }: Challenge, { id }: StepChart) =>
  Number(weekKey.replace("-W", "")) * 10_000 + id;

/**
 * Week "2026-W52" and chart 412 give 202652 * 10,000 + 412 = 2026520412. A chart id of 10,000 or
 * more would run into the digits of the week and could be taken for a chart of the next one.
 */
const asPreview = (challenge: Challenge, chart: StepChart) => ({
  id: idIn(challenge, chart),
  mode: chart.mode,
  level: chart.level,
  song_title_snapshot: chart.song.title,
  jacket_url_snapshot: chart.song.jacket,
});

/** The hardest charts, which make the best pictures of a week. */
const previews = (challenge: Challenge, division: Division): WeeklyChallengePreview[] =>
  challenge.pool[division].slice(-12).map((chart) => ({
    ...asPreview(challenge, chart),
    division,
  }));

/**
 * Makes a test for filter out of a chart. Charts are compared as objects, so the chart has to come
 * from the same world as the entries.
 */
const on =
  (chart: StepChart) =>
  ({ play }: Entry) =>
    play.chart === chart;

function asChart(challenge: Challenge, division: Division, chart: StepChart): WeeklyChallengeChart {
  // The first three of these are shown as the top three without sorting, so the entries have to be
  // in order of rank already. Filtering keeps that order.
  const entries = challenge.entries[division].filter(on(chart));
  return {
    ...asPreview(challenge, chart),
    top3: entries.slice(0, 3).map(({ play: { player, result }, rank }) => ({
      ...asPlayer(player),
      rank,
      score: result.score,
      grade: result.grade,
    })),
    clearCount: entries.filter(({ isClear }) => isClear).length,
    participantCount: entries.length,
  };
}

/** The viewer's own week in a division, whatever the filters are. */
function viewerSummary(
  challenge: Challenge,
  division: Division,
  viewer: Account,
): WeeklyChallengeViewerSummary | null {
  // These are entries, one for each chart the viewer has a result on, while the place below is
  // their sum in the standings of the division.
  const own = challenge.entries[division].filter(({ play }) => play.player === viewer);
  // Null says that the viewer has not taken part, which differs from having taken part with 0
  // points.
  if (!own.length) return null;
  // Having entries does not have to mean having a place: without one the rank stays undefined and
  // the sums are 0, while the bests are still listed.
  const place = standingOf(challenge.entries[division], viewer);
  return {
    rank: place?.rank,
    totalPoints: place?.points ?? 0,
    totalClears: place?.clears ?? 0,
    pgBonusCount: place?.perfectGames ?? 0,
    pgBonusPoints: total(own, ({ bonus }) => bonus),
    bests: Object.fromEntries(
      own.map(({ play: { chart, result }, bonus }) => [
        idIn(challenge, chart),
        { score: result.score, grade: result.grade, has_pg_bonus: bonus > 0 },
      ]),
    ),
  };
}

/** "single" as the charts have it; nothing for "both". */
const modes: Readonly<Record<string, string>> = { single: "Single", double: "Double" };
/**
 * A word that is not listed gives undefined, and the handler takes that as no filter.
 */
const brackets: Readonly<Record<string, string>> = {
  intermediate: "Intermediate",
  advanced: "Advanced",
};

/** The weekly challenge: a set of charts from Monday to Sunday. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/weekly-challenges/home", (c) => {
    caller(c);
    const challenge = runningChallenge(world());
    // Previews are given for both divisions in one list, main first, and each carries its division
    // so that the app can part them again. The awards have their clears added here, which the
    // board of a single week leaves out.
    return c.json({
      week: asWeek(challenge),
      participantCount: countPlayers(challenge, "main"),
      awards: awardsOf(challenge).map((place) => ({ ...asAward(place), clears: place.clears })),
      challengePreviews: [...previews(challenge, "main"), ...previews(challenge, "coop")],
      coopSummary: {
        chartCount: challenge.pool.coop.length,
        participantCount: countPlayers(challenge, "coop"),
        top3: standings(challenge.entries.coop).slice(0, 3).map(asStanding),
      },
    } satisfies WeeklyChallengeHome);
  });

  app.get("/api/weekly-challenges/weeks", (c) => {
    caller(c);
    return c.json(challengesOf(world()).map(asWeek));
  });

  app.get("/api/weekly-challenges/week/:key", (c) => {
    const viewer = caller(c);
    // In capitals, "current" and "2026-w05" work as well as "CURRENT" and "2026-W05".
    const key = c.req.param("key").toUpperCase();
    const challenge =
      key === "CURRENT"
        ? runningChallenge(world())
        : (challengesOf(world()).find(({ weekKey }) => weekKey === key) ??
          refuse(404, "There was no weekly challenge in that week"));
    // Anything but "coop" counts as main, a missing division included.
    const division = c.req.query("division") === "coop" ? "coop" : "main";
    // All co-op charts are of one mode.
    const modeIn = (name: string) =>
      division === "main" ? modes[c.req.query(name) ?? ""] : undefined;
    // The two modes are separate: this one narrows the charts shown, the next one the entries that
    // are ranked. Asking for "single" charts leaves the leaderboard as it is.
    const chartMode = modeIn("chart_mode");
    const boardMode = modeIn("leaderboard_mode");
    const bracket = brackets[c.req.query("skill_family") ?? ""];
    const charts = challenge.pool[division].filter(({ mode }) => !chartMode || mode === chartMode);
    // Filtering comes before standings, so points and places are worked out from the remaining
    // entries alone. Without a filter the test lets each entry through.
    const ranked = challenge.entries[division]
      .filter(boardMode ? inMode(boardMode) : () => true)
      .filter(bracket ? inBracket(challenge, bracket) : () => true);
    // Only the leaderboard is made from the filtered entries. The count of participants, the
    // viewer's summary, the awards and the top three of a chart use the whole division. Since the
    // levels become numeric keys, JavaScript lists the groups from the lowest level up, whatever
    // the order of the charts.
    return c.json({
      week: asWeek(challenge),
      participantCount: countPlayers(challenge, division),
      viewerSummary: viewerSummary(challenge, division, viewer),
      awards: awardsOf(challenge).map(asAward),
      leaderboard: standings(ranked).map(asStanding),
      groupedByLevel: Object.groupBy(
        charts.map((chart) => asChart(challenge, division, chart)),
        ({ level }) => String(level),
      ) as WeeklyChallengeBoard["groupedByLevel"],
    } satisfies WeeklyChallengeBoard);
  });

  app.get("/api/weekly-challenges/charts/:id/scores", (c) => {
    caller(c);
    // Text that is no number becomes NaN, which equals no id, so it ends in the 404 after the
    // loop.
    const id = Number(c.req.param("id"));
    // The id contains the week, so the same chart in another week does not match and the loop goes
    // on. The first match answers the request.
    for (const challenge of challengesOf(world())) {
      const { pool, entries } = challenge;
      const chart = [...pool.main, ...pool.coop].find((each) => idIn(challenge, each) === id);
      if (!chart) continue;
      // Both divisions are searched, as the request does not say which one the chart is in.
      const scores = [...entries.main, ...entries.coop].filter(on(chart));
      // The attempts of the listed scores are added up: 3, 1 and 2 give 6. A chart that nobody has
      // played is still answered, with no scores.
      return c.json({
        chart: {
          ...chartFacts(chart),
          artist: chart.song.artist,
          duration_seconds: chart.song.seconds,
        },
        scores: scores.map(({ play, rank, attempts, rating, bonus }) => {
          // The play's id is taken out and given back as play_id, so that the spread does not
          // bring a plain id into the score.
          const { id: play_id, ...score } = asPlay(play);
          return {
            ...score,
            play_id,
            rank,
            attempt_count: attempts,
            rating_points: rating,
            has_pg_bonus: bonus > 0,
            pg_bonus_points: bonus,
          };
        }),
        total_attempts: total(scores, ({ attempts }) => attempts),
      } satisfies WeeklyChallengeChartScores);
    }
    return refuse(404, "That chart was in no weekly challenge");
  });

  app.get("/api/weekly-challenges/summary", (c) => {
    caller(c);
    return c.json(challengeRecordsOf(world()));
  });
};
