import type { LiveSession } from "@/api/records/live";
import type { LiveDirectory, LiveDirectoryEntry } from "@/api/records/liveDirectory";
import { type Endpoints, refuse } from "../call.ts";
import type { Account } from "../world/accounts.ts";
import { liveProfileOf } from "../world/broadcasts.ts";
import { createIds, idBeside } from "../world/ids.ts";
import { kept } from "../world/kept.ts";
import { progressOf } from "../world/playNews.ts";
import { asPlay } from "../world/plays.ts";
import { ratingOf } from "../world/rating.ts";
import { isPass } from "../world/scoring.ts";
import { sessionSummary, sessionsOf } from "../world/sessions.ts";
import { hour, minute, serverTime } from "../world/time.ts";
import type { World } from "../world/world.ts";

type Listed = { host: Account; session: LiveSession; status: "live" | "ended" };

/** Somebody who has just gone live for the first time, and has played nothing yet. */
const beginnerOf = kept(({ start, regulars, players, guests }): Listed => {
  const host = regulars.findLast((each) => ![...players, ...guests].includes(each)) as Account;
  const session = {
    id: createIds("first live session")(),
    title: "",
    viewer_count: 3,
    started_at: serverTime(start - 4 * minute),
  };
  return { host, session, status: "live" };
});

/** Running sessions first, then the last ones that ended. */
function listSessions(world: World): Listed[] {
  const profiles = world.players.map((host) => ({ host, ...liveProfileOf(world, host) }));
  const running = profiles.flatMap(({ host, active_session }): Listed[] =>
    active_session?.session ? [{ host, session: active_session.session, status: "live" }] : [],
  );
  const beginner = Date.now() < world.start + 2 * hour ? [beginnerOf(world)] : [];
  const ended = profiles
    .flatMap(({ host, ended_sessions }): Listed[] => {
      const last = ended_sessions?.[0]?.session;
      return last ? [{ host, session: last, status: "ended" }] : [];
    })
    .sort((a, b) => String(b.session.started_at).localeCompare(String(a.session.started_at)));
  return [...running, ...beginner, ...ended.slice(0, 4)];
}

function lastPlay({ plays }: World, { host, session }: Listed): LiveDirectoryEntry["last_play"] {
  const evening = sessionsOf(plays, host).find(
    ([first]) => serverTime(first.at) === session.started_at,
  );
  const play = evening?.findLast(({ result }) => isPass(result));
  if (!play) return null;
  const gained = progressOf(plays, host, play.at).find((each) => each.play === play);
  return {
    ...asPlay(play),
    background_url: play.chart.song.jacket,
    hop_rating_points_earned: Math.round(ratingOf(play)),
    pumbility_gain: Math.max(0, gained?.gain ?? 0),
  };
}

/** Live sessions with their current data. Posts about them keep the data from when they ended. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/live/sessions", (c) => {
    const sessions = listSessions(world()).slice(0, Number(c.req.query("limit")) || undefined);
    return c.json({
      sessions: sessions.map((listed, place): LiveDirectoryEntry => {
        const { host, session, status } = listed;
        const { id, username, avatar, skill_title, nationality } = host;
        const picture = `/pictures/stage/${encodeURIComponent(username)}.svg`;
        return {
          session: {
            ...session,
            id: session.id ?? undefined,
            host_user_id: id,
            host: { id, username, avatar, skill_title, nationality },
            status,
            thumbnail_url: session.title ? new URL(picture, c.req.url).href : null,
          },
          is_following: !!c.get("user")?.follows.has(id),
          request_counts: place ? { open: 0, queued: 0 } : { open: 2, queued: 3 },
          last_play: lastPlay(world(), listed),
        };
      }),
    } satisfies LiveDirectory);
  });

  app.get("/api/live/sessions/:id", (c) => {
    const { plays } = world();
    const first = plays.play(idBeside(Number(c.req.param("id")), "play"));
    const session = first && sessionsOf(plays, first.player).find(([play]) => play === first);
    return session
      ? c.json({ summary: sessionSummary(session) })
      : refuse(404, "No such live session");
  });
};
