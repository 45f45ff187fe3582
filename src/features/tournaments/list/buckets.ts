export type Bucket = "upcoming" | "live" | "completed";

const words: Readonly<Record<string, Bucket>> = {
  PENDING: "upcoming",
  SEEDING: "upcoming",
  UPCOMING: "upcoming",
  DRAFT: "upcoming",
  SETUP: "upcoming",
  COMPLETED: "completed",
  FINALIZED: "completed",
  ARCHIVED: "completed",
};

/** Where a tournament is listed, by its status word. */
export const bucketForPhase = (phase: string | null | undefined): Bucket =>
  words[String(phase ?? "").toUpperCase()] ?? "live";
