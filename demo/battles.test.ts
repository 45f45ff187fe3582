/*
 * Plays battles and the chart randomizer through the API, with mina as host and dax and walnut as
 * the players. `open` creates a battle and returns its path, to which the tests append the
 * actions. The world is replaced before each test, so `idOf` looks accounts up at the moment of
 * use.
 */
import type { Duel } from "@/api/records/battles";
import type { CompetitionRecord } from "@/api/records/competitions";
import type { Dashboard } from "@/api/records/contests";
import type { DrawnChart } from "@/api/records/tools";
import { createAsk } from "./ask";
import { createService } from "./service";

const service = createService();
const ask = createAsk(service);
const idOf = (name: string) => String(service.world.byName(name)?.id);

beforeEach(service.reset);

async function open(is_public: boolean) {
  const [one, other] = ["dax", "walnut"];
  const setup = {
    ...{ name: "dax vs walnut", mode: "singles", best_of: 1, is_public },
    ...{ player1_name: one, player1_user_id: idOf(one) },
    ...{ player2_name: other, player2_user_id: idOf(other) },
  };
  const { answer } = await ask<Duel>("/api/duels", "mina", "POST", setup);
  return `/api/duels/${answer.id}`;
}

test("a private battle is there for its host and players alone, on every list", async () => {
  const battle = await open(false);
  const { id } = (await ask<Duel>(battle, "mina")).answer;
  // Gives the status of the battle's own page, then whether the dashboard and dax's record list
  // it. Visitors get the status alone, as the two lists aren't requested for them.
  const seenBy = async (viewer?: string) => {
    const alone = await ask<Duel>(battle, viewer);
    if (!viewer) return [alone.status];
    const { duels } = (await ask<Dashboard>("/api/dashboard", viewer)).answer;
    const { duelStats } = (
      await ask<CompetitionRecord>(`/api/auth/user/${idOf("dax")}/stats`, viewer)
    ).answer;
    // A list that is missing gives undefined instead of false, so an expected `false` also proves
    // that the list was there.
    const isListed = [duels, duelStats?.map(({ duel }) => duel)].map((list) =>
      list?.some((each) => each?.id === id),
    );
    return [alone.status, ...isListed];
  };
  expect(await seenBy("walnut")).toEqual([200, true, true]);
  // Strangers get a 404 and not a 403, which would tell them that the battle exists.
  expect(await seenBy("theo.pads")).toEqual([404, false, false]);
  expect(await seenBy()).toEqual([404]);
  // Playing in a battle isn't enough to publish it: dax is refused, and the host succeeds right
  // after.
  expect((await ask(`${battle}/visibility`, "dax", "PATCH", { is_public: true })).status).toBe(403);
  await ask(`${battle}/visibility`, "mina", "PATCH", { is_public: true });
  expect(await seenBy("theo.pads")).toEqual([200, true, true]);
  expect(await seenBy()).toEqual([200]);
});

test("a battle has each song once, and waits for the scores of each chart", async () => {
  const battle = await open(true);
  const draw = () => ask(`${battle}/draw`, "mina", "POST", { level: 25, draw_mode: "any" });
  const titles: unknown[] = [];
  // Each round draws a chart, checks that a second draw is refused with 409 while scores are
  // missing, then enters them. The loop ends when a draw fails although every earlier chart has
  // its scores.
  while ((await draw()).status === 200) {
    expect((await draw()).status).toBe(409);
    const entry = (await ask<Duel>(battle)).answer.songs?.at(-1);
    titles.push(entry?.song_title);
    const score = { song_entry_id: entry?.id, player1_score: 1_000_000, player2_score: 0 };
    expect((await ask(`${battle}/score`, "mina", "POST", score)).status).toBe(200);
  }
  // Without this, a first draw that fails would leave the list empty and the check for repeated
  // titles would pass.
  expect(titles.length).toBeGreaterThan(0);
  expect(new Set(titles).size).toBe(titles.length);
  await ask(`${battle}/end`, "mina", "POST");
  expect((await ask<Duel>(battle)).answer).toMatchObject({
    status: "COMPLETED",
    winner: "player1",
  });
});

test("the randomizer deals each song once, until none is left", async () => {
  const dealt: DrawnChart["chart"][] = [];
  // The charts dealt so far go along with each request, but `exclude_song_titles` stays empty. So
  // leaving out a chart has to leave out the other charts of its song too.
  for (;;) {
    const { status, answer } = await ask<DrawnChart>(
      "/api/tools/chart-randomizer/draw",
      "mina",
      "POST",
      {
        modes: ["Double"],
        min_level: 26,
        max_level: 27,
        exclude_chart_ids: dealt.map((chart) => chart?.id),
        exclude_song_titles: [],
      },
    );
    if (status !== 200) break;
    dealt.push(answer.chart);
  }
  // A song with both a Double 26 and a Double 27 appears once here, and so must be dealt once.
  // Titles are sorted below because the order of the draws doesn't matter.
  const songs = service.world.songs.songs.filter(({ charts }) =>
    charts.some(({ mode, level }) => mode === "Double" && (level === 26 || level === 27)),
  );
  expect(dealt.map((chart) => chart?.title).sort()).toEqual(songs.map(({ title }) => title).sort());
});
