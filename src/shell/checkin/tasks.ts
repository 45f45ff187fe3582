/*
 * Defines the two tasks that the phone runs for background tracking. Both queue their work with
 * `serial`, so that it never overlaps with another queued job, and swallow its failures. A batch
 * of locations goes straight to `deliver`, whereas a geofence crossing brings no position and has
 * to fetch one first.
 */
import { backgroundLocation } from "@/platform/backgroundLocation";
import { type Position, phoneLocation } from "@/platform/location";
import {
  deliver,
  geofenceTask,
  loadSession,
  locationTask,
  mayReport,
  serial,
  stopInsideQueue,
} from "./tracking";

backgroundLocation.defineTask<{ locations?: Position[] }>(locationTask, ({ data, error }) =>
  serial(() => (error ? stopInsideQueue() : deliver(data?.locations ?? []))).catch(() => undefined),
);

backgroundLocation.defineTask<{ region?: { identifier?: string } }>(
  geofenceTask,
  async ({ data, error }) => {
    if (!error) await serial(() => reportCrossing(data?.region?.identifier)).catch(() => undefined);
  },
);

/** Reports a fresh position, so that the service decides whether the phone is still at the venue. */
async function reportCrossing(checkinId?: string) {
  const session = await loadSession();
  if (!session || session.expiresAt <= Date.now()) return stopInsideQueue();
  // A crossing that belongs to another visit's fence must not stop the present tracking.
  if (checkinId !== session.checkinId) return;
  if (!(await mayReport())) return stopInsideQueue();
  await deliver([await phoneLocation.current()]);
}
