import type { PumpAnswer } from "@/api/records/moderation";
import type { FeedItem, PumperEntry, SocialPost } from "@/api/records/social";
import { type AddGroup, type Call, caller, refuse } from "../service.ts";
import { hiddenFrom } from "../world/accounts.ts";
import { commentsOf } from "../world/comments.ts";
import { feedOf, type StoredItem } from "../world/feed.ts";
import { sessionSummary, sessionsOf } from "../world/sessions.ts";
import { serverTime } from "../world/time.ts";
import type { Account, World } from "../world/world.ts";
import { writer } from "./moderation.ts";

const places: Record<StoredItem["type"], string> = {
  post: "/api/social/posts",
  upscore: "/api/social/upscores",
  clear: "/api/social/clears",
  weekly_challenge: "/api/social/weekly-challenge-plays",
};

const pageSize = 20;
const mostPhotos = 9;

const talkOf = (world: World, { type, id, at }: StoredItem) =>
  commentsOf(world).on(`${type} ${id}`, at);

const asFeedItem = (item: StoredItem, world: World, viewer?: Account): FeedItem => ({
  ...item.fields,
  id: item.id,
  type: item.type,
  user_id: item.owner?.id ?? null,
  username: item.owner?.username ?? null,
  avatar: item.owner?.avatar ?? null,
  created_at: serverTime(item.at),
  pump_count: item.pumps.size,
  user_pumped: viewer && item.pumps.has(viewer) ? 1 : 0,
  comment_count: talkOf(world, item).length,
});

/** An item on its own page, where its id comes as text. */
const asPage = (item: StoredItem, world: World, viewer?: Account): FeedItem & SocialPost => ({
  ...asFeedItem(item, world, viewer),
  id: String(item.id),
  user_avatar: item.owner?.avatar ?? null,
});

/** The feed and all that is in it: posts, pumps and deletions. Add it before the comments: deleted items take none. */
export const addSocial: AddGroup = (app, world) => {
  app.get("/api/social/feed", (c) => {
    const viewer = caller(c);
    const { page = "1", scope = "following" } = c.req.query();
    const items = feedOf(world())
      .recent()
      .filter(({ owner }) => {
        if (scope === "global") return true;
        return scope === "me" ? owner === viewer : !!owner && viewer.follows.has(owner.id);
      });
    const start = (Number(page) - 1) * pageSize;
    return c.json(
      items.slice(start, start + pageSize).map((item) => asFeedItem(item, world(), viewer)),
    );
  });

  app.get("/api/social/posts/user/:user", (c) => {
    const viewer = c.get("user");
    const owner = world().account(c.req.param("user")) ?? refuse(404, "No such player");
    if (viewer && hiddenFrom(viewer, world().accounts).includes(owner.id)) return c.json([]);
    const start = (Number(c.req.query("page") ?? 1) - 1) * 2 * pageSize;
    const posts = feedOf(world()).postsOf(owner);
    return c.json(
      posts.slice(start, start + 2 * pageSize).map((post) => asFeedItem(post, world(), viewer)),
    );
  });

  app.post("/api/social/posts", async (c) => {
    const user = writer(c);
    const form = await c.req.formData();
    const text = (name: string) => String(form.get(name) ?? "").trim();
    const photos = form.getAll("images").filter((part) => part instanceof Blob);
    const [content, youtube_url] = [text("content"), text("youtube_url")];
    if (!content && !youtube_url && !photos.length) return refuse(400, "There is nothing to post");
    if (photos.length > mostPhotos) return refuse(400, `A post takes ${mostPhotos} photos`);
    if (!photos.every(({ type }) => type.startsWith("image/"))) {
      return refuse(400, "Only photos can be attached");
    }
    const images = photos.map((photo) => {
      const number = feedOf(world()).photos.push(photo);
      return `/api/social/photos/${number}`;
    });
    const post = feedOf(world()).post(user, { content, youtube_url, images });
    return c.json(asPage(post, world(), user), 201);
  });

  app.get("/api/social/photos/:number", async (c) => {
    const photo = feedOf(world()).photos[Number(c.req.param("number")) - 1];
    if (!photo) return c.notFound();
    return c.body(await photo.arrayBuffer(), 200, { "Content-Type": photo.type });
  });

  // What a live session knows by now; a post about it keeps what was known at its end.
  app.get("/api/live/sessions/:id", (c) => {
    const first = world().plays.play(c.req.param("id"));
    const session =
      first && sessionsOf(world().plays, first.player).find(([play]) => play === first);
    return session
      ? c.json({ summary: sessionSummary(session) })
      : refuse(404, "No such live session");
  });

  for (const [type, place] of Object.entries(places)) {
    const asked = (c: Call) =>
      feedOf(world()).find(type, c.req.param("id") ?? "") ?? refuse(404, "This post is gone");

    app.use(`${place}/:id/comments`, (c, next) => {
      // Begins the talk, which can't be older than the item.
      talkOf(world(), asked(c));
      return next();
    });

    app.get(`${place}/:id/pumps`, (c) => {
      const pumps = [...asked(c).pumps].sort(([, a], [, b]) => b - a);
      return c.json(
        pumps.map(
          ([fan, at]): PumperEntry => ({
            id: fan.id,
            username: fan.username,
            avatar: fan.avatar,
            created_at: serverTime(at),
          }),
        ),
      );
    });

    app.post(`${place}/:id/pump`, (c) => {
      const user = caller(c);
      const { pumps } = asked(c);
      if (!pumps.delete(user)) pumps.set(user, Date.now());
      return c.json({ pumped: pumps.has(user), pump_count: pumps.size } satisfies PumpAnswer);
    });

    // A play of the weekly challenge has no page, and belongs to its week.
    if (type === "weekly_challenge") continue;

    app.get(`${place}/:id`, (c) => c.json(asPage(asked(c), world(), c.get("user"))));

    app.delete(`${place}/:id`, (c) => {
      const user = caller(c);
      const item = asked(c);
      if (item.owner !== user && !user.is_admin) return refuse(403, "This isn't your post");
      feedOf(world()).remove(item);
      return c.json({ ok: true });
    });
  }
};
