/*
 * Compares one account with three others through the head-to-head address, to make sure the demo
 * data covers a long, a minimal and an empty comparison, then checks that a filter narrows the
 * answer.
 */
import type { HeadToHeadResult } from "@/api/records/headToHead";
import { createAsk } from "./ask";
import { createService } from "./service";
import type { Account } from "./world/accounts";

test("there are rivals with many charts in common, with one and with none", async () => {
  const service = createService();
  const ask = createAsk(service);
  const idOf = (name: string) => (service.world.byName(name) as Account).id;
  const duel = async (rival: string, filter = "") => {
    const users = `user_a_id=${idOf("mina")}&user_b_id=${idOf(rival)}`;
    const path = `/api/songs/analytics/head-to-head?${users}${filter}`;
    return (await ask<Required<HeadToHeadResult>>(path, "mina")).answer;
  };
  const shared = async (rival: string) => (await duel(rival)).comparison.shared_chart_count;
  expect([await shared("theo.pads"), await shared("marisol"), await shared("newcomer")]).toEqual([
    200, 1, 0,
  ]);

  // The filter has to reach both parts of the answer: the series keep level 18 alone, with nothing
  // for doubles, and the song differences collapse to a single label. An empty list of differences
  // would fail too.
  const { level_series, top_song_diffs } = await duel("theo.pads", "&mode=Single&level=18");
  expect(level_series.both?.a).toEqual([expect.objectContaining({ level: 18 })]);
  expect(level_series.double).toEqual({ a: [], b: [] });
  expect(new Set(top_song_diffs.map(({ mode, level }) => `${mode} ${level}`))).toEqual(
    new Set(["Single 18"]),
  );
});
