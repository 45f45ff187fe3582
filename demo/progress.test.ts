/*
 * Checks the figures on a player's progress in two ways: a rule that must hold for every player of
 * the world, and the effect of one new score on three reports. The second test changes the world
 * that both share, so the rule is tested on the plays as they were created.
 */
import type { BoardImprovements, GradeGoalReport, SongAnalytics } from "@/api/records/progress";
import { createAsk } from "./ask";
import { createService } from "./service";

const service = createService();
const ask = createAsk(service);

test("at a player's competitive level half of the charts are cleared", async () => {
  const { players } = service.world;
  const reports = await Promise.all(
    players.map(async ({ id }) => {
      const { answer } = await ask<SongAnalytics>(`/api/songs/analytics/user/${id}`, "mina");
      return answer.competitive_levels;
    }),
  );
  // Each player gives up to two numbers, one for singles and one for doubles. A missing level or
  // percentage becomes an empty list, which flatMap drops.
  const shares = reports
    .flatMap((levels) => [levels?.single, levels?.double])
    .flatMap((level) => level?.clear_percentage ?? []);
  // The smallest of no numbers is Infinity, which would pass the next check, so enough shares have
  // to be there first.
  expect(shares.length).toBeGreaterThan(20);
  expect(Math.min(...shares)).toBeGreaterThanOrEqual(50);
});

test("a new score counts on the next look at levels, goals and boards", async () => {
  const { world } = service;
  const mina = world.byName("mina");
  if (!mina) throw new Error();
  // The chart must be new to mina, or the counts of cleared and achieved charts might not rise by
  // one.
  const chart = world.songs.charts.find(
    ({ id, mode, level, boardPlayers }) =>
      mode === "Double" && level === 22 && boardPlayers > 0 && !world.plays.bests(mina.id).has(id),
  );
  if (!chart) throw new Error();
  const look = async () => {
    const read = async <T>(path: string) => (await ask<T>(path, "mina")).answer;
    const analytics = await read<SongAnalytics>(`/api/songs/analytics/user/${mina.id}`);
    // "%2B" is the plus of SSS+; a bare plus in a query is read as a space.
    const goals = await read<GradeGoalReport>(
      `/api/songs/analytics/grade-goals/${mina.id}?mode=Double&level=22&target_grade=SSS%2B`,
    );
    const moves = await read<BoardImprovements>(`/api/piugame/pumbility-differentials/${mina.id}`);
    return {
      cleared: Number(analytics.levels?.double?.find(({ level }) => level === 22)?.cleared_charts),
      achieved: Number(goals.achieved_count),
      closeness: goals.charts?.find(({ chart_id }) => chart_id === chart.id)?.closeness,
      latest: moves.items?.[0],
    };
  };
  const before = await look();
  expect(before.closeness).toBe("unplayed");
  world.plays.add(mina, { chart, score: 996_000 });
  // 996,000 has to count as a clear of level 22 and as an SSS+ at once, and to be the newest entry
  // among the improvements.
  expect(await look()).toMatchObject({
    cleared: before.cleared + 1,
    achieved: before.achieved + 1,
    closeness: "achieved",
    latest: { song_title: chart.song.title, new_score: 996_000 },
  });
});
