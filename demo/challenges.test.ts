import type { WeeklyChallengeHome } from "@/api/records/weeklyChallenges";
import { createAsk } from "./ask";
import { createService } from "./service";
import { awardsOf, challengeOf, podiumOf } from "./world/challenges";
import { challengeHistoryOf } from "./world/competitions";
import { day } from "./world/time";
import { weekKeyOf, weekSummary, weeksOf } from "./world/weeks";
import { createWorld } from "./world/world";

test("a play counts in the week when its chart is one of the week's", async () => {
  const service = createService();
  const ask = createAsk(service);
  const { world } = service;
  const newcomer = world.byName("newcomer");
  const { charts } = challengeOf(world);
  const seen = async () => {
    const { answer } = await ask<WeeklyChallengeHome>("/api/weekly-challenges/home", "mina");
    const leader = answer.awards?.find(({ award_key }) => award_key === "overall");
    return {
      charts: answer.week?.chart_count,
      newcomerLeads: leader?.user_id === newcomer?.id,
      coop: answer.coopSummary?.top3?.some(({ user_id }) => user_id === newcomer?.id),
    };
  };
  const before = await seen();
  expect(before).toEqual({ charts: charts.main.size, newcomerLeads: false, coop: false });

  const play = (list: Iterable<(typeof world.songs.charts)[number]>) => {
    const plays = [...list].map((chart) => ({ chart, score: 999_000 }));
    world.plays.add(newcomer as NonNullable<typeof newcomer>, plays);
  };
  const others = world.songs.charts.filter((chart) => {
    return !charts.main.has(chart) && !charts.coop.has(chart);
  });
  play(others.slice(0, 300));
  expect(await seen()).toEqual(before);
  play([...charts.main, ...charts.coop]);
  expect(await seen()).toEqual({ ...before, newcomerLeads: true, coop: true });
});

test("a week begins on Monday with charts and without scores, and the last one stays as the feed tells it", () => {
  const monday = Date.UTC(2026, 2, 2);
  const world = createWorld(monday);
  const running = challengeOf(world, weekKeyOf(monday));
  expect(running).toMatchObject({ weekKey: "2026-W10", starts: monday, ends: monday + 7 * day });
  expect(running.charts.main.size).toBe(60);
  expect(running.plays).toEqual({ main: [], coop: [] });

  const last = challengeOf(world, "2026-W09");
  const told = weekSummary("2026-W09", weeksOf(world.plays.start).week("2026-W09"));
  expect(podiumOf(last.plays.main).map(({ player }) => player.username)).toEqual(
    told.topOverallPodium?.slice(0, 3).map(({ username }) => username),
  );
});

test("a player's history tells of each past week what its board tells", () => {
  const world = createWorld();
  const [player] = world.players;
  const history = player ? challengeHistoryOf(world, player) : [];
  expect(history.length).toBeGreaterThan(40);
  for (const { week_key, awards } of history) {
    const told = awardsOf(challengeOf(world, week_key)).filter((award) => award.player === player);
    expect(awards).toEqual(told.map(({ category, rank }) => ({ award_key: category, rank })));
  }
});
