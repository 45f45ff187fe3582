import type { PiugameSyncStatus } from "@/api/records/plays";
import type { Endpoints } from "../call.ts";
import { minute, serverTime } from "../world/time.ts";

/** What the service imports from the game's score site. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/piugame/sync-status/:user", (c) => {
    const player = world().account(c.req.param("user"));
    const lastPlay = world()
      .plays.of(player?.id ?? "")
      .at(-1);
    const synced = lastPlay ? serverTime(lastPlay.at + 20 * minute) : null;
    // Juno's plays come in, but she never had her best scores imported.
    const hasBests = !!lastPlay && player?.username !== "juno";
    return c.json({
      last_best_scores_sync: hasBests ? synced : null,
      last_recently_played_sync: synced,
      last_pumbility_sync: synced,
      sync_in_progress: null,
      sync_progress: 0,
      sync_total: 0,
      best_scores_imported: hasBests,
    } satisfies PiugameSyncStatus);
  });
};
