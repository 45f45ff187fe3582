/*
 * Reads and changes the comments on a tournament, shown as threads with a single level of replies.
 * Every handler here first resolves the tournament to its topic and comments, then turns comments
 * into messages from the viewer's side. Comments, parents and accounts are compared as objects, so
 * the stores must hand out the same object each time.
 */
import type { TournamentDiscussion, TournamentDiscussionMessage } from "@/api/records/tournaments";
import { type Call, caller, type Endpoints, refuse, writer } from "../../call.ts";
import { pumpComment } from "../../talk.ts";
import type { Account } from "../../world/accounts.ts";
import { commentsOf, type StoredComment } from "../../world/comments.ts";
import { replied } from "../../world/deeds.ts";
import { notify } from "../../world/notify.ts";
import { serverTime } from "../../world/time.ts";
import { tournamentTopic } from "../../world/tournaments/talk.ts";
import { findTournament } from "../../world/tournaments/tournaments.ts";

/** What people write about a tournament. */
export const endpoints: Endpoints = (app, world) => {
  const asked = (c: Call) => {
    const tournament =
      findTournament(world(), c.req.param("id")) ?? refuse(404, "Tournament not found");
    const topic = tournamentTopic(tournament);
    const thread = commentsOf(world()).on(topic);
    const tell = (comment: StoredComment, viewer: Account): TournamentDiscussionMessage => ({
      id: comment.id,
      user_id: comment.author.id || null,
      username: comment.author.username || null,
      avatar: comment.author.avatar,
      message: comment.content,
      created_at: serverTime(comment.at),
      is_participant: tournament.entries.some(({ account }) => account === comment.author),
      pump_count: comment.pumps.size,
      user_pumped: comment.pumps.has(viewer),
    });
    return { topic, thread, tell };
  };

  app.get("/api/tournaments/:id/discussion", (c) => {
    const viewer = caller(c);
    const { thread, tell } = asked(c);
    const threads = thread
      .filter(({ parent }) => !parent)
      .toReversed()
      .map((comment) => {
        const replies = thread.filter(({ parent }) => parent === comment);
        return {
          ...tell(comment, viewer),
          reply_count: replies.length,
          replies: replies.map((reply) => tell(reply, viewer)),
        };
      });
    return c.json({ threads } satisfies TournamentDiscussion);
  });

  app.post("/api/tournaments/:id/discussion", async (c) => {
    const author = writer(c);
    const { topic, thread, tell } = asked(c);
    const { message, parent_id } = await c.req.json<{ message?: string; parent_id?: unknown }>();
    // Trimmed first, so a message of spaces alone counts as empty.
    const content = message?.trim();
    if (!content) return refuse(400, "Write something first");
    // Ids are compared as text, so a client may send 7 or "7". Without a parent_id this looks for
    // "undefined" and finds nothing, which leaves a new thread without a parent.
    const parent = thread.find(({ id }) => String(id) === String(parent_id));
    // A reply can't be answered itself. If B replies to A, a message with B as its parent gets a
    // 404, since the list would never show it.
    if (parent_id && (!parent || parent.parent)) return refuse(404, "This message is gone");
    const comment = commentsOf(world()).add({ topic, author, content, parent });
    notify(world(), parent?.author, replied(comment));
    return c.json(tell(comment, author), 201);
  });

  app.post("/api/tournaments/:id/discussion/:comment/pump", pumpComment(world));

  app.delete("/api/tournaments/:id/discussion/:comment", (c) => {
    const viewer = caller(c);
    // The search covers only this tournament's comments, so an id from another discussion isn't
    // found.
    const comment =
      asked(c).thread.find(({ id }) => String(id) === c.req.param("comment")) ??
      refuse(404, "This message is gone");
    if (comment.author !== viewer) return refuse(403, "This isn’t your message");
    commentsOf(world()).remove(comment);
    return c.json({ ok: true });
  });
};
