import { getToken } from "@/api/tokenStore";
import { backgroundLocation } from "@/platform/backgroundLocation";
import type { Position } from "@/platform/location";
import { secureStore } from "@/platform/secureStore";
import { type BackgroundCheckinSession, parseBackgroundCheckinSession } from "./backgroundSession";
import { deliverBackgroundCheckinLocations } from "./delivery";
import { sendProximity } from "./proximity";

// The phone keeps these names across updates of the app.
export const locationTask = "tavoro-checkin-location-v1";
export const geofenceTask = "tavoro-checkin-geofence-v1";
const sessionKey = "tavoro.checkin.background.session";

let tail: Promise<unknown> = Promise.resolve();

/** Runs the job when all earlier ones have ended. A job that queues another and waits for it never ends. */
export function serial<T>(job: () => Promise<T>) {
  const run = tail.then(job);
  tail = run.catch(() => undefined);
  return run;
}

/** Fails when the phone can't read what it stored. A report from the background then changes nothing. */
export const loadSession = async () =>
  parseBackgroundCheckinSession(await secureStore.get(sessionKey));

export const saveSession = (session: BackgroundCheckinSession) =>
  secureStore.setForBackground(sessionKey, JSON.stringify(session));

/**
 * The stop for use within a queued job. With an id it leaves the tracking of another check-in alone. An unreadable
 * session ends like any other: a sign-in waits for this, and would fail for good.
 */
export async function stopInsideQueue(checkinId?: string) {
  const session = await loadSession().catch(() => undefined);
  if (checkinId && session && session.checkinId !== checkinId) return;
  await secureStore.remove(sessionKey);
  await Promise.allSettled([locationTask, geofenceTask].map(backgroundLocation.stop));
}

export const mayReport = async () => !!(await getToken()) && (await backgroundLocation.isAllowed());

export async function deliver(samples: Position[]) {
  if (!(await mayReport())) return stopInsideQueue();
  await deliverBackgroundCheckinLocations(samples, {
    now: Date.now,
    load: loadSession,
    save: saveSession,
    stop: stopInsideQueue,
    send: sendProximity,
  });
}
