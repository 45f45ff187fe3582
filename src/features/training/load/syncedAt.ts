import { ageBy } from "@/lib/time/ages";

const age = ageBy({ justNow: "just now", suffix: " ago" });

/** How long ago the player's plays were last synced. */
export const fmtSyncedAt = (time: string | null | undefined, now: number) =>
  time ? age(time, now) : "never";
