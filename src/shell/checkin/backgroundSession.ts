import type { Position } from "@/platform/location";

/** The visit this phone is tracking. All times are in milliseconds since the epoch. */
export type BackgroundCheckinSession = {
  userId: string;
  checkinId: string;
  clientSessionId: string;
  checkedInAt: number;
  expiresAt: number;
  /** The timestamp of the last position the service accepted; 0 before the first. */
  lastSentAt: number;
};

const clockSlackMs = 5_000;
const maxAgeMs = 120_000;

const isText = (value: unknown) => typeof value === "string" && value !== "";

/** The stored session, or undefined if it is damaged. */
export function parseBackgroundCheckinSession(text?: string | null) {
  if (!text) return undefined;
  try {
    const session = JSON.parse(text) as BackgroundCheckinSession;
    const { userId, checkinId, clientSessionId, checkedInAt, expiresAt, lastSentAt } = session;
    const isWhole =
      [userId, checkinId, clientSessionId].every(isText) &&
      [checkedInAt, expiresAt, lastSentAt].every(Number.isFinite) &&
      expiresAt > checkedInAt;
    return isWhole ? session : undefined;
  } catch {
    return undefined;
  }
}

/** The newest position that is recent, taken during the visit and not yet reported. */
export function newestCheckinSample(
  samples: Position[],
  session: BackgroundCheckinSession,
  now: number,
) {
  const isUsable = ({ timestamp, coords }: Position) =>
    [timestamp, coords.latitude, coords.longitude].every(Number.isFinite) &&
    timestamp >= session.checkedInAt &&
    timestamp > session.lastSentAt &&
    timestamp <= now + clockSlackMs &&
    timestamp >= now - maxAgeMs &&
    Math.abs(coords.latitude) <= 90 &&
    Math.abs(coords.longitude) <= 180;
  return samples
    .filter(isUsable)
    .reduce<Position | undefined>(
      (newest, sample) => (newest && newest.timestamp >= sample.timestamp ? newest : sample),
      undefined,
    );
}
