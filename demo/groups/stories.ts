/*
 * Serves stories and status notes: the row of circles, the reel behind a circle, and the actions
 * on a single story. A story is found through its owner, and its views, pumps and archive mark are
 * changed on the stored object itself. Comments live in the shared comment store with the story as
 * their topic. Actions that change a story compute their answer afterwards, so the client gets the
 * new counts or reel without asking again.
 */
import type {
  HighlightCircle,
  StoryComment,
  StoryCounted,
  StoryEngagement,
  StoryHighlights,
  StoryItem,
  StoryReel,
  StoryStats,
} from "@/api/records/stories";
import { isSystemUsername } from "@/kit/people/systemAccount";
import { type Call, caller, type Endpoints, refuse, sendDrawing, writer } from "../call.ts";
import { type Account, asPerson } from "../world/accounts.ts";
import { commentsOf } from "../world/comments.ts";
import { commented } from "../world/deeds.ts";
import { keepFile } from "../world/files.ts";
import { type StoredStory, storiesOf } from "../world/messages/stories.ts";
import { drawStory } from "../world/messages/storyPictures.ts";
import { notify } from "../world/notify.ts";
import { togglePump } from "../world/pumps.ts";
import { serverTime } from "../world/time.ts";
import type { World } from "../world/world.ts";

const commentsOn = (world: World, story: StoredStory) =>
  commentsOf(world)
    .on(story)
    .map(
      ({ id, author, content, at }): StoryComment => ({
        id,
        user: asPerson(author),
        content,
        created_at: serverTime(at),
      }),
    );

/** The owner's own views don't count. */
const viewersOf = ({ views, owner }: StoredStory) =>
  [...views].filter(([viewer]) => viewer !== owner).sort(([, a], [, b]) => b - a);

/**
 * Counts depend on the viewer only for user_pumped. The preview holds the last three comments in
 * thread order: of five it shows the third to the fifth, and of two it shows both.
 */
function countsOf(world: World, story: StoredStory, viewer: Account) {
  const comments = commentsOn(world, story);
  return {
    view_count: viewersOf(story).length,
    pump_count: story.pumps.size,
    comment_count: comments.length,
    user_pumped: story.pumps.has(viewer),
    preview_comments: comments.slice(-3),
  } satisfies StoryEngagement;
}

/**
 * The content is a function, called each time an item is built. It is spread before the time,
 * engagement and source, so those can't be overwritten by it.
 */
const asItem = (world: World, story: StoredStory, viewer: Account): StoryItem => ({
  id: String(story.id),
  ...story.content(),
  created_at: serverTime(story.at),
  engagement: countsOf(world, story, viewer),
  source: { kind: "story" },
});

/** The app's own stories can only be looked at. */
const isReadonly = ({ username }: Account) => isSystemUsername(username);

function circleOf(world: World, owner: Account, viewer: Account): HighlightCircle {
  const stories = storiesOf(world).of(owner);
  const note = storiesOf(world).noteOf(owner);
  // Stories by the app's own accounts are never reported as unseen. For others, one story without
  // a view by this viewer is enough.
  return {
    user: asPerson(owner),
    has_story: stories.length > 0,
    has_unseen: !isReadonly(owner) && stories.some(({ views }) => !views.has(viewer)),
    is_self: owner === viewer,
    note: note ? { content: note.content } : null,
  };
}

/**
 * Lower comes first: unseen stories 0, stories already seen 1, and a note alone 2.
 */
const rank = ({ has_story, has_unseen }: HighlightCircle) => (has_unseen ? 0 : has_story ? 1 : 2);

