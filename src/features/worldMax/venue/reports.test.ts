/*
 * Checks the title, line and doubt that `verificationOf` makes of a venue's counts. The rows show
 * what wins: closures over update requests, and those over confirmations, even 2 requests against
 * 9.
 */
import type { WorldMaxVerificationSummary } from "@/api/records/worldMax";
import { verificationOf } from "./reports";

const now = Date.parse("2026-03-02T12:00:00Z");
/**
 * Three hours before `now` if read as UTC, hence "3h ago" below. `now` is fixed, so the clock
 * doesn't matter.
 */
const last_verified_at = "2026-03-02 09:00:00";

test.each<[WorldMaxVerificationSummary | undefined, title: string, line: string, doubted: boolean]>(
  [
    [
      undefined,
      "Waiting for a local confirmation",
      "Visited recently? Help the next player.",
      false,
    ],
    [{ confirmed: 2 }, "Waiting for a local confirmation", "2 community confirmations", false],
    [{ confirmed: 1, last_verified_at }, "Confirmed 3h ago", "1 community confirmation", false],
    [{ last_verified_at: "soon" }, "Confirmed recently", expect.any(String), false],
    [
      { confirmed: 9, needs_update: 2, last_verified_at },
      "Some details may need an update",
      "2 update requests",
      true,
    ],
    [
      { needs_update: 2, closed: 1 },
      "Players have reported this venue closed",
      "1 closure report",
      true,
    ],
  ],
)("reports %j", (summary, title, line, isDoubted) => {
  expect(verificationOf(summary, now)).toEqual({ title, line, isDoubted });
});
