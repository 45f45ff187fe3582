/*
 * Keeps the stories and notes of a world in memory, beginning with a fixed set posted in the hours
 * before its start. The builders at the top turn a world and an owner into the content of a story,
 * and that runs when the story is read, not when it is added. The returned methods share one list
 * of stories and one map of notes. Age is measured against the current time, so stories and notes
 * drop out of view after a day without being deleted.
 */
import type { StoryItem, StoryScore } from "@/api/records/stories";
import { SYSTEM_USERNAME } from "@/kit/people/systemAccount";
import type { Account } from "../accounts.ts";
import { createIds } from "../ids.ts";
import { kept } from "../kept.ts";
import type { WorldPlay } from "../plays.ts";
import { createRandom } from "../random.ts";
import { broadcastsOf, sessionIdOf, sessionSummary, sessionsOf } from "../sessions.ts";
import { day, hour, minute } from "../time.ts";
import type { Topic } from "../topics.ts";
import type { World } from "../world.ts";

/**
 * The two maps hold when each account has seen the story and when it has pumped it.
 */
export type StoredStory = Topic & {
  owner: Account;
  /** Called when the story is read, since most tests don't need the songs and plays behind it. */
  content: () => Partial<StoryItem>;
  views: Map<Account, number>;
  pumps: Map<Account, number>;
  /** Nobody sees it any more, except its owner in an archive of their own. */
  isArchived?: boolean;
};

type StoredNote = { content: string; at: number };

const photo = (scene: string) => `/pictures/story/${scene}.svg`;

const asScore = ({ chart, result }: WorldPlay): StoryScore => ({
  song_title: chart.song.title,
  mode: chart.mode,
  level: chart.level,
  score: result.score,
  grade: result.grade,
  plate: result.plate,
  jacket_url: chart.song.jacket,
});

/**
 * Empty for an owner without sessions, so the builders below have to cope with no plays.
 */
const lastEvening = ({ plays }: World, owner: Account) => sessionsOf(plays, owner)[0] ?? [];

/**
 * Sorts a copy, since sort would reorder the list it was given.
 */
const byScore = (plays: readonly WorldPlay[]) =>
  [...plays].sort((a, b) => b.result.score - a.result.score);

/**
 * Gets its world and owner in createStories, which wraps it into the function without arguments
 * that a story stores.
 */
type Content = (world: World, owner: Account) => Partial<StoryItem>;

/**
 * Called with the picture's details first, and gives back a builder that needs neither world nor
 * owner.
 */
const image =
  (scene: string, caption?: string, link?: StoryItem["link"]): Content =>
  () => ({ type: "image", media_url: photo(scene), caption, link });

const bestScore: Content = (world, owner) => {
  const [best] = byScore(lastEvening(world, owner));
  // The story still exists then, but adds no fields of its own.
  if (!best) return {};
  const link = { path: `/songs/chart/${best.chart.id}`, label: "See the chart" };
  return { type: "score_snapshot", snapshot: asScore(best), caption: "Finally!!", link };
};

const roundup: Content = (world, owner) => {
  const scores = byScore(lastEvening(world, owner)).map(asScore);
  const title = "Tonight's scores";
  // Shows the seven best but counts them all: twelve plays give seven scores and a total of 12.
  return { type: "score_roundup", title, scores: scores.slice(0, 7), total_count: scores.length };
};

const session: Content = ({ plays }, owner) => {
  const [last] = broadcastsOf(plays.start, owner);
  if (!last) return {};
  const { sessionTitle, songCount, sessionDurationLabel } = sessionSummary(last);
  return {
    type: "live_session",
    title: sessionTitle,
    subtitle: `${songCount} songs in ${sessionDurationLabel}`,
    media_url: `/pictures/stage/${encodeURIComponent(owner.username)}.svg`,
    link: { path: `/live/${sessionIdOf(last)}`, label: "Watch again" },
  };
};

const hourOfPower: Content = (world, owner) => {
  const played = byScore(lastEvening(world, owner));
  return {
    type: "hour_of_power",
    title: `${played.length} songs, one hour, no break`,
    subtitle: `Best of them: ${played[0]?.chart.song.title ?? "the last one"}`,
    media_url: "/pictures/hero/stage-38.svg",
    link: { path: `/profile/${owner.id}`, label: "See the profile" },
  };
};

const post: Content = () => ({
  type: "post",
  title: "Crossovers, and when to avoid them",
  subtitle: "My notes from the workshop. They fit on one page.",
  link: { path: "/post/1", url: "https://notes.example/crossovers", label: "Read the notes" },
});

const weekly: Content = ({ songs }) => ({
  type: "weekly_challenge",
  title: "A new week has begun",
  subtitle: "Ten charts until Sunday.",
  media_url: "/pictures/hero/pad-262.svg",
  fallback_path: `/song/${songs.charts[0]?.id}`,
});

