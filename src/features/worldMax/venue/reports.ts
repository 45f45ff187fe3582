import type { WorldMaxInstallation, WorldMaxVerificationSummary } from "@/api/records/worldMax";
import { plural } from "@/lib/labels";
import { reportAge } from "../labels";

/** What the players' reports say about a venue. Doubts come first. */
export function verificationOf(summary: WorldMaxVerificationSummary = {}, now: number) {
  const { closed = 0, needs_update = 0, confirmed = 0, last_verified_at } = summary;
  return {
    isDoubted: closed > 0 || needs_update > 0,
    title:
      closed > 0
        ? "Players have reported this venue closed"
        : needs_update > 0
          ? "Some details may need an update"
          : last_verified_at
            ? `Confirmed ${reportAge(last_verified_at, now)}`
            : "Waiting for a local confirmation",
    line:
      closed > 0
        ? plural(closed, "closure report")
        : needs_update > 0
          ? plural(needs_update, "update request")
          : confirmed > 0
            ? plural(confirmed, "community confirmation")
            : "Visited recently? Help the next player.",
  };
}

export type VenueReport = "confirmed" | "needs_update" | "closed";

/** Whether such a report has come in. Who confirms a venue once more changes only the time. */
export const hasReport = (
  kind: VenueReport,
  before: WorldMaxVerificationSummary = {},
  now: WorldMaxVerificationSummary = {},
) =>
  (now[kind] ?? 0) > (before[kind] ?? 0) ||
  (kind === "confirmed" && now.last_verified_at !== before.last_verified_at);

/** A setup without a quantity is one machine. */
export const machineCount = (installations: readonly WorldMaxInstallation[] = []) =>
  installations.reduce((sum, { quantity }) => sum + (Number(quantity) || 1), 0);
