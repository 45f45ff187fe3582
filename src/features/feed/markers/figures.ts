import type { LiveSessionSummary, SessionShareEmbed } from "@/api/records/social";
import { fmtNum } from "@/lib/figures";

/** For counts of sessions, which may come as text and where null means 0. */
export const fmtCount = (value: unknown) =>
  fmtNum(value === null ? 0 : typeof value === "string" ? Number(value) : value);

export const joinFacts = (...texts: (string | null | undefined)[]) =>
  texts.filter(Boolean).join(" · ");

type Session = LiveSessionSummary | SessionShareEmbed;

export const scheduleOf = (session: Session) =>
  joinFacts(session.sessionDateLabel, session.sessionTimeRange, session.sessionDurationLabel);

/** The props of a tile that shows how many songs were cleared. */
export const clearsOf = ({ clearCount, songCount, clearRate }: Session) => ({
  value: `${fmtCount(clearCount)}/${fmtCount(songCount)}`,
  sub: typeof clearRate === "number" ? `${clearRate}%` : undefined,
});
