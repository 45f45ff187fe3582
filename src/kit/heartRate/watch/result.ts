import { SessionOver } from "@/api/session";
import { describeError } from "@/lib/errors";
import { healthKit } from "./healthKit";

/** Why heart rates weren't uploaded. */
type Failure =
  /** The user doesn't let the app read heart rates. */
  | { state: "denied" }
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
export async function refusedAccess(): Promise<Failure | undefined> {
  if (!(await healthKit.isAvailable())) return { state: "unavailable" };
  if (!(await healthKit.requestPermissions())) return { state: "denied" };
  return undefined;
}

export const failed = (error: unknown): Failure =>
  error instanceof SessionOver
    ? { state: "unavailable" }
    : { state: "error", message: describeError(error).slice(0, 200) };
