/*
 * Keeps the live rooms of a world with their players, plays, chat and viewers. Rooms for evenings
 * before the start are rebuilt from recorded plays, some at once and others when their id is asked
 * for; new ones are opened directly. A running room has no timer: it grows when goOn is called for
 * it and when plays of its players arrive. All of this shares one map of rooms, and an evening
 * found there is not rebuilt, so the order of recalling matters.
 */
import type { LiveSessionSummary } from "@/api/records/social";
import type { Account } from "../accounts.ts";
import { feedOf } from "../feed/feed.ts";
import { card } from "../feed/posts.ts";
import { createIds, idBeside } from "../ids.ts";
import { kept } from "../kept.ts";
import type { WorldPlay } from "../plays.ts";
import { createRandom } from "../random.ts";
import {
  broadcastsOf,
  endOf,
  messageCount,
  type Session,
  sessionIdOf,
  sessionSummary,
  sessionsOf,
  sessionTitle,
  timeLabels,
} from "../sessions.ts";
import { createVideoId } from "../songs/songs.ts";
import { day, hour, minute } from "../time.ts";
import type { World } from "../world.ts";
import { type ChatLine, writeLine } from "./chat.ts";
import { liveShow, playAgain } from "./show.ts";

/** A live session. */
export type LiveRoom = {
  id: number;
  host: Account;
  title: string;
  startedAt: number;
  /** Missing while it runs. */
  endedAt?: number;
  streamUrl: string;
  isUnlisted: boolean;
  cohosts: { player: Account; hasLeft: boolean }[];
  /** Oldest first, as is the chat. */
  plays: WorldPlay[];
  chat: ChatLine[];
  /** How many watch from outside of the stand-in. */
  crowd: number;
  /** When each account was last there. */
  present: Map<Account, number>;
  mostViewers: number;
  /** When somebody last looked. */
  seenAt: number;
};

const playEvery = 20_000;
const lineEvery = 15_000;

/**
 * Cohosts who have left drop out here, so they get no new plays in the room, and lines they write
 * from then on aren't marked as a host's.
 */
export const playersOf = ({ host, cohosts }: LiveRoom) => [
  host,
  ...cohosts.filter(({ hasLeft }) => !hasLeft).map(({ player }) => player),
];

/**
 * An account counts for 40 seconds after it was last there. A crowd of 31 with accounts seen 10
 * and 50 seconds ago makes 32.
 */
export const viewersOf = ({ crowd, present }: LiveRoom, now = Date.now()) =>
  crowd + [...present.values()].filter((at) => at > now - 40_000).length;

/** What people have written. The service's own lines don't count. */
export const messagesIn = ({ chat }: LiveRoom) => chat.filter(({ author }) => author).length;

/** The running statistics, and later the recap. */
export function recapOf(room: LiveRoom): LiveSessionSummary | null {
  const { id, title, host, plays, startedAt, endedAt = Date.now() } = room;
  if (!plays.length) return null;
  return {
    ...sessionSummary(plays as Session),
    ...timeLabels(startedAt, endedAt),
    sessionId: id,
    sessionTitle: title,
    hostUsername: host.username,
    messageCount: messagesIn(room),
  };
}

