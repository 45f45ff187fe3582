/*
 * Serves the comments below any kind of topic: listing, writing, deleting and pumping. Comments
 * are kept as a flat list per topic in which a reply points to its parent, and the two levels are
 * put together when the list is read. `world` is passed as a function and called within each
 * request, so the handlers work on whatever world it returns at that time.
 */
import type { Comment, PumpAnswer } from "@/api/records/moderation";
import { type Call, caller, type Endpoints, refuse, writer } from "./call.ts";
import { type Account, bylineOf } from "./world/accounts.ts";
import { commentsOf, type StoredComment } from "./world/comments.ts";
import { commented, replied } from "./world/deeds.ts";
import { notify } from "./world/notify.ts";
import { togglePump } from "./world/pumps.ts";
import { serverTime } from "./world/time.ts";
import type { Topic } from "./world/topics.ts";
import type { World } from "./world/world.ts";

/**
 * Used both for the `can_delete` flag and for the deletion itself, so what a reader is offered and
 * what is accepted can't drift apart. Without a viewer the answer is false.
 */
const mayDelete = (comment: StoredComment, viewer?: Account) =>
  !!viewer && (viewer === comment.author || !!viewer.is_admin);

/**
 * The viewer decides two fields: `user_pumped`, which is 1 or 0 and not a boolean, and
 * `can_delete`. Without a viewer they are 0 and false.
 */
const asComment = (comment: StoredComment, viewer?: Account): Comment => ({
  id: comment.id,
  parent_id: comment.parent?.id ?? null,
  ...bylineOf(comment.author),
  content: comment.content,
  created_at: serverTime(comment.at),
  pump_count: comment.pumps.size,
  user_pumped: viewer && comment.pumps.has(viewer) ? 1 : 0,
  can_delete: mayDelete(comment, viewer),
});

/**
 * The handlers use the result without checking it, so they rely on `refuse` not returning.
 */
const askedComment = (c: Call, world: World) =>
  commentsOf(world).find(c.req.param("comment")) ?? refuse(404, "No such comment");

/** Handler that deletes the comment in the path's `:comment`. */
export const deleteComment = (world: () => World) => (c: Call) => {
  const comment = askedComment(c, world());
  if (!mayDelete(comment, caller(c))) return refuse(403, "This isn't your comment");
  commentsOf(world()).remove(comment);
  return c.json({ ok: true });
};

/** Handler that pumps the comment in the path's `:comment`. */
export const pumpComment = (world: () => World) => (c: Call) => {
  const { topic, author: owner, content: about, pumps } = askedComment(c, world());
  const pumped = { name: "comment", about, link: topic.link, owner, pumps };
  return c.json(togglePump(world(), pumped, caller(c)) satisfies PumpAnswer);
};

/** Adds comments to the things below `place`. `find` returns the topic or refuses. */
export function addComments(
  app: Parameters<Endpoints>[0],
  world: () => World,
  place: string,
  find: (c: Call) => Topic,
) {
  app.get(`${place}/:id/comments`, (c) => {
    const thread = commentsOf(world()).on(find(c));
    // The user may be missing here, since reading doesn't require one.
    const tell = (comment: StoredComment) => asComment(comment, c.get("user"));
    return c.json(
      thread
        .filter(({ parent }) => !parent)
        .map((comment) => ({
          ...tell(comment),
          replies: thread.filter(({ parent }) => parent === comment).map(tell),
        })),
    );
  });

  app.post(`${place}/:id/comments`, async (c) => {
    const author = writer(c);
    const topic = find(c);
    const { content, parent_id } = await c.req.json<{ content?: string; parent_id?: string }>();
    if (!content?.trim()) return refuse(400, "Write something first");
    // The search covers this topic alone, so the id of a comment elsewhere gets a 404. Both sides
    // become strings because an id may arrive as a number or as text.
    const answered = commentsOf(world())
      .on(topic)
      .find(({ id }) => String(id) === String(parent_id));
    if (parent_id && !answered) return refuse(404, "No such comment");
    // Replies have only one level.
    const parent = answered?.parent ?? answered;
    // If B answers A and C answers B, C is stored below A. A reply stored below B would be missing
    // from the listing, which looks for replies to top comments only.
    const comment = commentsOf(world()).add({ topic, author, content, parent });
    notify(world(), parent?.author, replied(comment));
    // An owner who also wrote the parent was already told of the reply and isn't told twice. A top
    // comment has no parent, so its owner is told here.
    if (parent?.author !== topic.owner) notify(world(), topic.owner, commented(comment));
    return c.json(asComment(comment, author), 201);
  });
}
