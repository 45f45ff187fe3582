import type {
  LiveChatMessage,
  LiveDirectoryEntry,
  LivePlay,
  LiveSession,
} from "@/api/records/live";
import { readWhole } from "@/lib/numbers";
import { asRecord } from "@/lib/records";
import { hoursAndMinutes } from "@/lib/time/ages";
import { minuteMs } from "@/lib/time/instants";
import { parseGrade } from "../grade/grades";

export const isLive = (session: LiveSession | null | undefined) => session?.status === "live";

/** The kinds of chat lines that the service writes about a song. */
const songLines = ["play", "request", "request_fulfilled", "request_queue", "vote_result"];

const trimmed = (value: unknown) => String(value ?? "").trim();

/** The kind of a chat line; empty for what people write. */
export const messageTypeOf = ({ message_type }: LiveChatMessage) =>
  trimmed(message_type).toLowerCase();

/** The song of a chat line; null if the line is a text. */
export function getStructuredSongPayload(message: LiveChatMessage) {
  const song = songLines.includes(messageTypeOf(message)) ? asRecord(message.metadata) : null;
  const songTitle = trimmed(song?.song_title);
  const mode = trimmed(song?.mode);
  const level = readWhole(song?.level);
  if (!song || !songTitle || !mode || level <= 0) return null;
  return {
    songTitle,
    mode,
    level,
    score: readWhole(song.score),
    grade: trimmed(song.grade),
    jacketUrl: trimmed(song.jacket_url),
    performer: trimmed(song.performed_by_username || song.performer_username),
  };
}

export type StructuredSongPayload = NonNullable<ReturnType<typeof getStructuredSongPayload>>;

/** For `useHideBlocked`. */
export const liveMessageOwner = ({ user_id }: LiveChatMessage) => user_id;
export const liveHost = ({ session, host }: LiveDirectoryEntry) =>
  session?.host_user_id ?? host?.id;

export function isPassingPlay({ score, grade }: LivePlay) {
  const { isBroken, normalized } = parseGrade(grade);
  return readWhole(score) > 0 && !isBroken && normalized !== "F";
}

/** "just started", "42m", "1h 5m" */
export function timeLive(ms: number) {
  return ms < minuteMs ? "just started" : hoursAndMinutes(ms / minuteMs);
}
