/*
 * Changes data of many kinds through one service, resets it and compares its answers with those of
 * a service that was never touched. The order matters: the answers must first differ from the
 * untouched ones and only then, after the reset, be equal to them.
 */
import type { MissingDurations, PendingSongList } from "@/api/records/adminSongs";
import type { PlaysNeedingHr } from "@/api/records/health";
import { createAsk } from "./ask";
import { createService, type Service } from "./service";

/** One that shares nothing with earlier ones. */
function createLoneService() {
  const made: Service[] = [];
  // Inside this call modules are loaded afresh, so whatever they keep at their top level is new as
  // well. Otherwise a change to shared data would show in both services and go unnoticed. The
  // callback can't return the service, so an array carries it out.
  jest.isolateModules(() => {
    made.push(jest.requireActual<typeof import("./service")>("./service").createService());
  });
  return made[0] as Service;
}

test("a reset undoes every change to what worlds share or take copies of", async () => {
  // The clock stands still, so that worlds created at different points of the test start from the
  // same moment and their times can be equal.
  jest.spyOn(Date, "now").mockReturnValue(Date.now());
  const service = createService();
  const ask = createAsk(service);

  const lengths = "/api/songs/admin/durations";
  const { answer: untimed } = await ask<MissingDurations>(`${lengths}/missing`, "admin");
  const song_group_key = untimed.results?.[0]?.song_group_key;
  await ask(lengths, "admin", "PUT", { song_group_key, duration_seconds: 99 });

  await ask("/api/song-admin/charts/1/tier", "admin", "PUT", { tier_name: "Unrecorded" });

  const newSongs = "/api/song-admin/pending-songs";
  const { answer: awaited } = await ask<PendingSongList>(newSongs, "admin");
  const chart = { mode: "Single", level: 12 };
  await ask(`${newSongs}/${awaited.songs?.[0]?.id}/charts`, "admin", "POST", chart);

  const { answer: lacking } = await ask<PlaysNeedingHr>("/api/health/plays-needing-hr", "mina");
  const play_id = lacking.plays?.[0]?.id;
  const heart = { play_id, source: "samples", hr_series: [99], hr_peak: 99 };
  await ask("/api/health/heart-rate", "mina", "POST", { plays: [heart] });

  await ask("/api/auth/me", "mina", "PUT", { description: "Gone tomorrow" });
  await ask("/api/auth/me", "theo.pads", "DELETE", { password: "tavoro" });

  // The id of the play comes from the first service but is used for both, which works because
  // worlds created at one moment give their plays the same ids.
  const read = (from: Service) =>
    Promise.all(
      [
        `${lengths}/missing`,
        "/api/songs/chart/1",
        "/api/songs/library",
        `/api/social/plays/${play_id}`,
        "/api/auth/me",
        "/api/social/feed?scope=global",
      ].map((path) => createAsk(from)(path, path.includes("admin") ? "admin" : "mina")),
    );
  const expected = await read(createLoneService());
  for (const [place, answer] of (await read(service)).entries()) {
    // A place that none of the changes reached would be equal after the reset in any case and
    // prove nothing.
    expect(answer).not.toEqual(expected[place]);
  }
  service.reset();
  expect(await read(service)).toEqual(expected);
});
