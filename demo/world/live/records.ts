/*
 * Turns live rooms into the records that the API gives out: one session in full, the directory,
 * and the sessions on a profile. Nothing here changes a room; each record is computed from its
 * present state, so viewers, recap and latest play are as of the call. The directory and the
 * profile first drop the unlisted rooms that the viewer doesn't play in, then share the conversion
 * of sessions and latest plays.
 */
import type {
  LiveChatMessage,
  LiveDirectoryEntry,
  LiveParticipant,
  LivePlay,
  LiveProfile,
  LiveSession,
  LiveSessionDetail,
} from "@/api/records/live";
import { parseYouTubeUrl } from "@/kit/replay/youTube";
import { type Account, asPerson } from "../accounts.ts";
import { progressOf } from "../feed/playNews.ts";
import { asPlay, type WorldPlay } from "../plays.ts";
import { ratingOf } from "../rating.ts";
import { serverTime } from "../time.ts";
import type { World } from "../world.ts";
import type { ChatLine } from "./chat.ts";
import { type LiveRoom, liveRoomsOf, messagesIn, playersOf, recapOf, viewersOf } from "./rooms.ts";

/**
 * Cohosts who have left stay in this list with the status left, while cohost_count leaves them
 * out. With three cohosts of whom one has left, there are four participants and a count of 2.
 */
function participantsOf({ host, cohosts }: LiveRoom): LiveParticipant[] {
  const participant = (player: Account, role: string, status: string) => {
    const { id, ...person } = asPerson(player);
    return { user_id: id, role, status, ...person };
  };
  return [
    participant(host, "owner", "active"),
    ...cohosts.map(({ player, hasLeft }) =>
      participant(player, "cohost", hasLeft ? "left" : "active"),
    ),
  ];
}

/** `origin` is the service's address, which the pictures of streams come with. */
export const asSession = (room: LiveRoom, origin: string): LiveSession => ({
  id: room.id,
  title: room.title,
  session_type: "live",
  status: room.endedAt ? "ended" : "live",
  host_user_id: room.host.id,
  host: { ...asPerson(room.host), nationality: room.host.nationality },
  participants: participantsOf(room),
  cohost_count: playersOf(room).length - 1,
  stream_url: room.streamUrl,
  youtube_video_id: parseYouTubeUrl(room.streamUrl).videoId,
  thumbnail_url:
    room.endedAt && !room.streamUrl
      ? null
      : new URL(`/pictures/stage/${encodeURIComponent(room.host.username)}.svg`, origin).href,
  is_unlisted: room.isUnlisted,
  viewer_count: room.endedAt ? null : viewersOf(room),
  viewer_peak: room.mostViewers,
  started_at: serverTime(room.startedAt),
  ended_at: room.endedAt ? serverTime(room.endedAt) : null,
});

/**
 * The id is the play's position in the room, counted from 1 with the oldest first; the play's own
 * id goes into play_id. Callers have to pass the position in room.plays, or the same play gets
 * different ids in different views.
 */
const asLivePlay = ({ host }: LiveRoom, play: WorldPlay, place: number): LivePlay => ({
  ...asPlay(play),
  id: place + 1,
  play_id: play.id,
  background_url: play.chart.song.jacket,
  participant_role: play.player === host ? "host" : "cohost",
  rating: Math.round(ratingOf(play)),
});

function asMessage({ id, author, isHost, text, type, song }: ChatLine): LiveChatMessage {
  // A line without an author gets the name System and no user id.
  const { id: user_id, ...person } = author ? asPerson(author) : { id: null, username: "System" };
  return {
    id,
    user_id,
    ...person,
    message: text,
    message_type: type ?? "",
    metadata: song ?? null,
    is_system: !author,
    is_host: isHost,
  };
}

/**
 * Numbers first and reverses afterwards: three plays come out with the ids 3, 2, 1. The reversal
 * works on the new array, so room.plays keeps its order.
 */
const playsOf = (room: LiveRoom) =>
  room.plays.map((play, place) => asLivePlay(room, play, place)).reverse();

/** All that the room shows. */
export function detailOf(room: LiveRoom, origin: string): LiveSessionDetail {
  const plays = playsOf(room);
  return {
    session: asSession(room, origin),
    summary: recapOf(room),
    last_play: plays[0] ?? null,
    plays,
    messages: room.chat.map(asMessage),
  };
}

/** The latest play, with what it was worth. */
function lastPlay({ plays }: World, room: LiveRoom): LivePlay | null {
  const play = room.plays.at(-1);
  if (!play) return null;
  // Looks for this very play object in the player's progress. If it isn't there, or the gain is
  // negative, the record says 0.
  const gained = progressOf(plays, play.player, play.at).find((each) => each.play === play);
  return {
    ...asLivePlay(room, play, room.plays.length - 1),
    hop_rating_points_earned: Math.round(ratingOf(play)),
    pumbility_gain: Math.max(0, gained?.gain ?? 0),
  };
}

/** Unlisted sessions are listed for those who play in them. */
const isListedFor = (room: LiveRoom, viewer?: Account) =>
  !room.isUnlisted || (!!viewer && playersOf(room).includes(viewer));

/**
 * The kind has to match the type that chat.ts gives its lines; vague requests count as request
 * too.
 */
const countLines = ({ chat }: LiveRoom, kind: string) =>
  chat.filter(({ type }) => type === kind).length;

/** Running sessions, the longest first, then the last ones that ended. */
export function directoryFor(
  world: World,
  viewer: Account | undefined,
  origin: string,
): LiveDirectoryEntry[] {
  const listed = liveRoomsOf(world).all.filter((room) => isListedFor(room, viewer));
  // All rooms come latest first, so reversing puts the longest-running one in front. The ended
  // ones keep their order by start.
  const running = listed.filter(({ endedAt }) => !endedAt).reverse();
  const ended = listed.filter(({ endedAt }) => endedAt).slice(0, 6);
  return [...running, ...ended].map((room) => ({
    session: asSession(room, origin),
    is_following: !!viewer?.follows.has(room.host.id),
    request_counts: {
      open: countLines(room, "request") - countLines(room, "request_fulfilled"),
      queued: countLines(room, "request_queue"),
    },
    last_play: lastPlay(world, room),
  }));
}

/** The sessions of a player as their profile shows them to the viewer. */
export function liveProfileOf(
  world: World,
  player: Account,
  viewer: Account,
  origin: string,
): LiveProfile {
  // A cohost who has left no longer counts as a player, so they don't see an unlisted session
  // here.
  const own = liveRoomsOf(world).all.filter(
    (room) => room.host === player && isListedFor(room, viewer),
  );
  // Of several running sessions this is the one that began last. Without any, active_session is
  // undefined.
  const running = own.find(({ endedAt }) => !endedAt);
  return {
    active_session: running && {
      session: asSession(running, origin),
      last_play: lastPlay(world, running),
    },
    ended_sessions: own
      .filter(({ endedAt }) => endedAt)
      .slice(0, 6)
      .map((room) => ({
        session: asSession(room, origin),
        summary: recapOf(room),
        play_count: room.plays.length,
        message_count: messagesIn(room),
      })),
  };
}
