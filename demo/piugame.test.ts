/*
 * Goes through linking a score site account and importing scores from it, as a newcomer and as a
 * player who already has scores. An import is started by one request and goes on after the answer,
 * so its progress is followed by asking for the status. The pace decides how long it takes, and
 * each test sets it first. There is no reset between the tests, which therefore use different
 * players.
 */
import type { PiugameSyncStatus } from "@/api/records/plays";
import type { SongLibrary } from "@/api/records/songs";
import { createAsk } from "./ask";
import { createService } from "./service";
import { pace } from "./world/pace";

const service = createService();
const ask = createAsk(service);
const idOf = (username: string) => service.world.byName(username)?.id;

const send = (username: string, path: string, body?: object, method = "POST") =>
  ask<Record<string, unknown>>(`/api/piugame/${path}`, username, method, body);

const status = async (username: string) =>
  (await ask<PiugameSyncStatus>(`/api/piugame/sync-status/${idOf(username)}`, username)).answer;

/** The charts on which the song list shows a score. */
async function scored(username: string) {
  const { answer } = await ask<SongLibrary>(`/api/songs/library?user_id=${idOf(username)}`);
  const charts = answer.songs.flatMap((song) => song.charts ?? []);
  return charts.filter(({ best_score }) => best_score).map(({ chart_id }) => chart_id);
}

async function importBests(username: string) {
  // Slow enough to be met while it runs.
  pace.factor = 0.1;
  expect((await send(username, "sync/best-scores")).status).toBe(202);
  // The total is still 0 at this point: the import has begun but does not yet know its size.
  expect(await status(username)).toMatchObject({ sync_in_progress: "best-scores", sync_total: 0 });
  expect((await send(username, "sync/best-scores")).status).toBe(409);
  pace.factor = 0;
  const counts = new Set<unknown>();
  for (let now = await status(username); now.sync_in_progress; now = await status(username)) {
    // Counts are gathered only once the total is known. More than two different ones prove that
    // scores become visible bit by bit, not all at the end.
    if (now.sync_total) counts.add((await scored(username)).length);
    // Gives the import, which runs in the same process, a turn before the next look.
    await new Promise((resolve) => setTimeout(resolve));
  }
  expect(counts.size).toBeGreaterThan(2);
}

test("a newcomer links the score site and has their scores imported", async () => {
  pace.factor = 0;
  const login = { piugame_username: "me", piugame_password: "wrong" };
  expect((await send("newcomer", "credentials", login)).status).toBe(400);
  // The refused login has linked nothing, so there is no account to import from.
  expect((await send("newcomer", "sync/best-scores")).status).toBe(400);
  await send("newcomer", "credentials", { ...login, piugame_password: "right" });
  await importBests("newcomer");
  expect(await scored("newcomer")).toHaveLength(240);
  expect(await status("newcomer")).toMatchObject({ best_scores_imported: 1 });
});

test("recent plays come in twice; another game id or an unlinked login takes all away, until the next import", async () => {
  pace.factor = 0;
  const feed = () => ask<{ type: string }[]>("/api/social/feed?scope=me", "mina");
  const recent = async () => (await send("mina", "sync/recently-played")).answer;
  const before = (await feed()).answer;
  expect(await recent()).toEqual({ plays_count: 8, scores_updated: 3 });
  const after = (await feed()).answer;
  // The whole import adds a single item on top of the feed, although it brought 8 plays.
  expect(after.slice(1)).toEqual(before);
  expect(after[0]?.type).toBe("upscore");
  expect(await recent()).toEqual({ plays_count: 8, scores_updated: 3 });
  expect(await recent()).toEqual({ plays_count: 0, scores_updated: 0 });

  const own = await scored("mina");
  const { answer } = await send("mina", "game-ids", undefined, "GET");
  const [first, second] = answer.game_ids as { game_no: number }[];
  expect(await send("mina", "game-ids/select", second)).toMatchObject({
    answer: { resync_required: true },
  });
  expect(await scored("mina")).toEqual([]);
  // Two imports with new plays have put two items on top. What lies below them is unchanged, so
  // the feed keeps its older items even though the scores are gone.
  expect((await feed()).answer.slice(2)).toEqual(after.slice(1));
  await importBests("mina");
  expect(await scored("mina")).toHaveLength(240);

  await send("mina", "game-ids/select", first);
  await send("mina", "credentials", undefined, "DELETE");
  expect(await status("mina")).toMatchObject({ last_pumbility_sync: null });
  await send("mina", "credentials", { piugame_username: "me", piugame_password: "right" });
  await importBests("mina");
  // Taken before the switch, this list must come back exactly, in the same order, once the first
  // game id is chosen and imported again.
  expect(await scored("mina")).toEqual(own);
});
