import { type QueryClient, queryOptions } from "@tanstack/react-query";
import { setCached } from "@/api/cache";
import type { Checkin } from "@/api/records/venue";
import { checkinsApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { asRecord, recordFrom } from "@/lib/records";
import { within } from "@/lib/wait";
import { getBackgroundCheckinStatus, syncBackgroundCheckin } from "./backgroundCheckin";
import { hasOptedIn } from "./tracking";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "checkin-status": [userId: string | undefined];
    "background-checkin": [userId: string | undefined];
    // The venue's pages hold these. A visit that has ended by itself refreshes them.
    "checkin-active": [venue: string];
    "checkin-timeline": [venue: string, day: string];
    "checkin-history": [];
  }
}

/** The phone's store and its geofence take the id as text only. */
const readCheckin = recordReader<Checkin>({ id: text });

export async function fetchCheckinStatus() {
  const answer = recordFrom(await checkinsApi.myStatus());
  const checkin = asRecord(answer.checkin);
  return { ...answer, checkin: checkin && readCheckin(checkin) };
}

/** The user's open check-in, if any. */
export const checkinStatusQuery = (userId: string | undefined) =>
  queryOptions({
    queryKey: ["checkin-status", userId],
    queryFn: fetchCheckinStatus,
    refetchInterval: 30_000,
  });

const trackingMs = 3_000;

/**
 * For a check-in whose question is still open. Once it closes, people put the phone away, and Android starts no tracking
 * from the background. The visit's id comes only with a read: if that fails, or takes too long, the next one starts it.
 */
export async function trackNewVisit(client: QueryClient, userId: string | undefined) {
  const track = async () => {
    if (!userId || !(await hasOptedIn(userId))) return undefined;
    // A later answer tells of a visit that may have ended by then.
    const status = await within(trackingMs, fetchCheckinStatus());
    await syncBackgroundCheckin(userId, status.checkin);
    return status;
  };
  const status = await within(trackingMs, track()).catch(() => undefined);
  // A visit that is shown without its id would stop the tracking.
  if (status) setCached(client, checkinStatusQuery(userId).queryKey, status);
}

/** Whether this phone ends the visit by itself. */
export const backgroundCheckinQuery = (userId: string | undefined) =>
  queryOptions({
    queryKey: ["background-checkin", userId],
    queryFn: () => getBackgroundCheckinStatus(String(userId)),
    // It only asks the phone.
    networkMode: "always",
  });
