import { AppState } from "react-native";
import type { Checkin } from "@/api/records/venue";
import { getToken, setToken } from "@/api/tokenStore";
import { readNumber } from "@/lib/numbers";
import { readTime } from "@/lib/time/instants";
import { backgroundLocation } from "@/platform/backgroundLocation";
import { phoneLocation } from "@/platform/location";
import { secureStore } from "@/platform/secureStore";
import { getCheckinClientSessionId } from "./clientId";
import {
  geofenceTask,
  hasOptedIn,
  loadSession,
  locationTask,
  preferenceKey,
  saveSession,
  serial,
  stopInsideQueue,
} from "./tracking";

type BackgroundCheckinStatus = {
  /** The user has opted in. */
  enabled: boolean;
  supported: boolean;
  permissionGranted: boolean;
  /** The phone tells the app only roughly where it is. */
  approximate: boolean;
  running: boolean;
};

const sessionMs = 24 * 60 * 60_000;
const updateMs = 5 * 60_000;
const minRadius = 250;
const notice = {
  title: "Tavoro · Automatic checkout",
  body: "Checking your dojo visit. Location stops after checkout or when you turn this off.",
};

/** Starts, extends or stops tracking, depending on the user's open check-in. */
export const syncBackgroundCheckin = (userId?: string, checkin?: Checkin | null) =>
  serial(async () => {
    if (!userId || !checkin || !(await hasOptedIn(userId))) return stopInsideQueue();
    if (!(await backgroundLocation.isAllowed()) || !(await phoneLocation.isSwitchedOn())) {
      return stopInsideQueue();
    }
    // Android refuses to start this from the background.
    if (AppState.currentState !== "active") return;

    const clientSessionId = await getCheckinClientSessionId();
    const visit = trackableVisit(checkin, clientSessionId);
    if (!visit) return stopInsideQueue();
    await track({ ...visit, userId, clientSessionId });
  });

/** Undefined if the check-in was made on another phone, or if its venue has no coordinates. */
function trackableVisit(checkin: Checkin, clientSessionId: string) {
  const { venue_latitude: latitude, venue_longitude: longitude } = checkin;
  // Times are in UTC, with or without a Z. With any other time zone this becomes unreadable.
  const checkedInAt = readTime(`${String(checkin.checked_in_at).replace(/Z$/, "")}Z`);
  if (checkin.client_session_id && checkin.client_session_id !== clientSessionId) return undefined;
  if (typeof latitude !== "number" || typeof longitude !== "number") return undefined;
  if (![latitude, longitude, checkedInAt].every(Number.isFinite)) return undefined;
  const radius = Math.max(minRadius, readNumber(checkin.proximity_radius_m));
  return { checkedInAt, venue: { identifier: checkin.id, latitude, longitude, radius } };
}

type Visit = NonNullable<ReturnType<typeof trackableVisit>> & {
  userId: string;
  clientSessionId: string;
};

async function track({ userId, clientSessionId, checkedInAt, venue }: Visit) {
  const checkinId = venue.identifier;
  // If it can't be read, nothing is lost: it is overwritten below.
  const stored = await loadSession().catch(() => undefined);
  const isSame = stored?.userId === userId && stored.checkinId === checkinId;
  await saveSession({
    userId,
    checkinId,
    clientSessionId,
    checkedInAt,
    expiresAt: Date.now() + sessionMs,
    lastSentAt: isSame ? stored.lastSentAt : 0,
  });
  const goesOn = async (task: string) => isSame && (await backgroundLocation.isRunning(task));
  try {
    if (!(await goesOn(locationTask))) {
      await backgroundLocation.startUpdates(locationTask, updateMs, notice);
    }
    if (!(await goesOn(geofenceTask))) await backgroundLocation.startGeofence(geofenceTask, venue);
  } catch (error) {
    await stopInsideQueue(checkinId);
    throw error;
  }
}

/** Without an id, stops whatever is being tracked. */
export const stopBackgroundCheckin = (checkinId?: string) =>
  serial(() => stopInsideQueue(checkinId));

/** Asks for the permissions and stores the choice. Tracking starts with the next sync. */
export async function enableBackgroundCheckin(userId: string) {
  if (!(await backgroundLocation.isSupported())) {
    throw new Error("Install the latest Tavoro app to enable automatic checkout.");
  }
  if (!(await phoneLocation.askPermission())) {
    throw new Error(
      "Allow location access to enable automatic checkout. You can still check out manually.",
    );
  }
  if (!(await backgroundLocation.askPermission())) {
    throw new Error(
      "In Settings, allow location “Always” or “Allow all the time”, then try again. Manual checkout remains available.",
    );
  }
  const token = await getToken();
  if (!token) throw new Error("Sign in again before enabling automatic checkout.");
  // Store it again: older versions stored it so that it can't be read while the phone is locked.
  await setToken(token);
  await secureStore.setForBackground(preferenceKey(userId), "1");
}

export async function disableBackgroundCheckin(userId: string) {
  await secureStore.remove(preferenceKey(userId));
  // At once, as a report may hold up the queue for half a minute, and once more behind a sync that may be starting it.
  await stopInsideQueue();
  void stopBackgroundCheckin().catch(() => undefined);
}

export async function getBackgroundCheckinStatus(userId: string): Promise<BackgroundCheckinStatus> {
  const supported = await backgroundLocation.isSupported();
  const enabled = await hasOptedIn(userId);
  const permissionGranted = await backgroundLocation.isAllowed();
  const approximate = await phoneLocation.isApproximate();
  const session = await loadSession();
  const isTracked = supported && session?.userId === userId && session.expiresAt > Date.now();
  const running = isTracked && (await backgroundLocation.isRunning(locationTask));
  return { enabled, supported, permissionGranted, approximate, running };
}
