import type { Comment, PumpAnswer } from "@/api/records/moderation";
import { type AddGroup, type Call, caller, refuse } from "../service.ts";
import { commentsOf, type StoredComment } from "../world/comments.ts";
import { serverTime } from "../world/time.ts";
import type { Account, World } from "../world/world.ts";
import { writer } from "./moderation.ts";

/** Where the comments of each kind of item are read and written. */
const places = {
  post: "/api/social/posts",
  upscore: "/api/social/upscores",
  clear: "/api/social/clears",
  weekly_challenge: "/api/social/weekly-challenge-plays",
  play: "/api/social/plays",
  event: "/api/events",
};

const mayDelete = (comment: StoredComment, viewer?: Account) =>
  !!viewer && (viewer.id === comment.userId || !!viewer.is_admin);

function asComment(comment: StoredComment, world: World, viewer?: Account): Comment {
  const author = world.account(comment.userId);
  return {
    id: comment.id,
    parent_id: comment.parentId,
    user_id: comment.userId,
    username: author?.username,
    avatar: author?.avatar,
    content: comment.content,
    created_at: serverTime(comment.at),
    pump_count: comment.pumps.size,
    user_pumped: viewer && comment.pumps.has(viewer.id) ? 1 : 0,
    can_delete: mayDelete(comment, viewer),
  };
}

/** Comments on everything that can be commented on, and their pumps. */
export const addComments: AddGroup = (app, world) => {
  const known = (id: string) => commentsOf(world()).find(id) ?? refuse(404, "No such comment");

  const remove = (c: Call) => {
    const comment = known(c.req.param("comment") ?? "");
    if (!mayDelete(comment, caller(c))) return refuse(403, "This isn't your comment");
    commentsOf(world()).remove(comment);
    return c.json({ ok: true });
  };
  app.delete("/api/social/plays/comments/:comment", remove);
  app.delete("/api/events/:id/comments/:comment", remove);

  for (const [kind, place] of Object.entries(places)) {
    app.get(`${place}/:id/comments`, (c) => {
      const thread = commentsOf(world()).on(`${kind} ${c.req.param("id")}`);
      const tell = (comment: StoredComment) => asComment(comment, world(), c.get("user"));
      return c.json(
        thread
          .filter(({ parentId }) => parentId === null)
          .map((comment) => ({
            ...tell(comment),
            replies: thread.filter(({ parentId }) => parentId === comment.id).map(tell),
          })),
      );
    });

    app.post(`${place}/:id/comments`, async (c) => {
      const user = writer(c);
      const { content, parent_id } = await c.req.json<{ content?: string; parent_id?: string }>();
      if (!content?.trim()) return refuse(400, "Write something first");
      const parentId = parent_id ? known(parent_id).id : null;
      const item = `${kind} ${c.req.param("id")}`;
      const comment = commentsOf(world()).add({ item, userId: user.id, content, parentId });
      return c.json(asComment(comment, world(), user), 201);
    });
  }

  app.post("/api/social/comments/:kind/:comment/pump", (c) => {
    const user = caller(c);
    const { pumps } = known(c.req.param("comment"));
    if (!pumps.delete(user.id)) pumps.add(user.id);
    return c.json({ pumped: pumps.has(user.id), pump_count: pumps.size } satisfies PumpAnswer);
  });
};
