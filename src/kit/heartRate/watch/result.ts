import type { Id } from "@/api/address";
import { SessionOver } from "@/api/session";
import { describeError } from "@/lib/errors";
import { healthKit } from "./healthKit";
import { askForHeartRates, belongsToOthers } from "./owner";

/** Why heart rates weren't uploaded. */
type Failure =
  /** The user doesn't let the app read heart rates. */
  | { state: "denied" }
  /** They are another account's, until the user asks for them. */
  | { state: "others" }
  /** No health store on this phone, or nobody is signed in any more. */
  | { state: "unavailable" }
  | { state: "error"; message: string };

export type BackfillResult =
  Failure | { state: "done"; matched: number; days: number; totalPlays: number };

export type HeartRateSyncResult =
  | BackfillResult
  | { state: "uploaded"; uploaded: number }
  /** No watch has recorded any of the plays. */
  | { state: "no-data" };

/** Asks the user for access if necessary. Without it, returns why there is none. */
export async function refusedAccess(userId: Id): Promise<Failure | undefined> {
  if (!(await healthKit.isAvailable())) return { state: "unavailable" };
  if (await belongsToOthers(userId)) return { state: "others" };
  if (!(await askForHeartRates(userId))) return { state: "denied" };
  return undefined;
}

export const failed = (error: unknown): Failure =>
  error instanceof SessionOver
    ? { state: "unavailable" }
    : { state: "error", message: describeError(error).slice(0, 200) };
