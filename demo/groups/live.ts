/*
 * Runs the demo's live sessions: it lists and opens rooms, takes messages and presence, and lets
 * hosts end a session or change its co-hosts. Requests find their room through one lookup, and a
 * second, stricter one serves changes that belong to the host of a running session. The handlers
 * change the room object itself, then turn it into the answer, so the answer shows the new state.
 * Slow actions wait with pass, and what may change meanwhile is checked after the wait.
 */
import type {
  LiveCohostAnswer,
  LiveDirectory,
  LiveEndResult,
  LiveSessionDetail,
} from "@/api/records/live";
import { isAdmin } from "@/shell/access";
import { askedPlayer, type Call, caller, type Endpoints, refuse, writer } from "../call.ts";
import { broadcastsFor } from "../world/channel.ts";
import { asSession, detailOf, directoryFor, liveProfileOf } from "../world/live/records.ts";
import { type LiveRoom, liveRoomsOf, playersOf, recapOf, viewersOf } from "../world/live/rooms.ts";
import { notify } from "../world/notify.ts";
import { pass } from "../world/pace.ts";

/** Live sessions: the directory, the rooms and what their hosts do. */
export const endpoints: Endpoints = (app, world) => {
  const asked = (c: Call) =>
    liveRoomsOf(world()).find(c.req.param("id")) ?? refuse(404, "Live session not found");

  /** The session in the path, for its host alone. */
  function hosted(c: Call) {
    const room = asked(c);
    if (room.host !== caller(c)) return refuse(403, "Only the host can change this session");
    // The refusals have an order: 404 for no room, 403 for someone else's, 409 for one that is
    // over. What gets through is a running room of the caller.
    return room.endedAt ? refuse(409, "This session is over") : room;
  }

  const snapshot = (c: Call, room: LiveRoom) =>
    c.json({ snapshot: detailOf(room, c.req.url) } satisfies LiveCohostAnswer);

  app.get("/api/live/sessions", (c) => {
    const sessions = directoryFor(world(), c.get("user"), c.req.url);
    // No limit, 0 or something that isn't a number ends up as undefined, and slice then returns
    // the whole list.
    const limit = Number(c.req.query("limit")) || undefined;
    return c.json({ sessions: sessions.slice(0, limit) } satisfies LiveDirectory);
  });

  app.get("/api/live/profile/:user", (c) => {
    const player = askedPlayer(c, world());
    return c.json(liveProfileOf(world(), player, caller(c), c.req.url));
  });

  app.post("/api/live/sessions", async (c) => {
    const host = writer(c);
    const wish = await c.req.json<{
      title?: string;
      stream_url?: string;
      youtube_broadcast_id?: string;
      is_unlisted?: boolean;
    }>();
    // Searches the host's own broadcasts only. Without an id in the request nothing matches, and
    // that is fine: the next check refuses only when an id was given and not found.
    const broadcast = broadcastsFor(world(), host).find(
      ({ id }) => id === wish.youtube_broadcast_id,
    );
    if (wish.youtube_broadcast_id && !broadcast) return refuse(404, "No such broadcast");
    // The host's running sessions are ended after the broadcast check, so a request with a wrong
    // id leaves them running.
    const rooms = liveRoomsOf(world());
    // Nobody plays in two places.
    for (const room of rooms.all) if (room.host === host && !room.endedAt) rooms.end(room);
    // A blank title falls back to the username. The stream address comes from the broadcast if
    // there is one, then from the request, and is otherwise empty.
    const room = rooms.open({
      host,
      title: wish.title?.trim() || `${host.username} live session`,
      streamUrl: broadcast?.stream_url ?? wish.stream_url ?? "",
      isUnlisted: !!wish.is_unlisted,
    });
    return c.json({ session: asSession(room, c.req.url) }, 201);
  });

  app.get("/api/live/sessions/:id", (c) => {
    const room = asked(c);
    // Runs before detailOf, so whatever it changes in the room is already part of this answer.
    liveRoomsOf(world()).goOn(room);
    return c.json(detailOf(room, c.req.url) satisfies LiveSessionDetail);
  });

  app.patch("/api/live/sessions/:id", async (c) => {
    const room = hosted(c);
    const { stream_url } = await c.req.json<{ stream_url?: string }>();
    // A missing stream_url keeps the old address, but an empty one clears it, because ?? gives way
    // only to null and undefined.
    room.streamUrl = stream_url?.trim() ?? room.streamUrl;
    return c.json({ session: asSession(room, c.req.url) });
  });

  app.post("/api/live/sessions/:id/messages", async (c) => {
    const author = writer(c);
    const room = asked(c);
    const { message } = await c.req.json<{ message?: string }>();
    // Trims first and then cuts, so a text of 510 characters is stored as its first 500 and
    // leading spaces don't count.
    const text = message?.trim().slice(0, 500);
    if (!text) return refuse(400, "Write something first");
    if (room.endedAt) return refuse(409, "This session is over");
    liveRoomsOf(world()).say(room, { at: Date.now(), author, text });
    return c.json({ success: true }, 201);
  });

  app.post("/api/live/sessions/:id/presence", (c) => {
    const room = asked(c);
    // The map holds one entry per account, so repeated signals only renew the time.
    room.present.set(caller(c), Date.now());
    // The count is taken after the entry is set, and the peak never falls: with 12 before and 9
    // now it stays 12.
    room.mostViewers = Math.max(room.mostViewers, viewersOf(room));
    return c.json({ success: true });
  });

  app.post("/api/live/sessions/:id/end", async (c) => {
    const user = caller(c);
    const room = asked(c);
    // Doesn't use hosted, because administrators may end a session too.
    if (user !== room.host && !isAdmin(user)) {
      return refuse(403, "Only the host can end this session");
    }
    await pass(3_000);
    // Checked after the wait: if two requests to end the room overlap, the later one finds it
    // ended and is refused.
    if (room.endedAt) return refuse(409, "This session is over already");
    // When no post comes back, summary_post_id is undefined and JSON leaves the field out.
    const post = liveRoomsOf(world()).end(room);
    return c.json({
      success: true,
      session: asSession(room, c.req.url),
      summary: recapOf(room),
      summary_post_id: post?.id,
    } satisfies LiveEndResult);
  });

  app.post("/api/live/sessions/:id/cohosts", async (c) => {
    const room = hosted(c);
    const { user_id } = await c.req.json<{ user_id?: string }>();
    const player = world().account(user_id) ?? refuse(404, "Player not found");
    await pass(3_000);
    if (playersOf(room).includes(player)) return refuse(409, "Already a host of this session");
    // Drops an older entry of the same player before adding a fresh one, so somebody who left and
    // is invited again is listed once.
    room.cohosts = [
      ...room.cohosts.filter((each) => each.player !== player),
      { player, hasLeft: false },
    ];
    notify(world(), player, {
      from: room.host,
      title: `${room.host.username} made you a co-host`,
      message: room.title,
      link: `/live/${room.id}`,
    });
    return snapshot(c, room);
  });

  app.delete("/api/live/sessions/:id/cohosts/:user", async (c) => {
    const room = hosted(c);
    await pass(2_000);
    const cohost = room.cohosts.find(({ player }) => player.id === c.req.param("user"));
    if (!cohost || cohost.hasLeft) return refuse(404, "Not a co-host of this session");
    // The entry stays and is only marked, so removing the same co-host again gives 404, while a
    // new invitation replaces it.
    cohost.hasLeft = true;
    return snapshot(c, room);
  });
};
