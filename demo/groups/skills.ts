/*
 * Serves the skill catalogue with chart counts, and the charts that ask for one skill with a
 * player's best results. Both routes turn the skills of each chart round into charts per skill,
 * and do so again for each request, so they follow the current chart talk. The totals in the
 * catalogue cover eligible charts only, while the count beside each skill covers all charts.
 */
import type { SkillChartsResponse, SkillsMeta, TaggedChart } from "@/api/records/skills";
import { type Endpoints, refuse } from "../call.ts";
import { skillTexts } from "../world/charts/skillTexts.ts";
import { chartTalkOf, skillsOf } from "../world/charts/talk.ts";
import type { WorldPlay } from "../world/plays.ts";
import { isPass } from "../world/scoring.ts";
import { playsLike, type StepChart, skills } from "../world/songs/songs.ts";
import type { World } from "../world/world.ts";

/** The charts that ask for each skill. */
function chartsBySkill(world: World) {
  const talk = chartTalkOf(world);
  // Makes one pair for each chart and skill, so a chart with three skills lands in three groups.
  // The counts per skill can therefore add up to more than the number of charts.
  const pairs = world.songs.charts.flatMap((chart) =>
    skillsOf(talk, chart).map(({ slug }) => ({ slug, chart })),
  );
  const asking = Map.groupBy(pairs, ({ slug }) => slug);
  return (slug: string) => (asking.get(slug) ?? []).map(({ chart }) => chart);
}

/** The reference site tags no easier charts. */
const isEligible = ({ mode, level }: StepChart) =>
  (mode === "Single" && level >= 7) || (mode === "Double" && level >= 10);

/**
 * Without a best play, score and grade are null and both flags are false. The level of chart 14
 * goes out as text and that of chart 15 as a number, so readers must convert it before doing sums.
 */
const asTagged = (chart: StepChart, best: WorldPlay | undefined): TaggedChart => ({
  chart_id: chart.id,
  title: chart.song.title,
  mode: chart.mode,
  // As from the service: some levels come as text.
  level: chart.id % 7 ? chart.level : String(chart.level),
  plays_like: playsLike(chart),
  jacket_url: chart.song.jacket,
  best_score: best?.result.score ?? null,
  best_grade: best?.result.grade ?? null,
  is_stage_break: best?.result.is_stage_break ?? false,
  is_pass: !!best && isPass(best.result),
});

const modes: Record<string, string> = { single: "Single", double: "Double" };

/**
 * Levels pass through Number because they may be text. A chart without a score counts as 0, which
 * puts it first in score_asc and last in score_desc.
 */
const orders: Record<string, (a: TaggedChart, b: TaggedChart) => number> = {
  level_asc: (a, b) => Number(a.level) - Number(b.level),
  level_desc: (a, b) => Number(b.level) - Number(a.level),
  score_asc: (a, b) => (a.best_score ?? 0) - (b.best_score ?? 0),
  score_desc: (a, b) => (b.best_score ?? 0) - (a.best_score ?? 0),
};

/** Skills, and the charts that ask for them. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/songs/skills/meta", (c) => {
    const chartsOf = chartsBySkill(world());
    const talk = chartTalkOf(world());
    const eligible = world().songs.charts.filter(isEligible);
    const tagged = eligible.filter((chart) => skillsOf(talk, chart).length).length;
    return c.json({
      skills: skills.map((skill) => ({ ...skill, chart_count: chartsOf(skill.slug).length })),
      totals: {
        charts_with_skills: tagged,
        total_charts: eligible.length,
        charts_missing_skills: eligible.length - tagged,
      },
    } satisfies SkillsMeta);
  });

  app.get("/api/songs/skill/:slug", (c) => {
    const skill = skills.find(({ slug }) => slug === c.req.param("slug"));
    if (!skill) return refuse(404, "No such skill");
    // Query values arrive as text, so the level bounds are converted where they are compared. The
    // default mode "both" has no entry in modes, and that is what lets charts of either mode
    // through.
    const { mode = "both", min_level = 1, max_level = 99, sort = "", user_id = "" } = c.req.query();
    const bests = world().plays.bests(user_id);
    const all = chartsBySkill(world())(skill.slug);
    const pictureOf = (pattern: string) =>
      new URL(`/pictures/steps/${pattern}.svg`, c.req.url).href;
    // Sorting comes after asTagged because the orders read best_score, which a bare chart lacks.
    // An unknown sort falls back to level_asc, and total_charts counts the charts before the level
    // and mode filters.
    return c.json({
      skill: { name: skill.name, ...skillTexts(skill.slug, pictureOf) },
      charts: all
        .filter(({ level }) => level >= Number(min_level) && level <= Number(max_level))
        .filter((chart) => !modes[mode] || chart.mode === modes[mode])
        .map((chart) => asTagged(chart, bests.get(chart.id)))
        .sort(orders[sort] ?? orders.level_asc),
      total_charts: all.length,
    } satisfies SkillChartsResponse);
  });
};
