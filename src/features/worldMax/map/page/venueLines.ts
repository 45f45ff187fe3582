/*
 * Puts a venue's optional fields into short lines, each with a fallback so that no line stays
 * empty.
 */
import type { WorldMaxVenue } from "@/api/records/worldMax";
import { dateFormat } from "@/lib/time/dates";
import { dayMs, readTime } from "@/lib/time/instants";
import { addressLine } from "../../labels";

/**
 * The street address is used only if city and country give no line.
 */
export const compactAddress = ({ city, country, address }: WorldMaxVenue) =>
  addressLine(city, country) || address || "Community-added venue";

/** The version that can be played, else the first one. */
export function headlineVersion({ installations = [] }: WorldMaxVenue) {
  // Only the first active installation is asked. If it has no name, the first of the list answers,
  // whatever its status.
  const playable = installations.find(({ status }) => status === "active");
  return (
    playable?.game_version_name || installations[0]?.game_version_name || "Version unconfirmed"
  );
}

/** Players have reported that something is wrong. */
export const needsAttention = ({ closed_count = 0, needs_update_count = 0 }: WorldMaxVenue) =>
  closed_count > 0 || needs_update_count > 0;

const monthAndYear = dateFormat({ month: "short", year: "numeric" });

/**
 * The first rule that fits wins, so a report by players hides even a check made today.
 */
export function verificationLabel(venue: WorldMaxVenue, now: number) {
  const { closed_count = 0, needs_update_count = 0, last_verified_at } = venue;
  if (closed_count > 0) return "Reported closed";
  if (needs_update_count > 0) return "Details need an update";
  if (!last_verified_at) return "Not verified yet";
  const time = readTime(last_verified_at);
  if (Number.isNaN(time)) return "Community verified";
  // Whole spans of 24 hours, not calendar days: 23 hours after the check is still "today". A time
  // ahead of `now` gives a negative number and reads as today too.
  const days = Math.floor((now - time) / dayMs);
  if (days < 1) return "Verified today";
  if (days === 1) return "Verified yesterday";
  return days > 30 ? `Verified ${monthAndYear(time)}` : `Verified ${days} days ago`;
}
