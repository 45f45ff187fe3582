/*
 * Serves the boards of Single and Double charts from level 20 up, and the caller's own places on
 * boards. The chart routes start from one filtered list of charts, and the key that the chart list
 * hands out is what the board route expects back. The caller's places come from their best plays,
 * sorted by place, each with an estimate of how it moved, and are cut into pages last.
 */
import type {
  MyTop100Page,
  MyTop100Placement,
  Over20Board,
  Over20Charts,
  Over20Levels,
} from "@/api/records/over20";
import { caller, type Endpoints } from "../call.ts";
import type { Account } from "../world/accounts.ts";
import { boardOf } from "../world/boards/over20.ts";
import { boardPlace } from "../world/boards/place.ts";
import type { WorldPlay } from "../world/plays.ts";
import { createRandom } from "../world/random.ts";
import { chartFacts, isPhoenix2, type StepChart } from "../world/songs/songs.ts";
import { day } from "../world/time.ts";
import type { World } from "../world/world.ts";

/** Names a chart's board. */
const keyOf = ({ song, mode, level }: StepChart) => `${song.title} ${mode} ${level}`;

/**
 * Level 20 itself counts. Only "phoenix2" narrows the list, and any other release, or none, leaves
 * all the hard charts in.
 */
const chartsOf = ({ songs }: World, release?: string) =>
  songs.charts.filter(
    ({ mode, level, song }) =>
      (mode === "Single" || mode === "Double") &&
      level >= 20 &&
      (release !== "phoenix2" || isPhoenix2(song)),
  );

/** How many places a score of the last weeks gained. Whoever stood still may have been overtaken. */
function movement({ plays }: World, play: WorldPlay) {
  const { chart, player, at } = play;
  const place = boardPlace(play);
  if (at > Date.now() - 45 * day) {
    // Places of the player's older plays on this chart. filter(Boolean) drops the zeros, which
    // stand for no place on the board and would otherwise win as the minimum.
    const earlier = plays
      .on(chart.id)
      .filter((other) => other.player === player && other.at < at)
      .map(boardPlace)
      .filter(Boolean);
    // Measured from the best earlier place: with 40 and 25 before and 10 now, the gain is 15. A
    // first appearance counts as 0.
    return earlier.length ? Math.min(...earlier) - place : 0;
  }
  // Seeded with the play's id, so the same play shows the same movement on every request.
  const random = createRandom(`overtaken ${play.id}`);
  // A loss is capped at place - 1, since nobody can have stood above first: at place 2 a draw of 3
  // becomes -1, and at place 1 nothing is lost.
  return random.chance(0.3) ? -Math.min(place - 1, random.int(1, 4)) : 0;
}

/**
 * Plays with place 0 are off the board and left out. The sort puts the best place first, so the
 * first page holds the caller's highest ranks.
 */
const placementsOf = (world: World, player: Account) =>
  [...world.plays.bests(player.id).values()]
    .map((play) => ({ play, place: boardPlace(play) }))
    .filter(({ place }) => place > 0)
    .sort((a, b) => a.place - b.place)
    .map(({ play, place }): MyTop100Placement => {
      const { id, chart, result } = play;
      return {
        id,
        ...chartFacts(chart),
        grade: result.grade,
        score: result.score,
        over_top100_rank: place,
        top100_count: boardOf(world, chart).length,
        over_top100_rank_delta: movement(world, play),
      };
    });

/** The most that the service sends at once, whatever is asked for. */
const longestPage = 15;

/** The public boards of the hard charts. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/piugame/leaderboards/over20/levels", (c) => {
    // Groups arise from the charts themselves, so a level without charts isn't listed.
    const levels = Map.groupBy(chartsOf(world(), c.req.query("release")), ({ level }) => level);
    return c.json({
      levels: [...levels]
        .map(([level, charts]) => ({ level, chart_count: charts.length }))
        .sort((a, b) => a.level - b.level),
    } satisfies Over20Levels);
  });

  app.get("/api/piugame/leaderboards/over20/charts", (c) => {
    const { level, mode, release } = c.req.query();
    // Without a mode both are included. A missing level becomes NaN, which equals no level, so the
    // list is empty.
    const charts = chartsOf(world(), release).filter(
      (chart) => chart.level === Number(level) && (!mode || chart.mode === mode),
    );
    return c.json({
      charts: charts.map((chart) => ({
        chart_id: chart.id,
        chart_key: keyOf(chart),
        ...chartFacts(chart),
        top100_count: boardOf(world(), chart).length,
      })),
    } satisfies Over20Charts);
  });

  app.get("/api/piugame/leaderboards/over20/chart", (c) => {
    // Looks through the charts of all releases, so a key from a narrowed list works too. An
    // unknown key gives an empty board, not an error.
    const chart = chartsOf(world()).find((each) => keyOf(each) === c.req.query("chart_key"));
    return c.json({
      scores: (chart ? boardOf(world(), chart) : []).map(
        ({ rank, name, avatar, score, grade }) => ({
          rank,
          player_name: name,
          player_avatar: avatar,
          score,
          grade,
        }),
      ),
    } satisfies Over20Board);
  });

  app.get("/api/piugame/leaderboards/my-top100-scores", (c) => {
    const { page = 1, limit = longestPage } = c.req.query();
    // A limit of 50 is cut to 15, and total_pages below uses the same size: 40 placements make 3
    // pages. Pages count from 1, so page 2 takes indexes 15 to 29, and a page past the end has no
    // rows.
    const size = Math.min(Number(limit), longestPage);
    const placements = placementsOf(world(), caller(c));
    return c.json({
      rows: placements.slice((Number(page) - 1) * size, Number(page) * size),
      total_pages: Math.ceil(placements.length / size),
    } satisfies MyTop100Page);
  });
};
