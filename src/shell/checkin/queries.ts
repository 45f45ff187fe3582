import { queryOptions } from "@tanstack/react-query";
import type { Checkin } from "@/api/records/venue";
import { checkinsApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { asRecord, recordFrom } from "@/lib/records";
import { getBackgroundCheckinStatus } from "./backgroundCheckin";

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

/** Whether this phone ends the visit by itself. */
export const backgroundCheckinQuery = (userId: string | undefined) =>
  queryOptions({
    queryKey: ["background-checkin", userId],
    queryFn: () => getBackgroundCheckinStatus(String(userId)),
    // It only asks the phone.
    networkMode: "always",
  });
