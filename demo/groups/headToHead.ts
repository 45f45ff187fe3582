/*
 * Compares the best plays of two players. Passed bests are first narrowed by the requested mode
 * and level, and the wins, totals, series and song differences all come from those. The
 * highlighted figures are worked out from the world again, so the filters don't touch them. Most
 * values are read for both players through one helper, which keeps sides a and b alike.
 */
import type {
  CompetitiveLevel,
  HeadToHeadResult,
  LevelSeriesPoint,
} from "@/api/records/headToHead";
import { getScoreRank } from "@/kit/grade/grades";
import { caller, type Endpoints, refuse } from "../call.ts";
import { type Account, asPerson } from "../world/accounts.ts";
import type { WorldPlay } from "../world/plays.ts";
import { ratingOf, totalRating } from "../world/rating.ts";
import { averageScore, isPass } from "../world/scoring.ts";
import { clearsAt, competitiveLevel } from "../world/standings.ts";
import { pumbilityOf } from "../world/users.ts";
import type { World } from "../world/world.ts";

const ratingTotal = (passes: readonly WorldPlay[]) =>
  passes.reduce((total, play) => total + ratingOf(play), 0);

/**
 * One point for each level that has a pass, in ascending order. Levels without passes are left out
 * rather than filled with zeros.
 */
const seriesOf = (passes: readonly WorldPlay[]): LevelSeriesPoint[] =>
  [...Map.groupBy(passes, ({ chart }) => chart.level)]
    .map(([level, own]) => ({
      level,
      average_score: averageScore(own),
      rating_total: ratingTotal(own),
    }))
    .sort((a, b) => a.level - b.level);

/**
 * Without a competitive level there is no grade either, and the result is null.
 */
function competitive(world: World, player: Account, mode: string): CompetitiveLevel | null {
  const level = competitiveLevel(world, player, mode);
  if (!level) return null;
  const clears = clearsAt(world, player, mode, level);
  return { level, average_grade: getScoreRank(averageScore(clears)).label };
}

/**
 * A missing mode means Both, which takes everything but CoOp. Any other mode has to match exactly.
 */
const isOf =
  (mode = "Both") =>
  ({ chart }: WorldPlay) =>
    mode === "Both" ? chart.mode !== "CoOp" : chart.mode === mode;

/** Two players compared over the singles and doubles that they have passed. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/songs/analytics/head-to-head", (c) => {
    caller(c);
    const { user_a_id, user_b_id, mode, level } = c.req.query();
    const { account, plays } = world();
    const a = account(user_a_id) ?? refuse(404, "Player not found");
    const b = account(user_b_id) ?? refuse(404, "Player not found");
    const both = <Value>(read: (player: Account) => Value) => ({ a: read(a), b: read(b) });

    // An empty or missing level keeps all levels.
    const passes = both(({ id }) =>
      [...plays.bests(id).values()]
        .filter(({ result }) => isPass(result))
        .filter(isOf(mode))
        .filter(({ chart }) => !level || chart.level === Number(level)),
    );
    // This narrows passes that are already filtered: if the request asks for Single, the double
    // series is empty.
    const series = (only: string) => ({
      a: seriesOf(passes.a.filter(isOf(only))),
      b: seriesOf(passes.b.filter(isOf(only))),
    });
    // Keyed by the chart object itself, so both players' plays must refer to the same one.
    const rivals = new Map(passes.b.map(({ chart, result }) => [chart, result.score]));
    // Keeps charts that both have passed. The test is for undefined because a score of 0 would
    // still count. With 950,000 against 940,000 the gap is 10,000, a win for a; a negative gap is
    // a win for b.
    const shared = passes.a.flatMap(({ chart, result: { score } }) => {
      const other = rivals.get(chart);
      return other === undefined ? [] : { chart, score, other, gap: score - other };
    });
    // Compares signs, so 1 counts wins of a, -1 wins of b and 0 ties. Together they make up
    // shared_chart_count.
    const won = (sign: number) => shared.filter(({ gap }) => Math.sign(gap) === sign).length;

    return c.json({
      users: both(asPerson),
      comparison: {
        wins: { a: won(1), b: won(-1), ties: won(0) },
        total_passed: { a: passes.a.length, b: passes.b.length },
        rating: { a: ratingTotal(passes.a), b: ratingTotal(passes.b) },
        shared_chart_count: shared.length,
      },
      // Whatever is compared, these are the players' own.
      highlighted_stats: {
        pumbility: both((player) => pumbilityOf(world(), player)),
        singles_pumbility: both(({ id }) =>
          totalRating([...plays.bests(id).values()].filter(isOf("Single")).map(ratingOf)),
        ),
        singles_competitive_level: both((player) => competitive(world(), player, "Single")),
        doubles_competitive_level: both((player) => competitive(world(), player, "Double")),
      },
      level_series: { both: series("Both"), single: series("Single"), double: series("Double") },
      top_song_diffs: shared
        .sort((one, two) => Math.abs(two.gap) - Math.abs(one.gap))
        .slice(0, 20)
        .map(({ chart, score, other, gap }) => ({
          chart_id: chart.id,
          title: chart.song.title,
          mode: chart.mode,
          level: chart.level,
          score_a: score,
          score_b: other,
          winner: gap > 0 ? "a" : gap < 0 ? "b" : "tie",
        })),
    } satisfies HeadToHeadResult);
  });
};
