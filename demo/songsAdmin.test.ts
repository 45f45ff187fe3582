/*
 * Walks through three admin queues: proposed skills, songs without charts and songs without a
 * length. Each test reads its queue, acts on an entry and then checks the effect in the queue or
 * on the public pages. They share one service, so what one test changes is still changed in the
 * next.
 */
import type { MissingDurations, PendingSongList, SkillReviews } from "@/api/records/adminSongs";
import type { ChartDetail, SkillContributionStatus, SongLibrary } from "@/api/records/songs";
import { createAsk } from "./ask";
import { createService } from "./service";

const ask = createAsk(createService());

test("an approved proposal is on the chart's page, and its rivals are rejected", async () => {
  const queue = "/api/song-admin/skill-suggestions";
  const { answer } = await ask<SkillReviews>(`${queue}/pending?limit=25&offset=0`, "admin");
  const all = answer.suggestions ?? [];
  // Keeps proposals whose chart occurs more than once on this page and takes the first two. The
  // last check needs both to be for the same chart.
  const [chosen, rival] = all.filter(
    ({ chart }) => all.filter((other) => other.chart?.chart_id === chart?.chart_id).length > 1,
  );
  // The total counts the whole queue, not the page, which holds at most 25.
  expect(answer.total).toBe(30);
  const approve = (name: string) =>
    ask(`${queue}/${chosen?.id}/approve`, name, "POST", { review_note: "" });
  // The refused attempt must leave the proposal pending, or the admin's approval after it couldn't
  // succeed. The third call then finds it already decided.
  expect((await approve("bellhop")).status).toBe(403);
  expect((await approve("admin")).status).toBe(200);
  expect((await approve("admin")).status).toBe(409);

  const id = chosen?.chart?.chart_id;
  const page = await ask<ChartDetail>(`/api/songs/chart/${id}`);
  expect(page.answer.chart?.skills).toEqual(chosen?.skills);
  // Asked in the name of the rival's proposer, because the latest suggestion is the asking
  // player's own.
  const status = await ask<SkillContributionStatus>(
    `/api/song-admin/charts/${id}/skill-suggestions`,
    rival?.proposer?.username,
  );
  expect(status.answer.latest_suggestion?.status).toBe("rejected");
});

test("a song is in the library as long as it has charts", async () => {
  const path = "/api/song-admin/pending-songs";
  const { answer } = await ask<PendingSongList>(path, "admin");
  const [song] = answer.songs ?? [];
  const add = () =>
    ask<PendingSongList>(`${path}/${song?.id}/charts`, "admin", "POST", { mode: "CoOp", level: 2 });
  const isListed = async () =>
    (await ask<SongLibrary>("/api/songs/library")).answer.songs.some(
      ({ title }) => title === song?.title,
    );
  const chart = (await add()).answer.songs?.[0]?.charts?.[0];
  // The array is filled in order, so the second, refused add comes before the library is read.
  expect([(await add()).status, await isListed()]).toEqual([409, true]);
  await ask(`/api/song-admin/charts/${chart?.id}`, "admin", "DELETE");
  expect(await isListed()).toBe(false);
});

test("a song that gets its length leaves the queue", async () => {
  const path = "/api/songs/admin/durations";
  const read = () => ask<MissingDurations>(`${path}/missing?page=1&limit=50`, "admin");
  const { answer } = await read();
  await ask(path, "admin", "PUT", {
    song_group_key: answer.results?.[0]?.song_group_key,
    duration_seconds: 99,
  });
  // `answer` was read before the update and keeps the old total, so only the second number comes
  // from a new request.
  expect([answer.total, (await read()).answer.total]).toEqual([120, 119]);
});
