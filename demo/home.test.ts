/*
 * Checks that figures shown in different places come from the same plays: the most played songs, a
 * song's own statistics and the live sessions. Reading must not change them, and one added play
 * must show in all three.
 */
import type { LiveDirectory } from "@/api/records/live";
import type { MostPlayed, TavoroSongStats } from "@/api/records/songPlays";
import { createAsk } from "./ask";
import { createService } from "./service";
import type { Account } from "./world/accounts";
import type { StepChart } from "./world/songs/songs";

/**
 * Both tests share this world, so they compare with what they read beforehand and not with fixed
 * totals.
 */
const service = createService();
const ask = createAsk(service);
const { world } = service;

test("a song's plays are the same before and after the song of the week is read", async () => {
  const read = async () => (await ask<MostPlayed>("/api/songs/most-played?limit=60")).answer;
  const before = await read();
  await ask("/api/social/song-of-week", "mina");
  expect(await read()).toEqual(before);
});

test("an imported play counts at once for its song, and is the last one of the running session", async () => {
  // The statistics are asked for the title that leads the list at that moment, which makes the two
  // play counts comparable.
  const look = async () => {
    const played = await ask<MostPlayed>("/api/songs/most-played?limit=1");
    const [top] = played.answer.songs ?? [];
    const stats = `/api/songs/tavoro-song-stats?title=${encodeURIComponent(String(top?.title))}`;
    const { answer } = await ask<TavoroSongStats>(stats);
    const live = await ask<LiveDirectory>("/api/live/sessions?limit=6");
    return { top, stats: answer, live: live.answer.sessions ?? [] };
  };
  const before = await look();
  expect(before.stats.total_plays).toBe(before.top?.play_count);
  expect(before.live.map(({ session }) => session?.status)).toEqual([
    "live",
    "live",
    "live",
    "ended",
    "ended",
    "ended",
  ]);

  // The song already leads the list, so one more play keeps it there and its count can be expected
  // to rise by exactly 1.
  const chart = world.songs.find(String(before.top?.title), "Single", 18) as StepChart;
  world.plays.add(world.byName("mina") as Account, { chart, score: 976_543 });
  const after = await look();
  expect(after.top?.play_count).toBe(Number(before.top?.play_count) + 1);
  expect(after.stats.total_plays).toBe(after.top?.play_count);
  // The play was added to the world's plays without naming a session. It is still expected as the
  // last one of the session its player hosts, recognised by its song and score.
  const [own] = after.live.filter(({ session }) => session?.host?.username === "mina");
  expect(own?.last_play).toMatchObject({ song_title: before.top?.title, score: 976_543 });
});
