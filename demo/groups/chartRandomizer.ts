/*
 * Draws one chart within the level range and modes sent, leaving out those already excluded. The
 * server keeps no deck here: each request has to bring its full lists of exclusions.
 */
import type { ChartDraw } from "@/api/groups/tools";
import type { DrawnChart } from "@/api/records/tools";
import { caller, type Endpoints, refuse } from "../call.ts";
import { dealCharts } from "../world/charts/dealt.ts";

/** Deals one chart at a time from a deck that the player describes. */
export const endpoints: Endpoints = (app, world) => {
  app.post("/api/tools/chart-randomizer/draw", async (c) => {
    caller(c);
    const deck = await c.req.json<ChartDraw>();
    const { songs } = world();
    // Excluding a title excludes every chart of that name, so titles are turned into chart ids
    // first.
    const titles = songs.charts.filter(({ song }) => deck.exclude_song_titles.includes(song.title));
    const [chart] = dealCharts(world(), 1, {
      lowest: deck.min_level,
      highest: deck.max_level,
      modes: deck.modes,
      without: [...deck.exclude_chart_ids, ...titles.map(({ id }) => id)],
    });
    if (!chart) return refuse(409, "Every chart of this deck has been dealt.");
    const bpm = songs.chart(chart.id)?.song.bpm;
    return c.json({ chart: { ...chart, bpm } } satisfies DrawnChart);
  });
};
