import type { Id } from "@/api/address";
import type { User } from "@/api/records/account";
import type { LiveParticipant, LivePlay, LiveSession, LiveSessionDetail } from "@/api/records/live";
import { isLive, isPassingPlay } from "@/kit/live/liveSession";
import { authorName } from "@/kit/people/authorName";
import { parseYouTubeUrl } from "@/kit/replay/youTube";
import { publicLink } from "@/kit/score/publicLink";
import { clamp, readNumber } from "@/lib/numbers";
import { readTime } from "@/lib/time/instants";
import { readWebAddress } from "@/lib/webAddress";
import { isAdmin } from "@/shell/access";

export const isHostOf = (session: LiveSession, user: User | null) =>
  !!user && String(session.host_user_id) === String(user.id);

export const canEnd = (session: LiveSession, user: User | null) =>
  isLive(session) && (isHostOf(session, user) || isAdmin(user));

export const lastPlayOf = ({ last_play, plays }: LiveSessionDetail) => last_play ?? plays?.[0];

/** The video of the stream; empty for streams that only have a page of their own. */
export const videoIdOf = ({ youtube_video_id, stream_url }: LiveSession) =>
  youtube_video_id?.trim() || parseYouTubeUrl(stream_url).videoId;

/** What to send for a stream's address; empty if viewers could open nothing. */
export const streamAddress = (typed: string) =>
  readWebAddress(typed) || (parseYouTubeUrl(typed).videoId && typed.trim());

const isActive = ({ status }: LiveParticipant) => status === "active";

export type Participant = LiveParticipant & { user_id: Id };

export const cohostsOf = (participants: readonly LiveParticipant[]) =>
  participants.filter(
    (each): each is Participant => isActive(each) && !!each.user_id && each.role !== "owner",
  );

export const isActiveIn = (participants: readonly LiveParticipant[], userId: Id) =>
  participants.some((each) => isActive(each) && String(each.user_id) === String(userId));

/** The room once somebody has joined or left its hosts. */
export function withParticipant(room: LiveSessionDetail, person: LiveParticipant) {
  const before = room.session?.participants ?? [];
  const isThem = ({ user_id }: LiveParticipant) => String(user_id) === String(person.user_id);
  const participants = before.some(isThem)
    ? before.map((each) => (isThem(each) ? { ...each, status: person.status } : each))
    : [...before, { ...person, role: "cohost" }];
  const cohost_count = cohostsOf(participants).length;
  return { ...room, session: { ...room.session, participants, cohost_count } };
}

/** How long a session has lasted, in ms; undefined if its times can't be read. */
export function sessionLength({ started_at, ended_at }: LiveSession, now: number) {
  const length = (ended_at ? readTime(ended_at) : now) - readTime(started_at);
  return Number.isNaN(length) ? undefined : Math.max(0, length);
}

export type PlayFilter = { mode: "All" | "Single" | "Double"; passOnly: boolean };

/** Latest first. */
export const filterPlays = (plays: readonly LivePlay[], { mode, passOnly }: PlayFilter) =>
  plays
    .filter((play) => mode === "All" || play.mode === mode)
    .filter((play) => !passOnly || isPassingPlay(play))
    .sort((a, b) => readNumber(b.id) - readNumber(a.id));

/** How high the chat may grow before it scrolls. */
export const chatHeight = (windowHeight: number) =>
  Math.round(clamp(windowHeight * 0.48, 180, 416));

export function shareOf(session: LiveSession, id: string) {
  const { title, host } = session;
  const name = host?.username ? authorName(host.username) : "Tavoro";
  return {
    title: title || "Tavoro live",
    text: `${name}${isLive(session) ? " is live" : ""}${title ? `: ${title}` : " on Tavoro"}`,
    url: publicLink("live", id),
  };
}

/** For a write that has failed, where the room could not be read either. */
export const unconfirmed =
  "We couldn’t confirm the room update. Check your connection, then try again.";