function createRooms(world: World) {
  const { start, plays, players, guests, regulars } = world;
  const rooms = new Map<number, LiveRoom>();
  const nextId = createIds("new live session");
  const nextLine = createIds("live message");
  const byName = (name: string) => world.byName(name) as Account;
  const fans = regulars.filter((each) => each !== players[0] && each.guidelines_accepted);

  const open = (facts: Pick<LiveRoom, "host" | "title"> & Partial<LiveRoom>) => {
    const now = Date.now();
    const room: LiveRoom = {
      id: facts.id ?? nextId(),
      startedAt: now,
      streamUrl: "",
      isUnlisted: false,
      cohosts: [],
      plays: [],
      chat: [],
      crowd: 0,
      present: new Map(),
      mostViewers: facts.crowd ?? 0,
      seenAt: now,
      ...facts,
    };
    rooms.set(room.id, room);
    return room;
  };

  const say = (room: LiveRoom, line: Omit<ChatLine, "id" | "isHost">) => {
    // Settled when the line is written: a cohost who leaves later keeps the mark on earlier lines.
    const isHost = !!line.author && playersOf(room).includes(line.author);
    room.chat.push({ id: nextLine(), isHost, ...line });
  };

  /** An evening from before the start, with the chat that it had. */
  function recall(evening: Session, facts: Partial<LiveRoom> = {}, lines = messageCount(evening)) {
    const known = rooms.get(sessionIdOf(evening));
    if (known) return known;
    const [{ player: host, at: startedAt }] = evening;
    // An evening that ended less than two hours before the start is still running. One that ended
    // an hour before gets no endedAt, one that ended three hours before does.
    const endedAt = endOf(evening) > start - 2 * hour ? undefined : endOf(evening);
    const crowd = 3 + (lines % 15);
    const room = open({
      id: sessionIdOf(evening),
      host,
      title: sessionTitle(evening),
      startedAt,
      endedAt,
      plays: [...evening],
      crowd,
      mostViewers: crowd + 4,
      ...facts,
    });
    const random = createRandom(`live ${room.id}`);
    const until = endedAt ?? start;
    // Counts what people wrote, not the passes. Lines of the service come on top, and place moves
    // on for them too, so that the rotation doesn't get stuck on one.
    for (let place = 0; messagesIn(room) < lines; place++) {
      // Spreads the written lines evenly, with a gap at both ends: three lines in 80 minutes come
      // at 20, 40 and 60. A line of the service shares the time of the next written one.
      const at = startedAt + ((until - startedAt) * (messagesIn(room) + 1)) / (lines + 1);
      const played = room.plays.filter((play) => play.at <= at);
      say(room, { at, ...writeLine(random, fans, played, place) });
    }
    return room;
  }

  /** Any evening from before the start may have been shown live: posts and messages link to many. */
  function recallById(id: number) {
    const first = plays.play(idBeside(id, "play"));
    if (!first || !world.account(first.player.id)) return undefined;
    // The play has to be the first of an evening; an id that leads to a later one finds nothing.
    // The record from the start is searched before the present one.
    const evening = [plays.start, plays]
      .flatMap((record) => sessionsOf(record, first.player))
      .find(([play]) => play === first);
    return evening && recall(evening);
  }

  /** The evening with guests. */
  function recallShow() {
    const host = byName(liveShow.host);
    const [tonight] = broadcastsOf(plays.start, host);
    if (!tonight) return;
    const cohosts = liveShow.cohosts.map((name) => {
      return { player: byName(name), hasLeft: name === liveShow.left };
    });
    const everybody = [host, ...cohosts.map(({ player }) => player)];
    // Everybody's plays on the machine of tonight's first play, from that play up to the start.
    const played = plays.all.filter(
      ({ player, at, machine }) =>
        at >= tonight[0].at &&
        at < start &&
        machine === tonight[0].machine &&
        everybody.includes(player),
    );
    const streamUrl = `https://www.youtube.com/watch?v=${createVideoId(createRandom("show"))}`;
    recall(tonight, { cohosts, plays: played, streamUrl, crowd: 31 }, 60);
  }

  // Has to come before the loop. If the loop recalled this evening first, as an ordinary one,
  // recall would return that room and ignore the cohosts, their plays and the stream.
  recallShow();
  for (const player of players) {
    for (const evening of broadcastsOf(plays.start, player).slice(0, 7)) recall(evening);
  }
  const beginner = regulars.findLast((each) => ![...players, ...guests].includes(each)) as Account;
  open({
    host: beginner,
    title: "",
    startedAt: start - 4 * minute,
    streamUrl: "https://streams.example/first-steps",
    crowd: 3,
  });
  open({
    host: players[0] as Account,
    title: "Only a test of the camera",
    startedAt: start - 2 * day,
    endedAt: start - 2 * day + 6 * minute,
    isUnlisted: true,
  });

  plays.onArrival((arrival) => {
    for (const room of rooms.values()) {
      if (room.endedAt || !playersOf(room).includes(arrival.player)) continue;
      // Plays from before the room opened are left out. Arrivals may be older than what is already
      // there, hence the sorting.
      const played = arrival.plays.filter(({ at }) => at >= room.startedAt);
      room.plays = [...room.plays, ...played].sort((a, b) => a.at - b.at);
    }
  });

  return {
    /** Latest first. */
    get all() {
      return [...rooms.values()].sort((a, b) => b.startedAt - a.startedAt);
    },
    find: (id: unknown) => rooms.get(Number(id)) ?? recallById(Number(id)),
    open,
    say,
    /**
     * Goes on with a room while somebody looks: a play every 20 seconds and a chat line every 15. What nobody has seen
     * did not happen.
     */
    goOn(room: LiveRoom, now = Date.now()) {
      // After a minute or more without a look, counting starts from now, so the gap yields
      // nothing.
      const since = room.seenAt > now - minute ? room.seenAt : now;
      room.seenAt = now;
      if (room.endedAt) return;
      const due = (every: number) => {
        // Counts full intervals since the room started, so frequent looks lose no fractions.
        // Looking at 35 and again at 65 seconds gives 3 - 1 = 2 plays and 4 - 2 = 2 lines.
        const count = (at: number) => Math.floor((at - room.startedAt) / every);
        return Array.from({ length: count(now) - count(since) });
      };
      const { random } = world;
      for (const _ of due(playEvery)) {
        const player = random.pick(playersOf(room));
        const again = playAgain(random, player, world, now);
        // Keeps the whole session on the machine of its first play.
        const machine = room.plays[0]?.machine ?? again.machine;
        const play = { id: plays.nextId(), ...again, machine };
        // The feed hears of it in the recap.
        plays.restore([play]);
        room.plays.push(play);
      }
      for (const _ of due(lineEvery)) {
        // The chat's length serves as the place, so each line moves the rotation on by one. The
        // plays were added before, so these lines can already speak of them.
        say(room, { at: now, ...writeLine(random, fans, room.plays, room.chat.length) });
      }
    },
    /** Returns the post with the recap, if there was anything to tell. */
    end(room: LiveRoom) {
      // From here on, goOn and arriving plays leave the room alone.
      room.endedAt = Date.now();
      const summary = recapOf(room);
      if (!summary) return undefined;
      const content = `${summary.postText}\n\n${card("LIVE", summary)}`;
      return feedOf(world).post(room.host, { content });
    },
    /** Removes what an account has left behind. */
    forget(account: Account) {
      for (const room of rooms.values()) {
        // Without its host the room goes as a whole, and recallById doesn't rebuild it once the
        // world no longer has the account.
        if (room.host === account) rooms.delete(room.id);
        room.chat = room.chat.filter(({ author }) => author !== account);
        room.cohosts = room.cohosts.filter(({ player }) => player !== account);
      }
    },
  };
}

export const liveRoomsOf = kept(createRooms);
