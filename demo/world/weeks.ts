import type { WcAward, WcPersonalPayload, WcSummaryPayload } from "@/api/records/social";
import type { Account } from "./accounts.ts";
import { fromPlays } from "./kept.ts";
import type { WorldPlay } from "./plays.ts";
import { ratingOf } from "./rating.ts";
import { isPass } from "./scoring.ts";
import { day } from "./time.ts";

/** A pass in the weekly challenge with its points and its rank that week. */
export type WeeklyPlay = { play: WorldPlay; points: number; rank: number };

/** The first Monday of the epoch. */
const firstMonday = 4 * day;

/** "2024-W09". A week belongs to the year that its Thursday is in. */
function nameWeek(monday: number) {
  const thursday = monday + 3 * day;
  const year = new Date(thursday).getUTCFullYear();
  const week = 1 + Math.floor((thursday - Date.UTC(year, 0, 1)) / (7 * day));
  return `${year}-W${String(week).padStart(2, "0")}`;
}

const weekKeys = new Map<number, string>();

export function weekKeyOf(at: number) {
  const monday = at - ((at - firstMonday) % (7 * day));
  const key = weekKeys.get(monday) ?? nameWeek(monday);
  weekKeys.set(monday, key);
  return key;
}

export const weekLabelOf = (weekKey: string) => `Week ${Number(weekKey.slice(-2))}`;

/** Each player's best on each chart. Co-op plays have no rating, so their division counts in its own way. */
export function rank(plays: readonly WorldPlay[], rate = ratingOf): WeeklyPlay[] {
  const scored = plays
    .map((play) => ({ play, points: Math.round(rate(play)) }))
    .filter(({ points }) => points > 0)
    .sort((a, b) => b.points - a.points);
  const nameOf = ({ play }: { play: WorldPlay }) => `${play.player.id} ${play.chart.id}`;
  return [...Map.groupBy(scored, nameOf).values()].map(([best], index) => ({
    ...(best as (typeof scored)[number]),
    rank: index + 1,
  }));
}

/** Weeks with at least one pass. */
export const weeksOf = fromPlays(({ all }) => {
  const passes = all.filter(({ result }) => isPass(result)).reverse();
  const played = Map.groupBy(passes, ({ at }) => weekKeyOf(at));
  const ranked = new Map<string, readonly WeeklyPlay[]>();
  return {
    /** Latest first. */
    keys: [...played.keys()],
    /** The plays that counted in a week, best first. */
    week(key: string) {
      const week = ranked.get(key) ?? rank(played.get(key) ?? []);
      ranked.set(key, week);
      return week;
    },
  };
});

export type Weeks = ReturnType<typeof weeksOf>;

const total = (plays: readonly WeeklyPlay[]) => plays.reduce((sum, { points }) => sum + points, 0);

export const standings = (week: readonly WeeklyPlay[]) =>
  [...Map.groupBy(week, ({ play }) => play.player)]
    .map(([player, plays]) => ({ player, points: total(plays), clears: plays.length }))
    .sort((a, b) => b.points - a.points);

const countCharts = (week: readonly WeeklyPlay[]) =>
  new Set(week.map(({ play }) => play.chart)).size;

/** The overall results of a week. */
export function weekSummary(key: string, week: readonly WeeklyPlay[]): WcSummaryPayload {
  const players = standings(week);
  const next = weekKeyOf((week[0]?.play.at ?? 0) + 7 * day);
  return {
    weekLabel: weekLabelOf(key),
    participantCount: players.length,
    totalClears: week.length,
    chartCount: countCharts(week),
    topOverallPodium: players.slice(0, 5).map(({ player, points }, index) => ({
      rank: index + 1,
      user_id: player.id,
      username: player.username,
      avatar: player.avatar,
      points,
    })),
    nextWeek: {
      weekLabel: weekLabelOf(next),
      weekKey: next,
      previewCharts: week.slice(0, 3).map(({ play }) => ({ chart_id: play.chart.id })),
    },
  };
}

const average = (values: readonly number[]) =>
  values.reduce((sum, value) => sum + value, 0) / (values.length || 1);

function standingOf(player: Account, week: readonly WeeklyPlay[]) {
  const players = standings(week).map((each) => each.player);
  const rank = players.indexOf(player) + 1;
  return rank ? { rank, total: players.length } : null;
}

/** One player's results of a week. */
export function weekRecap(
  key: string,
  week: readonly WeeklyPlay[],
  player: Account,
): WcPersonalPayload {
  const own = week.filter(({ play }) => play.player === player);
  const [best] = own;
  const scores = own.map(({ play }) => play.result.score);
  const inMode = (mode: string) => week.filter(({ play }) => play.chart.mode === mode);
  const rankings = {
    overall: standingOf(player, week),
    singles: standingOf(player, inMode("Single")),
    doubles: standingOf(player, inMode("Double")),
  };
  const bracket = player.skill_title?.split(" ")[0] ?? "";
  const peers = week.filter(({ play }) => play.player.skill_title?.startsWith(bracket));
  const inBracket = standingOf(player, peers);
  return {
    weekLabel: weekLabelOf(key),
    podiums: Object.entries(rankings)
      .map(([awardKey, standing]): WcAward => ({ awardKey, rank: standing?.rank }))
      .filter(({ rank }) => rank && rank <= 3),
    averageScore: Math.round(average(scores)),
    sssCount: scores.filter((score) => score >= 990_000).length,
    totalClears: own.length,
    chartCount: countCharts(week),
    averageRank: average(Object.values(rankings).flatMap((standing) => standing?.rank ?? [])),
    rankings,
    highestRatedPlay: best && {
      songTitle: best.play.chart.song.title,
      jacketUrl: best.play.chart.song.jacket,
      score: best.play.result.score,
      grade: best.play.result.grade,
      ratingPoints: best.points,
      hasPgBonus: best.play.result.plate === "PG",
      pgBonusPoints: best.play.result.plate === "PG" ? 5 : 0,
    },
    bracketComparison: {
      bracketName: bracket,
      bracketRank: inBracket?.rank,
      bracketParticipantCount: inBracket?.total,
      bracketAverageScore: Math.round(average(peers.map(({ play }) => play.result.score))),
    },
  };
}
