/*
 * Turns one week of the challenge into two reports, the overall results and the recap of one
 * player. Both look at the main division alone and leave the ranking to standings and standingOf.
 * The recap first narrows the entries to clears, then ranks the player among all of them, among
 * those of each mode and among those of the bracket.
 */
import type { WcAward, WcPersonalPayload, WcSummaryPayload } from "@/api/records/social";
import { type Account, bylineOf } from "../accounts.ts";
import { weekKeyOf, weekLabelOf } from "../weeks.ts";
import {
  type Challenge,
  type Entry,
  inBracket,
  inMode,
  standingOf,
  standings,
} from "./challenges.ts";

/** The overall results of a week, with a look at the next one. */
export function weekSummary(
  { weekKey, ends, pool, entries }: Challenge,
  next?: Challenge,
): WcSummaryPayload {
  const players = standings(entries.main);
  // The next week begins when this one ends, so its key and label are known even without a next
  // challenge; only the preview is then undefined.
  return {
    weekLabel: weekLabelOf(weekKey),
    participantCount: players.length,
    totalClears: entries.main.filter(({ isClear }) => isClear).length,
    chartCount: pool.main.length,
    topOverallPodium: players.slice(0, 5).map(({ player, rank, points }) => ({
      rank,
      ...bylineOf(player),
      points,
    })),
    nextWeek: {
      weekLabel: weekLabelOf(weekKeyOf(ends)),
      weekKey: weekKeyOf(ends),
      previewCharts: next?.pool.main.slice(0, 3).map(({ id }) => ({ chart_id: id })),
    },
  };
}

/**
 * An empty list is divided by 1 and gives 0 instead of NaN.
 */
const average = (values: readonly number[]) =>
  values.reduce((sum, value) => sum + value, 0) / (values.length || 1);

const averageScore = (entries: readonly Entry[]) =>
  Math.round(average(entries.map(({ play }) => play.result.score)));

/**
 * The rank and the total come from the same list, so a place among singles is out of those who are
 * in the singles list. Without a rank the result is null.
 */
function placeOf(player: Account, entries: readonly Entry[]) {
  const rank = standingOf(entries, player)?.rank;
  return rank ? { rank, total: standings(entries).length } : null;
}

/** One player's results of a week. */
export function weekRecap(week: Challenge, player: Account): WcPersonalPayload {
  const { weekKey, pool, entries, bracketOf } = week;
  const clears = entries.main.filter(({ isClear }) => isClear);
  const own = clears.filter(({ play }) => play.player === player);
  // Sorts a copy by points. A player without clears has no best play, which leaves
  // highestRatedPlay undefined.
  const [best] = own.toSorted((a, b) => b.points - a.points);
  const rankings = {
    overall: placeOf(player, clears),
    singles: placeOf(player, clears.filter(inMode("Single"))),
    doubles: placeOf(player, clears.filter(inMode("Double"))),
  };
  const bracket = bracketOf(player);
  const peers = clears.filter(inBracket(week, bracket));
  const ownPlace = placeOf(player, peers);
  // Rankings without a place are left out of the podiums and of the average: ranks 4 and 2 with no
  // doubles give 3, and no rank at all gives 0. The count of SSS goes by the score, from 990,000
  // up, and not by the grade.
  return {
    weekLabel: weekLabelOf(weekKey),
    podiums: Object.entries(rankings)
      .map(([awardKey, place]): WcAward => ({ awardKey, rank: place?.rank }))
      .filter(({ rank }) => rank && rank <= 3),
    averageScore: averageScore(own),
    sssCount: own.filter(({ play }) => play.result.score >= 990_000).length,
    totalClears: own.length,
    chartCount: pool.main.length,
    averageRank: average(Object.values(rankings).flatMap((place) => place?.rank ?? [])),
    rankings,
    highestRatedPlay: best && {
      songTitle: best.play.chart.song.title,
      jacketUrl: best.play.chart.song.jacket,
      score: best.play.result.score,
      grade: best.play.result.grade,
      ratingPoints: best.rating,
      hasPgBonus: best.bonus > 0,
      pgBonusPoints: best.bonus,
    },
    bracketComparison: {
      bracketName: bracket,
      bracketRank: ownPlace?.rank,
      bracketParticipantCount: ownPlace?.total,
      bracketAverageScore: averageScore(peers),
    },
  };
}
