/*
 * Derives a player's live profile from their play sessions; no broadcast is stored. Sessions begun
 * before the world's start are numbered, and a session's number decides whether it was broadcast,
 * its title and viewers, and which recap it gets. The profile then splits the broadcasts into a
 * running one and up to three ended ones.
 */
import type { EndedSession, LiveProfile, LiveSession } from "@/api/records/live";
import type { Account } from "./accounts.ts";
import { asPlay } from "./plays.ts";
import { isPass } from "./scoring.ts";
import { type Session, sessionIdOf, sessionSummary, sessionsOf } from "./sessions.ts";
import { hour, minute, serverTime } from "./time.ts";
import type { World } from "./world.ts";

const titles = [
  "Doubles until somebody falls over",
  "Rainy day practice · 비 오는 날 연습, and everybody who is stuck at work is welcome to watch",
  "",
  "Requests open!",
];

/** A session ends when nobody has played for this long. */
const patience = 2 * hour;

const endOf = (session: Session) => session.at(-1)?.at ?? 0;

/** Every fifth of a player's evenings was broadcast, and the one that was going on when the stand-in started. */
function broadcastsOf({ plays, start }: World, player: Account) {
  // Numbers count from the far end of the list; the second reverse restores its order.
  const evenings = sessionsOf(plays, player)
    .filter(([first]) => first.at < start)
    .reverse();
  return evenings
    .map((session, place) => ({ session, place }))
    .filter(({ session, place }) => place % 5 === 0 || endOf(session) > start - patience)
    .reverse();
}

type Broadcast = ReturnType<typeof broadcastsOf>[number];

/**
 * Place 10 gets the empty title (10 % 4 = 2) and 13 viewers.
 */
const asLiveSession = ({ session, place }: Broadcast): LiveSession => ({
  id: sessionIdOf(session),
  title: titles[place % titles.length],
  viewer_count: 3 + (place % 20),
  started_at: serverTime(session[0].at),
});

/** The recap by score alone, as sessions without ratings have it. */
function recapByScore(session: Session) {
  // Sorting a copy keeps the session in playing order, which endOf and session[0] rely on.
  const best = [...session].sort((a, b) => b.result.score - a.result.score).slice(0, 8);
  return {
    ...sessionSummary(session),
    sessionDurationLabel: "",
    sessionDurationMinutes: Math.round((endOf(session) - session[0].at) / minute),
    topSongsByRating: [],
    topSongsByScore: best.map(asPlay),
  };
}

function asEnded(broadcast: Broadcast): EndedSession {
  const { session, place } = broadcast;
  // Places 0, 5 and 10 give a full recap, one by score and null. The summary is still computed for
  // null, as message_count needs it.
  const summary = place % 15 === 5 ? recapByScore(session) : sessionSummary(session);
  return {
    session: asLiveSession(broadcast),
    summary: place % 15 === 10 ? null : summary,
    play_count: session.length,
    message_count: summary.messageCount,
  };
}

export function liveProfileOf(world: World, player: Account, now = Date.now()): LiveProfile {
  const broadcasts = broadcastsOf(world, player);
  // Without a play in the two hours before now, active_session stays undefined.
  const running = broadcasts.find(({ session }) => endOf(session) > now - patience);
  return {
    active_session: running && {
      session: asLiveSession(running),
      last_play: asPlay(
        running.session.findLast(({ result }) => isPass(result)) ?? running.session[0],
      ),
    },
    ended_sessions: broadcasts
      .filter((each) => each !== running)
      .slice(0, 3)
      .map(asEnded),
  };
}
