import type { CommunityEventSummary } from "@/api/records/events";

/** Of whoever goes: whether there is still something to sign. */
export const goingBadge = ({ viewer_confirmed }: CommunityEventSummary) =>
  viewer_confirmed ? "GOING" : "SIGN-OFF";

/** What the viewer has to know of an event in a list of many; undefined for all others. */
export function rsvpBadge(event: CommunityEventSummary) {
  if (event.is_cancelled) return "CANCELLED";
  if (!event.rsvp_enabled) return undefined;
  if (event.viewer_status === "going") return goingBadge(event);
  return event.viewer_status === "interested" ? "INTERESTED" : undefined;
}
