import type { LiveSessionSummary } from "./social";

export type LiveSession = { summary?: LiveSessionSummary | null };
