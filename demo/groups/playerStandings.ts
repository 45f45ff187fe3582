/*
 * Works out how well a player does at each skill and where they stand among all players. The
 * breakdown joins the skills each chart asks for with the player's best plays, then ranks the
 * skills by average score to name strengths and weaknesses. The rankings compare the player's
 * rating and their average score per level with everybody else's. Both read the world afresh on
 * each request and store nothing.
 */
import type {
  PlayerRankings,
  SkillBreakdown,
  SkillBreakdownEntry,
  SkillChart,
} from "@/api/records/progress";
import { getScoreRank } from "@/kit/grade/grades";
import { askedPlayer, type Call, type Endpoints } from "../call.ts";
import type { Account } from "../world/accounts.ts";
import { chartTalkOf, skillsOf } from "../world/charts/talk.ts";
import type { WorldPlay } from "../world/plays.ts";
import { averageScore, isPass } from "../world/scoring.ts";
import { skills } from "../world/songs/songs.ts";
import { clearsOf } from "../world/standings.ts";
import { pumbilityOf } from "../world/users.ts";
import type { World } from "../world/world.ts";

const asSkillChart = ({ chart, result }: WorldPlay): SkillChart => ({
  song_title: chart.song.title,
  mode: chart.mode,
  level: chart.level,
  score: result.score,
  grade: result.grade,
});

/**
 * A chart that asks for several skills counts towards each of them, as it yields one pair of slug
 * and id per skill.
 */
function measureSkills(world: World, player: Account): SkillBreakdownEntry[] {
  const talk = chartTalkOf(world);
  const bests = world.plays.bests(player.id);
  const asking = Map.groupBy(
    world.songs.charts.flatMap((chart) =>
      skillsOf(talk, chart).map(({ slug }) => ({ slug, id: chart.id })),
    ),
    ({ slug }) => slug,
  );
  return skills.map(({ slug, name }) => {
    const charts = asking.get(slug) ?? [];
    // Charts without a best play add nothing here, so the list holds played charts only, highest
    // score first.
    const played = charts
      .flatMap(({ id }) => bests.get(id) ?? [])
      .sort((a, b) => b.result.score - a.result.score);
    // With a single played chart both ends are the same object, so it is told as the best and the
    // worst is left out.
    const [best, worst] = [played[0], played.at(-1)];
    const average = averageScore(played);
    return {
      slug,
      name,
      total_charts: charts.length,
      played_charts: played.length,
      passed_charts: played.filter(({ result }) => isPass(result)).length,
      average_score: average,
      average_grade: played.length ? getScoreRank(average).label : "",
      best_chart: best && asSkillChart(best),
      worst_chart: worst && worst !== best ? asSkillChart(worst) : undefined,
    };
  });
}

/** How many of the values are lower, from 0 to 100. */
const percentile = (own: number, all: readonly number[]) =>
  all.length ? (100 * all.filter((value) => value < own).length) / all.length : 0;

/** A player's skills, and where they stand among all. */
export const endpoints: Endpoints = (app, world) => {
  const asked = (c: Call) => askedPlayer(c, world());

  app.get("/api/songs/analytics/skill-breakdown/:user", (c) => {
    const measured = measureSkills(world(), asked(c));
    // Skills with fewer than five played charts are not ranked, though they stay in the full list.
    const ranked = measured
      .filter(({ played_charts }) => Number(played_charts) >= 5)
      .sort((a, b) => Number(b.average_score) - Number(a.average_score))
      .map(({ slug }) => String(slug));
    // Taking at most half keeps a skill from being both a strength and a weakness: of 5 ranked
    // skills 2 go to each side and the middle one to neither, and of 10 each side gets 4.
    const few = Math.min(4, Math.floor(ranked.length / 2));
    // The weak end is cut by its start index, as a negative count of zero would return the whole
    // list. Reversing it puts the weakest skill first.
    return c.json({
      skills: measured,
      strengths: ranked.slice(0, few),
      weaknesses: ranked.slice(ranked.length - few).reverse(),
    } satisfies SkillBreakdown);
  });

  app.get("/api/songs/analytics/rankings/:user", (c) => {
    const player = asked(c);
    const ratings = world()
      .accounts.map((account) => pumbilityOf(world(), account))
      .filter((rating) => rating > 0);
    // Board names hold mode and level with a space between, so "Double 20" gives "Double" and 20.
    // Other modes, and levels the player hasn't cleared, are left out.
    const levels = [...clearsOf(world().plays)].flatMap(([name, board]) => {
      const own = board.get(player);
      const [mode, level] = name.split(" ");
      if (!own || !(mode === "Single" || mode === "Double")) return [];
      const scores = [...board.values()].map(averageScore);
      // The player's own average is among the scores but not lower than itself, so the best of
      // four gets 75, not 100.
      return { mode, level: Number(level), percentile: percentile(averageScore(own), scores) };
    });
    return c.json({
      pumbility_percentile: percentile(pumbilityOf(world(), player), ratings),
      level_percentiles: levels,
    } satisfies PlayerRankings);
  });
};
