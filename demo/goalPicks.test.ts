/*
 * Asks for practice picks towards a goal and checks that they are repeatable, varied and true to
 * what they promise. The seed in the query decides the choice among possible picks. Two of the
 * tests add plays to the shared world and ask again, to see the answer follow the player's scores.
 */
import type { GoalPick, GoalRecommendationSet } from "@/api/records/goalPicks";
import { createAsk } from "./ask";
import { createService } from "./service";
import type { Account } from "./world/accounts";

const service = createService();
const ask = createAsk(service);
const picksOf = async (query: string, username = "mina") => {
  const path = `/api/songs/recommendations/goals?limit=12&${query}`;
  return (await ask<GoalRecommendationSet>(path, username)).answer;
};
const reasonsIn = ({ recommendations }: GoalRecommendationSet) =>
  new Set(recommendations?.map(({ reason_type }) => reason_type));

test("the same question gets the same picks, with every reason for its goal among them", async () => {
  const questions = [
    "goal=title&mode=double",
    "goal=title&mode=single",
    "goal=pumbility&mode=both",
  ];
  for (const question of questions) {
    const set = await picksOf(`${question}&seed=7`);
    expect(set.recommendations).toHaveLength(12);
    // Twelve picks must show four different reasons between them, for each of the three questions.
    expect(reasonsIn(set).size).toBe(4);
    expect(await picksOf(`${question}&seed=7`)).toEqual(set);
    expect(await picksOf(`${question}&seed=8`)).not.toEqual(set);
  }
});

test("the promised gain comes with the next grade", async () => {
  const { summary, recommendations = [] } = await picksOf("goal=pumbility&mode=both&seed=7");
  const [pick] = recommendations as [GoalPick];
  const [player, chart] = [service.world.byName("mina"), service.world.songs.chart(pick.chart_id)];
  if (!player || !chart) throw new Error();
  // This plays exactly what the pick asks for: with 940,000 now and 10,000 needed, the new score
  // is 950,000.
  service.world.plays.add(player, {
    chart,
    score: Number(pick.current_score) + Number(pick.score_needed),
  });
  const after = (await picksOf("goal=pumbility&mode=both&seed=7")).summary?.current_pumbility;
  const gain = Number(after) - Number(summary?.current_pumbility);
  // The rating may differ from the promise by less than 1 either way.
  expect(Math.abs(gain - Number(pick.pumbility_gain))).toBeLessThan(1);
});

test("players without scores, and those with every title, are told so", async () => {
  expect(await picksOf("goal=title", "newcomer")).toMatchObject({ status: "needs_import" });
  const { plays, songs, byName } = service.world;
  const hardest = songs.charts.filter(({ level }) => level > 22);
  // A perfect score on each chart from level 23 up is enough to complete the titles, without any
  // play on easier charts.
  const perfect = hardest.map((chart) => ({ chart, score: 1_000_000 }));
  plays.add(byName("Siti.R") as Account, perfect);
  expect(await picksOf("goal=title", "Siti.R")).toMatchObject({ status: "all_completed" });
});
