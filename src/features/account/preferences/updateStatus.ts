/*
 * Turns the updater's state into one line of text, trying the stages before the time of the last
 * check.
 */
import type { AutoUpdateState } from "@/shell/updates/updater";

type Status = Pick<AutoUpdateState, "stage" | "availability" | "error" | "lastCheckedAt">;

/** How the app stands against the newest package. */
export function updateStatus({ stage, availability, error, lastCheckedAt }: Status, now: number) {
  const latest = availability?.latest.version;
  if (stage === "checking") return "Checking…";
  if (stage === "available" && latest) return `Update available — v${latest}`;
  if (stage === "up-to-date") return "You’re on the latest version.";
  if (stage === "error" && error) return error;
  if (!lastCheckedAt) return "Tap to check for new builds.";
  const elapsed = now - lastCheckedAt;
  // Minutes are rounded, not cut: 90,001 ms is just over 1.5 and reads as 2m.
  return elapsed < 60_000 ? "Checked just now." : `Checked ${Math.round(elapsed / 60_000)}m ago.`;
}
