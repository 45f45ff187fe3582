/*
 * Checks the weekly challenges from a single play up to the all-time records. Some tests go
 * through requests, others compute standings and awards directly from a world, and the last
 * compares the two. Plays and changed titles stay in a world, so the tests create their own
 * instead of sharing one.
 */
import type {
  WeeklyChallengeAllTimeSummary,
  WeeklyChallengeBoard,
  WeeklyChallengeChartScores,
  WeeklyChallengeHome,
  WeeklyChallengeWeek,
} from "@/api/records/weeklyChallenges";
import { createAsk } from "./ask";
import { createService } from "./service";
import type { Account } from "./world/accounts";
import {
  awardsOf,
  challengesOf,
  isRunning,
  runningChallenge,
  standings,
} from "./world/challenges/challenges";
import { challengeHistoryOf } from "./world/competitions";
import type { StepChart } from "./world/songs/songs";
import { minute } from "./world/time";
import { mondayOf } from "./world/weeks";
import { createWorld } from "./world/world";

const weekly = "/api/weekly-challenges";

test("a play of one of the week's charts moves every board of the week", async () => {
  const service = createService();
  const ask = createAsk(service);
  const { world } = service;
  const newcomer = world.byName("newcomer") as Account;
  const { pool } = runningChallenge(world);
  // Reads the home page and both divisions of the running week, and reduces them to whether the
  // newcomer leads each.
  const look = async () => {
    const home = await ask<WeeklyChallengeHome>(`${weekly}/home`, "newcomer");
    const board = await ask<WeeklyChallengeBoard>(`${weekly}/week/current`, "newcomer");
    const coop = await ask<WeeklyChallengeBoard>(
      `${weekly}/week/current?division=coop`,
      "newcomer",
    );
    const leader = home.answer.awards?.find(({ award_key }) => award_key === "overall");
    return {
      charts: home.answer.week?.chart_count,
      homeLeader: leader?.user_id === newcomer.id,
      leader: board.answer.leaderboard?.[0]?.user_id === newcomer.id,
      coopLeader: coop.answer.leaderboard?.[0]?.user_id === newcomer.id,
      own: board.answer.viewerSummary?.totalClears,
    };
  };
  const before = await look();
  // `own` is undefined before the first play, and `toEqual` treats an undefined property like an
  // absent one.
  expect(before).toEqual({ charts: 24, homeLeader: false, leader: false, coopLeader: false });

  const play = (charts: readonly StepChart[]) =>
    world.plays.add(
      newcomer,
      charts.map((chart) => ({ chart, score: 1_000_000 })),
    );
  const inPool = [...pool.main, ...pool.coop];
  // Up to 300 perfect scores on charts outside the pool must change nothing. Without this step, a
  // board that counted every play would pass too.
  play(world.songs.charts.filter((chart) => !inPool.includes(chart)).slice(0, 300));
  expect(await look()).toEqual(before);
  play(inPool);
  const leads = { homeLeader: true, leader: true, coopLeader: true };
  expect(await look()).toEqual({ charts: 24, ...leads, own: 24 });
});

test("a week has players from its first minutes on", () => {
  // The new time is worked out while the spy still passes calls on to the real clock, so it is ten
  // minutes into the current week.
  const now = jest.spyOn(Date, "now").mockReturnValue(mondayOf(Date.now()) + 10 * minute);
  // The world has to be created before the clock is restored, or it would be filled for the real
  // time of the week.
  const { entries } = runningChallenge(createWorld());
  now.mockRestore();
  expect(standings(entries.main).length).toBeGreaterThan(20);
});

test("filters narrow a board, and a chart's scores tell what the board tells of it", async () => {
  const ask = createAsk(createService());
  const board = async (query: string) =>
    (await ask<WeeklyChallengeBoard>(`${weekly}/week/${query}`, "mina")).answer;
  const { answer: weeks } = await ask<WeeklyChallengeWeek[]>(`${weekly}/weeks`, "mina");
  expect(weeks).toHaveLength(12);
  expect(new Set(weeks.map(({ status }) => status))).toEqual(
    new Set(["active", "finalized", "cancelled"]),
  );
  // Counts are turned into numbers before they are compared. On a tie the later week in the list
  // is taken.
  const busiest = weeks
    .slice(1)
    .reduce((a, b) => (Number(a.participant_count) > Number(b.participant_count) ? a : b));

  const whole = await board(busiest.week_key);
  const singles = await board(`${busiest.week_key}?chart_mode=single&leaderboard_mode=single`);
  const advanced = await board(`${busiest.week_key}?skill_family=advanced`);
  const chartsOf = ({ groupedByLevel }: WeeklyChallengeBoard) =>
    Object.values(groupedByLevel ?? {}).flat();
  expect(whole.leaderboard).toHaveLength(Number(busiest.participant_count));
  expect(new Set(chartsOf(singles).map(({ mode }) => mode))).toEqual(new Set(["Single"]));
  // The skill family narrows the players but not the charts, of which there are still 24.
  // `chart_mode` above is what narrows the charts.
  expect(advanced.leaderboard?.length).toBeLessThan(Number(whole.leaderboard?.length));
  expect(chartsOf(advanced)).toHaveLength(24);

  // The chart with the most clears is the one most likely to have a full top three to compare.
  const [chart] = chartsOf(whole).sort((a, b) => Number(b.clearCount) - Number(a.clearCount));
  const { answer } = await ask<WeeklyChallengeChartScores>(
    `${weekly}/charts/${chart?.id}/scores`,
    "mina",
  );
  expect(answer.scores).toHaveLength(Number(chart?.participantCount));
  expect(answer.scores?.slice(0, 3).map(({ user_id }) => user_id)).toEqual(
    chart?.top3?.map(({ user_id }) => user_id),
  );
  expect((await ask(`${weekly}/week/1999-W01`, "mina")).status).toBe(404);
});

test("a player's history and the all-time records tell of past weeks what their boards tell", async () => {
  const world = createWorld();
  const player = world.byName("mina") as Account;
  // Awards are compared for finished weeks alone, since the standings of a running one can still
  // change.
  const past = challengesOf(world).filter((week) => !isRunning(week));
  const awards = past.flatMap(awardsOf);
  const own = awards.filter((award) => award.player === player);
  expect(new Set(awards.map(({ category }) => category)).size).toBe(6);
  const history = challengeHistoryOf(world, player);
  expect(history.length).toBeGreaterThan(4);
  // The order counts as well: the history has to list weeks, and the awards within them, as
  // `challengesOf` and `awardsOf` do.
  expect(history.flatMap(({ awards }) => awards)).toEqual(
    own.map(({ category, rank }) => ({ award_key: category, rank })),
  );

  const service = createService();
  const ask = createAsk(service);
  // A title that is chosen later takes no award away.
  for (const each of service.world.accounts) each.skill_title = "";
  const { answer } = await ask<WeeklyChallengeAllTimeSummary>(`${weekly}/summary`, "juno");
  // These awards come from `world`, the answer from the service's own. Accounts of two worlds are
  // different objects, so they are matched by username, which relies on both worlds being filled
  // alike.
  const podiums = Object.entries(Object.groupBy(awards, (award) => award.player.username));
  expect(answer.mostPodiums?.length).toBeGreaterThan(10);
  // Each award counts as one podium. The answer may name fewer players than have awards, but
  // everyone it names must have the right count.
  expect(podiums.map(([username, all]) => ({ username, value: all?.length }))).toEqual(
    expect.arrayContaining(
      (answer.mostPodiums ?? []).map(({ username, value }) => ({ username, value })),
    ),
  );
});
