import { getToken } from "@/api/tokenStore";
import { backgroundLocation } from "@/platform/backgroundLocation";
import type { Position } from "@/platform/location";
import { secureStore } from "@/platform/secureStore";
import { type BackgroundCheckinSession, parseBackgroundCheckinSession } from "./backgroundSession";
import { deliverBackgroundCheckinLocations } from "./delivery";
import { sendProximity } from "./proximity";

// Registered with the phone, which remembers them across app updates.
export const locationTask = "tavoro-checkin-location-v1";
export const geofenceTask = "tavoro-checkin-geofence-v1";
const sessionKey = "tavoro.checkin.background.session";

let tail: Promise<unknown> = Promise.resolve();

/** Runs jobs one after the other. A job must not wait for another one that it queues: that would be a deadlock. */
export function serial<T>(job: () => Promise<T>) {
  const run = tail.then(job);
  tail = run.catch(() => undefined);
  return run;
}

export const preferenceKey = (userId: string) => `tavoro.checkin.background.enabled.${userId}`;

export const hasOptedIn = async (userId: string) =>
  (await secureStore.get(preferenceKey(userId))) === "1";

/**
 * Undefined once the user has opted out: the stop that follows may have to wait for a running report, and the app may
 * be closed before its turn. Rejects if the secure store can't be read. A background report then changes nothing.
 */
export async function loadSession() {
  const session = parseBackgroundCheckinSession(await secureStore.get(sessionKey));
  return session && (await hasOptedIn(session.userId)) ? session : undefined;
}

export const saveSession = (session: BackgroundCheckinSession) =>
  secureStore.setForBackground(sessionKey, JSON.stringify(session));

/**
 * Stops tracking at once, as a queued job has to. With an id, only the tracking of that check-in. An unreadable session
 * is removed too: signing in waits for this, and would otherwise fail every time.
 */
export async function stopInsideQueue(checkinId?: string) {
  const session = await loadSession().catch(() => undefined);
  if (checkinId && session && session.checkinId !== checkinId) return;
  // First, as the store may fail.
  await Promise.allSettled([locationTask, geofenceTask].map(backgroundLocation.stop));
  await secureStore.remove(sessionKey);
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
