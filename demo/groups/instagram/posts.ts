/*
 * Answers the demo's requests about Instagram posts out of the demo world instead of the network.
 * Small helpers resolve the connected business, then the post or comment named in the path, and
 * refuse when nothing matches, so a handler works only with records that exist. Handlers change
 * those records in place, which is how a later list or figure shows an earlier reply, deletion or
 * publication. Records leave through converters that rename the fields to Instagram's. Publishing
 * and the figures wait with pass before they answer.
 */
import { html } from "hono/html";
import type { InstagramPublishRequest } from "@/api/groups/instagram";
import type {
  InstagramComment,
  InstagramInsightsOverview,
  InstagramMedia,
  InstagramMediaInsight,
} from "@/api/records/instagram";
import { type Call, type Endpoints, refuse } from "../../call.ts";
import { absoluteFor, askedConnection } from "../../instagram.ts";
import { page } from "../../page.ts";
import { keepFile } from "../../world/files.ts";
import { withId } from "../../world/ids.ts";
import { accountFigures, postFigures } from "../../world/instagram/figures.ts";
import {
  type Comment,
  createComment,
  createPost,
  formats,
  type Post,
} from "../../world/instagram/posts.ts";
import { instagramOf } from "../../world/instagram.ts";
import { pass } from "../../world/pace.ts";

/**
 * Request formats on the left, the world's own on the right. Publishing refuses whatever has no
 * entry here.
 */
const published = { IMAGE: "image", REELS: "reel", STORIES: "story" } as const;

/** Instagram's form of a time. */
const timeOf = (instant: number) => `${new Date(instant).toISOString().slice(0, 19)}+0000`;

/**
 * Spreading an empty or undefined value adds nothing, so a post without a caption or still lacks
 * that field altogether instead of carrying an empty one. The timestamp has no milliseconds and a
 * numeric zone: instant 0 becomes 1970-01-01T00:00:00+0000.
 */
function asMedia(c: Call, post: Post): InstagramMedia {
  const absolute = absoluteFor(c);
  return {
    id: post.id,
    ...formats[post.format],
    ...(post.caption && { caption: post.caption }),
    media_url: absolute(post.file),
    ...(post.still && { thumbnail_url: absolute(post.still) }),
    permalink: absolute(`/instagram-post/${post.id}`),
    timestamp: timeOf(post.at),
    like_count: post.likes,
    comments_count: post.comments.length,
    comment_enabled: !post.isClosed,
  };
}

const asComment = ({
  id,
  username = "",
  text,
  at,
  isHidden = false,
}: Comment): InstagramComment => ({
  id,
  username,
  text,
  timestamp: timeOf(at),
  hidden: isHidden,
});