/** Who posted what at the start, and how many hours ago. */
const posted: [username: string, ...stories: [hours: number, content: Content][]][] = [
  ["mina", [5, image("pad-190", "New soles, same old feet.")], [1, bestScore]],
  [
    "luna-steps",
    [2, image("crowd-262", "Nobody went home before the last song. Thank you all for tonight 💜")],
  ],
  ["holly_golightfoot", [1, roundup]],
  [
    "Saffron",
    [9, image("harbour-330", "Walked to the arcade. Walked. After leg day.")],
    [8, post],
    [7, session],
    [6, hourOfPower],
    [4, bestScore],
  ],
  [
    "kwon_ji",
    [
      3,
      image("lane-250", "비 그친 골목길", {
        url: "https://photos.example/kwon",
        label: "More photos",
      }),
    ],
  ],
  ["theo.pads", [11, image("harbour-20")]],
  ["grumble", [2, image("crowd-10", "Too loud.")]],
  [SYSTEM_USERNAME, [12, weekly]],
];

/**
 * One note for each player, since a second one for the same name would replace the first.
 */
const notes: [username: string, content: string][] = [
  ["luna-steps", "hoarse 😶"],
  ["yuna.k", "Doubles at eight?"],
  ["pixelgran", "Knitting leg warmers for whoever needs some"],
];

function createStories(world: World) {
  const { regulars, start, byName } = world;
  const nextId = createIds("story");
  const random = createRandom("stories");
  const notesBy = new Map<Account, StoredNote>();
  // Removing replaces this list instead of changing it, so the methods have to read the variable
  // each time and not hold on to an earlier list.
  let all: StoredStory[] = [];

  function add(owner: Account, content: StoredStory["content"], at = Date.now()) {
    const id = nextId();
    const topic = { id, type: "story", name: "story", link: "/messages", owner, at };
    const story: StoredStory = { ...topic, content, views: new Map(), pumps: new Map() };
    // The list stays in the order of adding, and a player's stories are shown in that order. That
    // is why the starting ones go from oldest to latest, as Saffron's do with 9, 8, 7, 6 and 4
    // hours.
    all.push(story);
    return story;
  }

  for (const [username, ...stories] of posted) {
    const owner = byName(username);
    // A name that the world doesn't know has no stories to add.
    for (const [hours, content] of owner ? stories : []) {
      const at = start - hours * hour;
      // The builder is wrapped, not called, so no plays are looked up while the world is being
      // filled.
      const { views, pumps } = add(owner as Account, () => content(world, owner as Account), at);
      // The owner isn't a viewer of their own story, and mina is left out so that the stories of
      // others are new to her.
      const others = regulars.filter((each) => each !== owner && each.username !== "mina");
      for (const fan of random.sample(others, random.int(3, 16))) {
        // Fifty minutes for each hour keep the views before the start: a story from two hours ago
        // is seen at most 100 minutes after it was posted.
        const seenAt = at + random.int(1, hours * 50) * minute;
        views.set(fan, seenAt);
        // Whoever pumps a story has also seen it, at the same moment.
        if (random.chance(0.4)) pumps.set(fan, seenAt);
      }
      // The exception: this one mina has already seen, an hour before the start.
      if (username === "theo.pads") views.set(byName("mina") as Account, start - hour);
    }
  }
  for (const [username, content] of notes) {
    const owner = byName(username);
    if (owner) notesBy.set(owner, { content, at: start - 2 * hour });
  }

  // Something exactly a day old no longer counts.
  const isCurrent = ({ at }: { at: number }) => at > Date.now() - day;

  return {
    add,
    /** A player's stories of the last day, oldest first. */
    of: (owner: Account) =>
      all.filter((story) => story.owner === owner && !story.isArchived && isCurrent(story)),
    // Compares as text, so 3 and "3" find the same story. Archived stories and those older than a
    // day are found too.
    find: (id: unknown) => all.find((story) => String(story.id) === String(id)),
    remove(story: StoredStory) {
      all = all.filter((each) => each !== story);
    },
    noteOf(owner: Account) {
      const note = notesBy.get(owner);
      // An old note stays in the map until it is replaced or deleted, but is no longer given out.
      return note && isCurrent(note) ? note : undefined;
    },
    setNote(owner: Account, content: string) {
      // Empty content takes the note away. Anything else replaces it and starts its day anew.
      if (content) notesBy.set(owner, { content, at: Date.now() });
      else notesBy.delete(owner);
    },
    /** For accounts that are deleted. */
    forget(account: Account) {
      // The account's own stories go first, so the loop below has to clear its views and pumps
      // from the remaining ones alone.
      all = all.filter(({ owner }) => owner !== account);
      notesBy.delete(account);
      for (const { views, pumps } of all) {
        views.delete(account);
        pumps.delete(account);
      }
    },
  };
}

export const storiesOf = kept(createStories);
