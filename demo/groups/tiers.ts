/*
 * Serves the levels that have charts, and the tier list of one mode and level. The list starts
 * from the world's charts, sorts them into tiers and adds the bests of the player in the query. A
 * few fixed levels are bent on purpose, so that clients meet a very long list, an empty one, an
 * unknown tier and a missing total.
 */
import type { Chart } from "@/api/records/songs";
import type { TierList, TierListMeta } from "@/api/records/tiers";
import type { Endpoints } from "../call.ts";
import type { StepChart } from "../world/songs/songs.ts";
import type { World } from "../world/world.ts";
import { asChart } from "./songs/songs.ts";

const tierOrder = "Overrated VeryEasy Easy Medium Hard VeryHard Underrated Unrecorded".split(" ");

const modes = ["Single", "Double", "CoOp"];

/** Levels with something that the app has to cope with. */
const odd = {
  /** As long as a list may become: filled up with charts of the levels around it. */
  long: "Single 20",
  withoutTotal: "Double 19",
  withNewTier: "Double 22",
  empty: "Single 2",
};
const longest = 300;

function chartsOf({ songs }: World, mode: string, level: number) {
  const name = `${mode} ${level}`;
  const ofMode = songs.charts.filter((chart) => chart.mode === mode);
  if (name === odd.empty) return [];
  if (name !== odd.long) return ofMode.filter((chart) => chart.level === level);
  const distance = (chart: StepChart) => Math.abs(chart.level - level);
  // The filter above made a new array, so sorting in place leaves the world's charts in order. For
  // level 20, its own charts come first, then 19 and 21 together.
  return ofMode.sort((a, b) => distance(a) - distance(b)).slice(0, longest);
}

/** Difficulty tiers of a mode and level, with a player's bests. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/songs/tiers/meta", (c) => {
    const { charts } = world().songs;
    const levelsOf = (mode: string) => [
      ...new Set(charts.filter((chart) => chart.mode === mode).map(({ level }) => level)),
    ];
    return c.json({
      levels_by_mode: Object.fromEntries(
        modes.map((mode) => [
          mode,
          levelsOf(mode)
            .sort((a, b) => a - b)
            .map((level) => ({ level })),
        ]),
      ),
      default_mode: "Double",
      default_level: 18,
    } satisfies TierListMeta);
  });

  app.get("/api/songs/tiers", (c) => {
    // Without a level, Number gives NaN, which equals no chart's level, so the list is empty.
    const { mode = "", level, user_id = "" } = c.req.query();
    const name = `${mode} ${level}`;
    const charts = chartsOf(world(), mode, Number(level));
    const bests = world().plays.bests(user_id);

    const tierOf = ({ id, tier }: StepChart) =>
      name === odd.withNewTier && id % 9 === 0 ? "Disputed" : (tier ?? "Unrecorded");
    const asTierChart = (chart: StepChart): Chart => {
      // Chart 46 is a multiple of 23: with no best on it, a player who has other bests still gets
      // it as passed.
      const told = asChart(chart, bests);
      // Known from a title that asks for the pass, while the score was never imported.
      const isPassOnly = bests.size > 0 && !bests.has(chart.id) && chart.id % 23 === 0;
      const { title, jacket } = chart.song;
      return { ...told, is_pass: told.is_pass || isPassOnly, title, jacket_url: jacket };
    };
    const tiers = Map.groupBy(charts, tierOf);
    // Known tiers keep their order and appear even when empty; a new name such as Disputed goes to
    // the end.
    const names = [...new Set([...tierOrder, ...tiers.keys()])];
    return c.json({
      tiers: charts.length
        ? names.map((tier) => ({ name: tier, charts: (tiers.get(tier) ?? []).map(asTierChart) }))
        : [],
      total_charts: name === odd.withoutTotal ? undefined : charts.length,
    } satisfies TierList);
  });
};
