/*
 * Builds the service's report from a phone position, with the time as ISO text in UTC and a null
 * accuracy left out as undefined, and sends it for foreground and background tracking alike.
 */
import type { ProximityReport } from "@/api/groups/checkins";
import { checkinsApi } from "@/api/registry";
import type { Position } from "@/platform/location";

export const proximityReport = (
  { timestamp, coords }: Position,
  checkinId: string,
  clientSessionId: string,
): ProximityReport => ({
  latitude: coords.latitude,
  longitude: coords.longitude,
  accuracy: coords.accuracy ?? undefined,
  observed_at: new Date(timestamp).toISOString(),
  checkin_id: checkinId,
  client_session_id: clientSessionId,
});

export const sendProximity = (report: ProximityReport) => checkinsApi.proximity(report);
