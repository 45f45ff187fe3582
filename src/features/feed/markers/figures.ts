import type { LiveSessionSummary, SessionShareEmbed } from "@/api/records/social";
import { fmtNum } from "../item/feedItem";
import { asText } from "./markers";

/** The counts of sessions may come as text, and null stands for 0. Those of weekly challenges take `fmtNum`. */
export const fmtCount = (value: unknown) =>
  fmtNum(value === null ? 0 : typeof value === "string" ? Number(value) : value);

/** Those that there are, in one line. */
export const joinTexts = (...texts: unknown[]) => texts.map(asText).filter(Boolean).join(" · ");

type Session = LiveSessionSummary | SessionShareEmbed;

/** When a session was. */
export const scheduleOf = (session: Session) =>
  joinTexts(session.sessionDateLabel, session.sessionTimeRange, session.sessionDurationLabel);

/** How much of a session was passed, as value and small print of a tile. */
export const clearsOf = ({ clearCount, songCount, clearRate }: Session) => ({
  value: `${fmtCount(clearCount)}/${fmtCount(songCount)}`,
  sub: typeof clearRate === "number" ? `${clearRate}%` : undefined,
});