/** Stories and status notes, which everybody can see for a day. */
export const endpoints: Endpoints = (app, world) => {
  const place = "/api/messages/highlights";

  const ownerIn = (c: Call) =>
    world().account(c.req.param("owner")) ?? refuse(404, "No such player");
  const reelOf = (owner: Account, viewer: Account) =>
    storiesOf(world())
      .of(owner)
      .map((story) => asItem(world(), story, viewer));
  // Searches just the stories of the owner in the path, so a right story id under the wrong owner
  // gets a 404.
  const storyIn = (c: Call) =>
    storiesOf(world())
      .of(ownerIn(c))
      .find(({ id }) => String(id) === c.req.param("story")) ?? refuse(404, "This story is gone");
  // Guards the routes for stats, archiving and deleting. The story is looked up first, so a
  // missing one gives 404 and somebody else's gives 403.
  const ownStoryIn = (c: Call) => {
    const story = storyIn(c);
    return story.owner === caller(c) ? story : refuse(403, "This isn't your story");
  };
  const counted = (c: Call, story: StoredStory): StoryCounted => ({
    engagement: countsOf(world(), story, caller(c)),
  });

  app.get(place, (c) => {
    const viewer = caller(c);
    // Relies on the owner's stories being stored oldest first. Owners without stories get 0 and
    // sort last.
    const latest = (owner: Account) => storiesOf(world()).of(owner).at(-1)?.at ?? 0;
    // toSorted leaves the world's account list in its order. The later sort by rank is stable, so
    // newest first still holds within a rank: A unseen at time 100, B seen at 200 and C unseen at
    // 150 come out as C, A, B. Owners with neither a story nor a note are dropped.
    const circles = world()
      .accounts.toSorted((a, b) => latest(b) - latest(a))
      .map((owner) => circleOf(world(), owner, viewer))
      .filter(({ has_story, note }) => has_story || note)
      .sort((a, b) => rank(a) - rank(b));
    // The viewer's own circle is built separately, so it is there even when they have no story and
    // no note.
    return c.json({ me: circleOf(world(), viewer, viewer), circles } satisfies StoryHighlights);
  });

  app.get(`${place}/:owner/story`, (c) => {
    const viewer = caller(c);
    const owner = ownerIn(c);
    return c.json({
      user: asPerson(owner),
      stories: reelOf(owner, viewer),
      is_owner: owner === viewer,
      readonly: isReadonly(owner),
    } satisfies StoryReel);
  });

  app.post(`${place}/story`, async (c) => {
    const owner = writer(c);
    const form = await c.req.formData();
    const file = form.get("image");
    // The field may be missing or plain text, and neither is a Blob, so both are refused before
    // anything is stored.
    if (!(file instanceof Blob)) return refuse(400, "Choose an image first.");
    const media_url = keepFile(world(), file);
    const caption = String(form.get("caption") ?? "");
    // The content is handed over as a function because asItem calls it to build the item. The file
    // is kept beforehand, so its address is ready by then.
    storiesOf(world()).add(owner, () => ({ type: "image", media_url, caption }));
    return c.json({ ok: true }, 201);
  });

  app.post(`${place}/:owner/story/:story/view`, (c) => {
    const story = storyIn(c);
    const viewer = caller(c);
    // Keeps the time of the first view; looking again doesn't move a viewer up the list. The
    // owner's own view is stored too, and is left out when viewers are counted.
    if (!story.views.has(viewer)) story.views.set(viewer, Date.now());
    return c.json(counted(c, story));
  });

  app.get(`${place}/:owner/story/:story/engagement`, (c) => c.json(counted(c, storyIn(c))));

  app.post(`${place}/:owner/story/:story/pump`, (c) => {
    const story = storyIn(c);
    // Pumping is a toggle, so a second request takes the pump back. The counts are read after it.
    togglePump(world(), story, caller(c));
    return c.json(counted(c, story));
  });

  app.get(`${place}/:owner/story/:story/comments`, (c) =>
    c.json({ comments: commentsOn(world(), storyIn(c)) }),
  );

  app.post(`${place}/:owner/story/:story/comments`, async (c) => {
    const author = writer(c);
    const story = storyIn(c);
    const { content } = await c.req.json<{ content?: string }>();
    // Missing, empty and blank texts are all refused, but the text itself is stored untrimmed.
    if (!content?.trim()) return refuse(400, "Write something first");
    const comment = commentsOf(world()).add({ topic: story, author, content });
    notify(world(), story.owner, commented(comment));
    return c.json({ comments: commentsOn(world(), story), ...counted(c, story) }, 201);
  });

  app.get(`${place}/:owner/story/:story/stats`, (c) => {
    const story = ownStoryIn(c);
    // Takes the preview and the viewer's own pump out, so that the spread below passes on just the
    // three counts.
    const { preview_comments, user_pumped, ...counts } = countsOf(world(), story, caller(c));
    // Newest view first, as viewersOf sorts by time in descending order.
    const viewers = viewersOf(story).map(([viewer, at]) => ({
      user: asPerson(viewer),
      viewed_at: serverTime(at),
    }));
    return c.json({ ...counts, viewers } satisfies StoryStats);
  });

  app.post(`${place}/:owner/story/:story/archive`, (c) => {
    const story = ownStoryIn(c);
    // The story is marked, not removed from the store as deleting does.
    story.isArchived = true;
    return c.json({ stories: reelOf(story.owner, story.owner) });
  });

  app.delete(`${place}/:owner/story/:story`, (c) => {
    const story = ownStoryIn(c);
    storiesOf(world()).remove(story);
    // Built after the removal. The owner is passed as viewer too, since ownStoryIn lets nobody
    // else get this far.
    return c.json({ stories: reelOf(story.owner, story.owner) });
  });

  app.post(`${place}/note`, async (c) => {
    const { content } = await c.req.json<{ content?: string }>();
    if (!content?.trim()) return refuse(400, "Write something first");
    // Outer spaces are cut off before the note is stored, unlike in comments.
    storiesOf(world()).setNote(writer(c), content.trim());
    return c.json({ ok: true });
  });

  app.delete(`${place}/note`, (c) => {
    storiesOf(world()).setNote(caller(c), "");
    return c.json({ ok: true });
  });

  app.get("/pictures/story/:file", (c) => {
    // The picture's name is the file name without a final ".svg": "abc.svg" asks for "abc". A name
    // that gives no drawing ends in a 404.
    const picture = drawStory(c.req.param("file").replace(/\.svg$/, ""));
    if (!picture) return c.notFound();
    return sendDrawing(c, picture);
  });
};
