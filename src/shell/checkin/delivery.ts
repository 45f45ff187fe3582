/*
 * Takes a batch of positions from the phone, reports the best one and ends the tracking once the
 * visit is over. Storage, clock and network come in as functions. Since the session may change
 * during each wait, it is loaded again before the sending and before the saving.
 */
import type { ProximityReport } from "@/api/groups/checkins";
import type { ProximityReply } from "@/api/records/venue";
import type { Position } from "@/platform/location";
import { type BackgroundCheckinSession, newestCheckinSample } from "./backgroundSession";
import { proximityReport } from "./proximity";

type BackgroundDeliveryPorts = {
  now: () => number;
  load: () => Promise<BackgroundCheckinSession | undefined>;
  save: (session: BackgroundCheckinSession) => Promise<void>;
  /** With an id, only stops the tracking of that check-in. */
  stop: (checkinId?: string) => Promise<void>;
  send: (report: ProximityReport) => Promise<ProximityReply>;
};

const minGapMs = 60_000;
const endings = ["different_checkin", "different_client_session"];

/**
 * A reply with `checked_in` and the reason "different_checkin" is refused, unless `tracked` is
 * true as well.
 */
const isAccepted = ({ checked_in, tracked, reason = "" }: ProximityReply) =>
  !!checked_in && (!!tracked || !endings.includes(reason));

const isSignedOut = (error: unknown) =>
  [401, 403].includes(Number((error as { status?: unknown } | null)?.status));

/** Reports the newest position of a batch. Stops tracking when the visit is over. */
export async function deliverBackgroundCheckinLocations(
  samples: Position[],
  { now, load, save, stop, send }: BackgroundDeliveryPorts,
) {
  const session = await load();
  // Without a session there is no id to pass, so whatever is still running is stopped.
  if (!session || session.expiresAt <= now()) return stop(session?.checkinId);

  const sample = newestCheckinSample(samples, session, now());
  // Measured between positions, not by the clock.
  if (!sample || sample.timestamp - session.lastSentAt < minGapMs) return;

  const { userId, checkinId, clientSessionId } = session;
  const loadSame = async () => {
    const stored = await load();
    return stored?.userId === userId && stored.checkinId === checkinId ? stored : undefined;
  };
  if (!(await loadSame())) return;

  try {
    const reply = await send(proximityReport(sample, checkinId, clientSessionId));
    if (!isAccepted(reply)) return await stop(checkinId);
    // Saving the copy from before the sending could bring back a stopped session or undo an
    // extended `expiresAt`.
    const stored = await loadSame();
    if (stored) await save({ ...stored, lastSentAt: sample.timestamp });
  } catch (error) {
    // Other errors may be temporary: the next batch tries again.
    if (isSignedOut(error)) await stop(checkinId);
  }
}