/** Posts, their comments and their figures. */
export const endpoints: Endpoints = (app, world) => {
  const askedBusiness = (c: Call) => askedConnection(c, world()).business;

  // Takes from the front of the list, where publishing puts new posts. Without a limit 25 are
  // sent.
  const askedPosts = (c: Call) =>
    askedBusiness(c).posts.slice(0, Number(c.req.query("limit") ?? 25));

  const askedPost = (c: Call) =>
    withId(askedBusiness(c).posts, c.req.param("id")) ?? refuse(404, "This post is gone.");

  function askedComment(c: Call) {
    const { posts, username } = askedBusiness(c);
    const id = c.req.param("id");
    // The path names only the comment, so its post is found by looking through the comments of the
    // business's posts. Callers need both, since a reply or a deletion changes the post's list.
    const post = posts.find(({ comments }) => withId(comments, id));
    const comment = withId(post?.comments ?? [], id);
    if (!post || !comment) return refuse(404, "This comment is gone.");
    return { post, comment, username };
  }

  async function askedMessage(c: Call) {
    const { message } = await c.req.json<{ message?: string }>();
    // Trimming comes first, so a message of spaces alone counts as empty.
    return message?.trim() || refuse(400, "The reply is empty.");
  }

  app.get("/api/instagram/media", (c) => {
    const media: InstagramMedia[] = askedPosts(c).map((post) => asMedia(c, post));
    return c.json({ media });
  });

  app.get("/api/instagram/media/:id/comments", (c) => {
    const comments: InstagramComment[] = askedPost(c).comments.map(asComment);
    return c.json({ comments: comments.slice(0, Number(c.req.query("limit") ?? 50)) });
  });

  app.patch("/api/instagram/media/:id/comments", async (c) => {
    const post = askedPost(c);
    // The request says whether comments are open, the post stores whether they are closed, hence
    // the negation. A body without enabled closes them.
    post.isClosed = !(await c.req.json<{ enabled?: boolean }>()).enabled;
    return c.json({ ok: true });
  });

  app.post("/api/instagram/comments/:id/replies", async (c) => {
    const { post, comment, username } = askedComment(c);
    const text = await askedMessage(c);
    const reply = createComment(world(), { username, text, at: Date.now() });
    // Replies live in the same flat list as comments and raise comments_count too. With the
    // comment at index 2 the reply lands at 3, ahead of earlier replies to it.
    post.comments.splice(post.comments.indexOf(comment) + 1, 0, reply);
    return c.json({ id: reply.id });
  });

  app.post("/api/instagram/comments/:id/private-reply", async (c) => {
    const { comment } = askedComment(c);
    // The text itself isn't kept. Checking it before the flag means that an empty message doesn't
    // use up the single private reply.
    await askedMessage(c);
    if (comment.hadPrivateReply) {
      return refuse(409, "Instagram allows one private reply to a comment, and it was sent.");
    }
    // Nothing is awaited between the test and this line, so two requests at once can't both pass.
    comment.hadPrivateReply = true;
    return c.json({ ok: true });
  });

  app.patch("/api/instagram/comments/:id", async (c) => {
    const { comment } = askedComment(c);
    comment.isHidden = !!(await c.req.json<{ hidden?: boolean }>()).hidden;
    return c.json({ ok: true });
  });

  app.delete("/api/instagram/comments/:id", (c) => {
    const { post, comment } = askedComment(c);
    // Compares by identity and gives the post a new array. Replies to the comment are entries of
    // their own and stay.
    post.comments = post.comments.filter((each) => each !== comment);
    return c.json({ ok: true });
  });

  app.post("/api/instagram/content/assets", async (c) => {
    // The result is dropped: the line runs the same connection lookup as the other routes before
    // the upload is read.
    askedBusiness(c);
    const file = (await c.req.formData()).get("media");
    // A missing field is null and a text field is a string, so both fail the Blob test.
    if (!(file instanceof Blob) || !file.type.startsWith("image/")) {
      return refuse(400, "Only pictures can be uploaded.");
    }
    // Publishing accepts only absolute addresses, so a bare path wouldn't do here.
    return c.json({ url: absoluteFor(c)(keepFile(world(), file)) });
  });

  app.post("/api/instagram/content/publish", async (c) => {
    const { posts } = askedBusiness(c);
    const { media_type, media_url, caption } = await c.req.json<InstagramPublishRequest>();
    const format = published[media_type] ?? refuse(400, "Instagram doesn’t know this format.");
    // The demo's own uploads are let through by their prefix, which also works where it runs on
    // plain HTTP.
    const isOwn = media_url.startsWith(absoluteFor(c)("/api/files/"));
    if (!isOwn && !/^https:\/\//i.test(media_url)) {
      return refuse(400, "Instagram fetches files from public HTTPS addresses only.");
    }
    // Waits after the checks, so a refusal comes at once and the post doesn't exist until the wait
    // is over.
    await pass(4_000);
    // Only a reel gets a still. It becomes the thumbnail_url and the picture on the post's page.
    const still = format === "reel" ? "/pictures/photo/900x1600/new-reel.svg" : undefined;
    const post = createPost(world(), { format, caption, at: Date.now(), file: media_url, still });
    posts.unshift(post);
    return c.json({ media_id: post.id });
  });

  /** In place of the post's page on Instagram. */
  app.get("/instagram-post/:id", (c) => {
    // Looks through all businesses, not just the connected one, so a permalink still opens after
    // disconnecting.
    const posts = instagramOf(world()).businesses.flatMap((business) => business.posts);
    const post = withId(posts, c.req.param("id"));
    if (!post) return c.notFound();
    const picture = post.still ?? post.file;
    return c.html(
      page(
        "A post on Instagram",
        html`<img src="${picture}" alt="" width="100%"><p>${post.caption}</p>`,
      ),
    );
  });

  const withFigures = (c: Call, post: Post): InstagramMediaInsight => ({
    media: asMedia(c, post),
    metrics: postFigures(post),
  });

  app.get("/api/instagram/insights/overview", async (c) => {
    const business = askedBusiness(c);
    await pass(1_000);
    return c.json({
      account: { follower_count: business.followers },
      metrics: accountFigures(business, Number(c.req.query("days") ?? 30)),
    } satisfies InstagramInsightsOverview);
  });

  app.get("/api/instagram/insights/media", async (c) => {
    const media = askedPosts(c).map((post) => withFigures(c, post));
    await pass(1_000);
    return c.json({ media });
  });

  app.get("/api/instagram/insights/media/:id", async (c) => {
    const post = askedPost(c);
    await pass(1_000);
    return c.json(withFigures(c, post));
  });
};
