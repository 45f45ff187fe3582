/*
 * Supplies the slides, notices and release notes of a world. Notices and notes are dated back from
 * the world's start, so their ages then are the same whenever it begins. The functions that sort
 * work on copies and leave the stored lists as they are.
 */
import type { HeroSlide, Notice, ReleaseNote } from "@/api/records/announcements";
import { createIds } from "./ids.ts";
import { kept } from "./kept.ts";
import { day, serverTime } from "./time.ts";
import type { World } from "./world.ts";

/** The slides at the top of the home page. Their pictures are paths here. */
export const slidesOf = kept((): HeroSlide[] => [
  {
    id: 1,
    title: "Twelve new songs on both cabinets",
    subtitle: "From gentle singles to doubles that need a second towel.",
    image: "/pictures/hero/stage-262.svg",
    image_mobile: "/pictures/hero/pad-262.svg",
    link: "/songs",
    cta_label: "Have a look",
    sort_order: 1,
    active: 1,
  },
  {
    id: 2,
    title: "The dojo is open over the holidays",
    subtitle: "Every day, with hot chocolate at the counter.",
    image: "/pictures/hero/stage-168.svg",
    image_mobile: "",
    link: "https://tavoro.example/support",
    cta_label: "",
    sort_order: 2,
    active: 1,
  },
  {
    id: 3,
    title: "Cabinet 2 has new sensors",
    subtitle: "",
    image: "/pictures/hero/pad-330.svg",
    image_mobile: "",
    link: "",
    cta_label: "",
    sort_order: 3,
    active: 1,
  },
  {
    id: 4,
    title: "Summer night: doubles until two",
    subtitle: "With a prize for the last pair on their feet.",
    image: "",
    image_mobile: "",
    link: "/events",
    cta_label: "Open day · RSVP now",
    sort_order: 10,
    active: 0,
  },
]);

/** In their order, with whole addresses. */
export const slidesFor = (world: World, url: string): HeroSlide[] => {
  // An empty or missing path comes back unchanged; resolving an empty one would give the page's
  // own address as a picture. A path with a leading slash keeps only the origin of the url.
  const address = (path?: string | null) => path && new URL(path, url).href;
  // Copied first, because sort would rearrange the stored list. Slides that aren't active stay in.
  return [...slidesOf(world)]
    .sort((a, b) => Number(a.sort_order) - Number(b.sort_order))
    .map((slide) => ({
      ...slide,
      image: address(slide.image),
      image_mobile: address(slide.image_mobile),
    }));
};

/** The pinned ones first, then the latest. */
export const inOrder = <Item extends Notice>(items: readonly Item[]) =>
  [...items].sort(
    (a, b) =>
      Number(b.pinned) - Number(a.pinned) ||
      String(b.created_at).localeCompare(String(a.created_at)),
  );

/**
 * Ids don't follow age: notice 4 is the oldest, at 30 days, but inOrder puts it second because it
 * is pinned.
 */
export const noticesOf = kept(({ start }): Notice[] => {
  const notice = (id: number, daysAgo: number, title: string, content: string): Notice => ({
    id,
    title,
    content,
    pinned: id > 3,
    created_at: serverTime(start - daysAgo * day),
  });
  // The last one has its text in body and no content, so whatever shows notices has to cope with
  // both.
  return [
    notice(5, 4, "Shoes on the pads, please", "Clean soles only. Spare pairs are at the counter."),
    notice(4, 30, "Sunday: last call for lost things", "What is left goes to charity."),
    notice(3, 1, "Thursday: open from two", "Both cabinets get new screens in the morning."),
    notice(2, 9, "The card reader works again", "The door opens as usual."),
    {
      ...notice(1, 21, "Tuesdays: beginners’ hour", ""),
      content: undefined,
      body: "From six to seven, all levels up to 9.",
    },
  ];
});

/**
 * Latest first. A note's place sets its id, its date and whether it is pinned, so one added at the
 * top makes the others 17 days older and moves the pin to another note.
 */
const releases: readonly [title: string, content: string][] = [
  ["Songs have a length", "Each song's page now tells **how long it lasts**, without the intro."],
  ["A faster home page", "- The board loads at once\n- Slides wait for your finger"],
  [
    "Training plans for people with little time, and a calendar that shows what you did instead",
    "## New\n\nPlans of two days a week.\n\n## Mended\n\n- A rest day no longer breaks a streak\n- The calendar begins on Monday",
  ],
  ["Squads can be renamed", "Whoever made a squad may change its name."],
  ["Replays", "> Finally!\n\nYour plays on cabinet 1 are filmed, if you like."],
  ["Belts", "Visits to the dojo earn belts, and belts earn *rewards*."],
  ["Dark and light", "The app follows your phone, or what you choose."],
  ["Hello", "The first release."],
];

export const releaseNotesOf = kept(({ start }): ReleaseNote[] =>
  releases.map(([title, content], index) => {
    // The first is 3 days old at the start and each further one 17 days older: the third, which is
    // pinned, has id 6, is 37 days old and was updated two days after it came out.
    const created = start - (3 + 17 * index) * day;
    return {
      id: releases.length - index,
      title,
      content,
      pinned: index === 2,
      created_at: serverTime(created),
      updated_at: serverTime(created + (index % 3) * day),
    };
  }),
);

/**
 * The lists above number their entries themselves and take nothing from this counter.
 */
export const announcementIds = kept(() => ({ next: createIds("announcement") }));
