/*
 * Checks that leaderboards and scouting cards are drawn from the plays in the world. Each test
 * builds its own service, so the play added in the second can't change the sizes expected in the
 * first.
 */
import type { LevelLeaderboard, ScoutingCards } from "@/api/records/standings";
import { createAsk } from "./ask";
import { createService } from "./service";
import type { Account } from "./world/accounts";
import type { StepChart } from "./world/songs/songs";

test("an easy level has a long board, the hardest an empty one", async () => {
  const ask = createAsk(createService());
  const sizeOf = async (query: string) => {
    const path = `/api/songs/analytics/level-leaderboard?${query}`;
    return (await ask<LevelLeaderboard>(path, "mina")).answer.total_users;
  };
  expect(await sizeOf("mode=Single&level=9")).toBe(31);
  expect(await sizeOf("mode=Double&level=28")).toBe(0);
});

test("boards and scouting reports follow the plays", async () => {
  const service = createService();
  const { world } = service;
  const ask = createAsk(service);
  const newcomer = world.byName("newcomer") as Account;
  // Takes the same two readings before and after the play. A player missing from the board gives
  // an undefined place, and the unknown id "nobody" gives no card, which is why `reports` has one
  // entry and not two.
  const seen = async () => {
    const board = await ask<LevelLeaderboard>(
      "/api/songs/analytics/level-leaderboard?mode=Double&level=20",
      "mina",
    );
    const reports = await ask<ScoutingCards>(
      "/api/songs/analytics/scouting-cards",
      "mina",
      "POST",
      {
        user_ids: [newcomer.id, "nobody"],
      },
    );
    return {
      place: board.answer.leaderboard?.find(({ user_id }) => user_id === newcomer.id)?.rank,
      reports: Object.values(reports.answer.cards ?? {}).map(
        ({ coverage }) => coverage?.hasPiuData,
      ),
    };
  };
  expect(await seen()).toEqual({ place: undefined, reports: [false] });
  // Mode and level must be those of the board asked for above, or the new score would show up on
  // another board.
  const chart = world.songs.find("Paper Lantern", "Double", 20) as StepChart;
  // Goes straight into the world without a request, so the second reading passes only if the
  // answers reflect plays added since the first.
  world.plays.add(newcomer, { chart, score: 999_000 });
  expect(await seen()).toEqual({ place: 1, reports: [true] });
});
