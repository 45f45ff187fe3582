/*
 * Reads a live profile through the service, then works it out again for three hours later. Nothing
 * is played in between, so time alone must end the session.
 */
import type { LiveProfile } from "@/api/records/live";
import { createAsk } from "./ask";
import { createService } from "./service";
import { liveProfileOf } from "./world/broadcasts";
import { hour } from "./world/time";

test("a live session that nobody plays in any more is over, with its recap", async () => {
  const service = createService();
  const { world } = service;
  const mina = world.players[0];
  const path = `/api/live/profile/${mina?.id}`;
  const { answer } = await createAsk(service)<LiveProfile>(path, "newcomer");
  const running = answer.active_session?.session;
  expect(running?.id).toBeDefined();
  expect(answer.ended_sessions).toHaveLength(3);
  // The later moment is handed over as an argument, so the clock itself needs no mock.
  const later = mina && liveProfileOf(world, mina, Date.now() + 3 * hour);
  expect(later?.active_session).toBeUndefined();
  // The same session has to come first among the ended ones.
  expect(later?.ended_sessions?.[0]).toMatchObject({ session: running, summary: { songCount: 8 } });
});
