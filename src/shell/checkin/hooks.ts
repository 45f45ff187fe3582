/*
 * Connects a check-in with the life of the app: one hook sends positions while the app is in
 * front, the other hands the check-in to background tracking after every fetch. Neither writes
 * cached data itself; both invalidate queries, so that what is shown is read again. Coming back to
 * the front rereads the status too, as the visit may have ended meanwhile.
 */
import { type QueryClient, useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import { AppState } from "react-native";
import type { QueryKeys } from "@/api/queryKeys";
import type { Checkin } from "@/api/records/venue";
import { phoneLocation } from "@/platform/location";
import { syncBackgroundCheckin } from "./backgroundCheckin";
import { getCheckinClientSessionId } from "./clientId";
import { proximityReport, sendProximity } from "./proximity";
import { startCheckinProximityPoller } from "./proximityPoller";

const clockSlackMs = 5_000;
const maxAgeMs = 60_000;

type CheckinKey = Extract<keyof QueryKeys, `${string}checkin${string}`>;

const refresh = (client: QueryClient, ...keys: CheckinKey[]) => {
  for (const key of keys) void client.invalidateQueries({ queryKey: [key] });
};

/** Reports the phone's position during a visit while the app is open. Never asks for a permission. */
export function useCheckinProximity({ checkinId }: { checkinId?: string }) {
  const client = useQueryClient();
  useEffect(() => {
    if (!checkinId) return;
    const poller = startCheckinProximityPoller({
      active: AppState.currentState === "active",
      async ping(isCurrent) {
        if (!(await phoneLocation.isAllowed()) || !isCurrent()) return;
        const position = await phoneLocation.current();
        const age = Date.now() - position.timestamp;
        // With the clock at 100,000 ms, a position stamped from 40,000 to 105,000 is sent. The
        // range is negated so that an age of NaN is refused too. `isCurrent` is asked again after
        // each wait, as the visit or the app's state may have changed during it.
        if (!isCurrent() || !(age >= -clockSlackMs && age <= maxAgeMs)) return;
        const clientId = await getCheckinClientSessionId();
        if (!isCurrent()) return;
        const reply = await sendProximity(proximityReport(position, checkinId, clientId));
        // While the service still counts the phone as checked in, there is nothing to read again.
        // Otherwise the visit is over, and the queries that tell of it are out of date.
        if (!isCurrent() || reply.checked_in) return;
        refresh(client, "checkin-status", "checkin-active", "checkin-timeline", "checkin-history");
      },
    });
    const listener = AppState.addEventListener("change", (state) =>
      poller.setActive(state === "active"),
    );
    return () => {
      listener.remove();
      poller.stop();
    };
  }, [checkinId, client]);
}

/** Keeps background tracking in sync with the open check-in. */
export function useBackgroundCheckin({
  userId,
  checkin,
  ready,
  updatedAt,
}: {
  userId?: string;
  checkin: Checkin | null;
  ready: boolean;
  /** When the check-in was last fetched. Every fetch extends the tracking. */
  updatedAt: number;
}) {
  const client = useQueryClient();

  // biome-ignore lint/correctness/useExhaustiveDependencies: every fetch counts, even without changes
  useEffect(() => {
    if (!ready) return;
    // Runs after a failure as well, which may have left the tracking half changed.
    const readAgain = () => client.invalidateQueries({ queryKey: ["background-checkin", userId] });
    void syncBackgroundCheckin(userId, checkin).then(readAgain, readAgain);
  }, [userId, checkin, ready, updatedAt, client]);

  useEffect(() => {
    const listener = AppState.addEventListener("change", (state) => {
      if (state === "active") refresh(client, "checkin-status", "background-checkin");
    });
    return () => listener.remove();
  }, [client]);
}
