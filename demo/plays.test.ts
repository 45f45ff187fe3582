/*
 * Follows a few plays of a player who starts with none through the song library, the chart page,
 * the account and the feed. One function gathers all those places into a plain object, so the test
 * can compare the state before, during and after as a whole. The plays are put into the world
 * directly and read back through requests.
 */
import type { User } from "@/api/records/account";
import type { FeedItem } from "@/api/records/social";
import type { ChartDetail, SongLibrary } from "@/api/records/songs";
import { createAsk } from "./ask";
import { createService } from "./service";
import type { Account } from "./world/accounts";
import type { StepChart } from "./world/songs/songs";

const service = createService();
const ask = createAsk(service);
const { world } = service;
const newcomer = world.byName("newcomer") as Account;
const chart = world.songs.find("Paper Lantern", "Double", 20) as StepChart;

/** What the newcomer's plays show in, all over the service. */
async function seen() {
  const library = await ask<SongLibrary>(`/api/songs/library?user_id=${newcomer.id}`);
  const page = await ask<ChartDetail>(
    `/api/songs/chart/${chart.id}?user_id=${newcomer.id}&follow_from_user_id=${world.byName("mina")?.id}`,
  );
  const me = await ask<User>("/api/auth/me", "newcomer");
  const feed = await ask<FeedItem[]>("/api/social/feed?scope=me", "newcomer");
  // The defaults only step in for fields that are missing; a field that is null gets past them,
  // hence the optional chaining below.
  const { friend_records = [], history = [], user_summary } = page.answer;
  return {
    library: library.answer.songs
      .flatMap(({ charts = [] }) => charts)
      .filter(({ best_score }) => best_score)
      .map(({ chart_id, best_score, best_grade }) => [chart_id, best_score, best_grade]),
    history: history?.length,
    best: user_summary?.best?.score,
    friend: friend_records?.find(({ user }) => user?.id === newcomer.id)?.best?.score,
    isRated: Number(me.answer.pumbility) > 0,
    news: feed.answer.map(({ type, song_title }) => [type, song_title]),
  };
}

test("plays that come in later count everywhere until they are taken away, and stay in the feed", async () => {
  // The chart page is asked for the records of those whom mina follows, so without this the
  // newcomer's score would not be found under "friend".
  await ask(`/api/social/follow/${newcomer.id}`, "mina", "POST");
  const nothing = await seen();
  expect(nothing).toMatchObject({ library: [], history: 0, isRated: false, news: [] });

  // A list adds several plays in one call: here a score from a minute ago and a stage break
  // without a score.
  world.plays.add(newcomer, [
    { chart, score: 951_000, at: Date.now() - 60_000 },
    { chart, is_stage_break: true },
  ]);
  world.plays.add(newcomer, { chart, score: 978_500 });
  // Newest first: 951,000 was the first clear and 978,500 beats it. The stage break counts in the
  // history, which reaches 3, but makes no news.
  const news = [
    ["upscore", "Paper Lantern"],
    ["clear", "Paper Lantern"],
  ];
  expect(await seen()).toEqual({
    library: [[chart.id, 978_500, "S+"]],
    history: 3,
    best: 978_500,
    friend: 978_500,
    isRated: true,
    news,
  });

  world.plays.removeAll(newcomer);
  // Everything must be as it was at the start, apart from the two news items, which outlive their
  // plays.
  expect(await seen()).toEqual({ ...nothing, news });
});
