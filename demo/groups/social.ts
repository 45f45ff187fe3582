/*
 * Serves the social feed, a player's posts, new posts, and the pumps, comments and pages of single
 * items. Items live in the world's feed, and asFeedItem turns a stored item into a reply that
 * depends on who is looking. One loop over the places gives each type of item its own set of
 * routes, all of which find their item through the same lookup.
 */
import type { PumpAnswer } from "@/api/records/moderation";
import type { FeedItem, PumperEntry, SocialPost } from "@/api/records/social";
import { type Call, caller, type Endpoints, refuse, writer } from "../call.ts";
import { addComments } from "../talk.ts";
import type { Account } from "../world/accounts.ts";
import { hiddenFrom } from "../world/accounts.ts";
import { commentsOf } from "../world/comments.ts";
import { feedOf, type StoredItem } from "../world/feed/feed.ts";
import { keepFile } from "../world/files.ts";
import { togglePump } from "../world/pumps.ts";
import { serverTime } from "../world/time.ts";
import type { World } from "../world/world.ts";

/**
 * The Record type demands a path for each item type, so a new type doesn't compile until it has a
 * place here. The loop below builds its routes from these entries.
 */
const places: Record<StoredItem["type"], string> = {
  post: "/api/social/posts",
  upscore: "/api/social/upscores",
  clear: "/api/social/clears",
  weekly_challenge: "/api/social/weekly-challenge-plays",
};

const pageSize = 20;
const mostPhotos = 9;

/**
 * The item's own fields are spread first, so the values worked out here win where names collide.
 * The pumps map accounts to times, which gives both the count and the viewer's 1 or 0; without a
 * viewer it is 0.
 */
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
  comment_count: commentsOf(world).count(item, viewer),
});

/** An item for its own page, with its id as text. */
const asPage = (item: StoredItem, world: World, viewer?: Account): FeedItem & SocialPost => ({
  ...asFeedItem(item, world, viewer),
  id: String(item.id),
  user_avatar: item.owner?.avatar ?? null,
});

/** The feed and its items, with pumps and comments. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/social/feed", (c) => {
    const viewer = caller(c);
    const { page = "1", scope = "following" } = c.req.query();
    const items = feedOf(world())
      .recent()
      .filter(({ owner }) => {
        // Any scope other than "global" and "me" means the players whom the viewer follows. Items
        // without an owner show up only in the global scope.
        if (scope === "global") return true;
        return scope === "me" ? owner === viewer : !!owner && viewer.follows.has(owner.id);
      });
    // Page 2 starts at 20 and runs to 39. A page past the end gives an empty array, not an error.
    const start = (Number(page) - 1) * pageSize;
    return c.json(
      items.slice(start, start + pageSize).map((item) => asFeedItem(item, world(), viewer)),
    );
  });

  app.get("/api/social/posts/user/:user", (c) => {
    const viewer = c.get("user");
    const owner = world().account(c.req.param("user")) ?? refuse(404, "No such player");
    // A viewer for whom the owner is on the hidden list gets an empty list, the same answer as for
    // a player without posts.
    if (viewer && hiddenFrom(viewer, world().accounts).includes(owner.id)) return c.json([]);
    // Pages here are twice as long as in the feed: page 2 starts at (2 - 1) * 2 * 20 = 40.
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
    // Keeps only file parts, so a plain text value sent under "images" is dropped and doesn't
    // count as a photo.
    const photos = form.getAll("images").filter((part) => part instanceof Blob);
    const [content, youtube_url] = [text("content"), text("youtube_url")];
    if (!content && !youtube_url && !photos.length) return refuse(400, "There is nothing to post");
    if (photos.length > mostPhotos) return refuse(400, `A post takes ${mostPhotos} photos`);
    if (!photos.every(({ type }) => type.startsWith("image/"))) {
      return refuse(400, "Only photos can be attached");
    }
    // Files are stored only after all checks have passed, so a refused post leaves none behind.
    // With no photos the type check passes and this gives an empty array.
    const images = photos.map((photo) => keepFile(world(), photo));
    const post = feedOf(world()).post(user, { content, youtube_url, images });
    return c.json(asPage(post, world(), user), 201);
  });

  for (const [type, place] of Object.entries(places)) {
    // Looks the id up together with the loop's type, so an id is searched only among items of the
    // type that its path names.
    const asked = (c: Call) =>
      feedOf(world()).find(type, c.req.param("id")) ?? refuse(404, "This post is gone");

    addComments(app, world, place, asked);

    app.get(`${place}/:id/pumps`, (c) => {
      // Sorts by time, newest first. The ids are made up from the position: of three pumps the
      // newest gets 3 and the oldest 1, so they aren't stored keys.
      const pumps = [...asked(c).pumps].sort(([, a], [, b]) => b - a);
      return c.json(
        pumps.map(
          ([fan, at], index): PumperEntry => ({
            id: pumps.length - index,
            username: fan.username,
            avatar: fan.avatar,
            created_at: serverTime(at),
          }),
        ),
      );
    });

    app.post(`${place}/:id/pump`, (c) =>
      c.json(togglePump(world(), asked(c), caller(c)) satisfies PumpAnswer),
    );

    // Weekly challenge scores have no page and can't be deleted.
    if (type === "weekly_challenge") continue;

    app.get(`${place}/:id`, (c) => c.json(asPage(asked(c), world(), c.get("user"))));

    app.delete(`${place}/:id`, (c) => {
      const user = caller(c);
      const item = asked(c);
      // Owners are compared as objects, not by id. An item without an owner can be removed only by
      // an administrator.
      if (item.owner !== user && !user.is_admin) return refuse(403, "This isn't your post");
      feedOf(world()).remove(item);
      return c.json({ ok: true });
    });
  }
};
