import type { LiveSessionSummary } from "./social";

export type LiveSession = { summary?: LiveSessionSummary | null };

/** A player's live sessions. */
export type LiveProfile = { active_session?: LiveSession | null };
