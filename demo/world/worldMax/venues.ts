/*
 * Builds the players' map of a world and holds what can change about it. Ordinary venues come
 * first, then the special ones, 260 altogether, and both go through the same `add`, `addSetup` and
 * `addPhoto` that are returned for later use. One random sequence decides who adds, visits and
 * writes what, so the order of the draws matters. Remarks aren't part of a venue: they go to
 * `commentsOf`, with the topic that `topicOf` makes of the venue.
 */
import type { MachineSetup } from "@/api/groups/worldMax";
import type { Account } from "../accounts.ts";
import { commentsOf } from "../comments.ts";
import { createIds } from "../ids.ts";
import { kept } from "../kept.ts";
import { createRandom } from "../random.ts";
import { day } from "../time.ts";
import type { Topic } from "../topics.ts";
import type { World } from "../world.ts";
import { makeVenues, type Place } from "./made.ts";
import { specialVenues } from "./special.ts";

type Photo = { id: number; author: Account; image: string; caption: string; at: number };
type ReportKind = "confirmed" | "needs_update" | "closed";

export type MapVenue = {
  id: number;
  place: Place;
  /**
   * `addSetup` gives each row an id of its own, so two equal setups can be told apart.
   */
  installations: (MachineSetup & { id: number })[];
  addedBy?: Account;
  at: number;
  /** Latest last. */
  photos: Photo[];
  /** The latest report of each player. */
  reports: Map<Account, { status: ReportKind; at: number }>;
};

export const topicOf = ({ id, place, addedBy }: MapVenue, { start }: World): Topic => ({
  id,
  type: "world_max_venue",
  name: "place",
  about: place.name,
  link: `/world-max/${id}`,
  owner: addedBy,
  // Venues have their own remarks, none that is made up for scores.
  at: start,
});

const remarks = [
  "Both pads were fine on Saturday.",
  "Queue of about six after 19:00, nobody after 22:00.",
  "The right arrow on the left pad needs a firm foot.",
  "They raised the price this month.",
  "Ask at the counter for the fan, they have one.",
];

/** All venues of the players' world map, the latest last. */
export const mapVenuesOf = kept((world) => {
  const random = createRandom("map venues");
  const nextId = createIds("map venue");
  const nextInstallation = createIds("installation");
  const nextPhoto = createIds("venue photo");
  const all: MapVenue[] = [];
  // The special venues pick their authors by position in this list. `grumble` only writes where a
  // line of talk says so.
  const polite = world.regulars.filter(({ username }) => username !== "grumble");

  const addSetup = (venue: MapVenue, setup: MachineSetup) =>
    venue.installations.push({ ...setup, id: nextInstallation() });

  // A venue added later gets the present time; the made-up ones pass a time before the start.
  function add(place: Place, setups: readonly MachineSetup[], addedBy?: Account, at = Date.now()) {
    const venue: MapVenue = {
      id: nextId(),
      place,
      installations: [],
      addedBy,
      at,
      photos: [],
      reports: new Map(),
    };
    for (const setup of setups) addSetup(venue, setup);
    all.push(venue);
    return venue;
  }

  // The present time stands before the spread, so that a time in `photo` replaces it.
  const addPhoto = (venue: MapVenue, photo: Omit<Photo, "id" | "at"> & { at?: number }) =>
    venue.photos.push({ at: Date.now(), ...photo, id: nextPhoto() });

  const drawn = (venue: MapVenue, index: number) => `/pictures/arcade/${venue.id}-${index}.svg`;

  // Needed before the loop, because its length decides how many ordinary venues it takes to reach
  // 260.
  const special = specialVenues();
  for (const { place, setups } of makeVenues(260 - special.length)) {
    // At least 60 days back. Reports are at most 55 days old and remarks at most 50, so none is
    // older than its venue.
    const at = world.start - random.int(60, 400) * day;
    const venue = add(place, setups, random.pick(polite), at);
    const visitors = random.sample(polite, random.int(0, 5));
    for (const visitor of visitors) {
      const status = random.chance(0.94) ? "confirmed" : "needs_update";
      venue.reports.set(visitor, { status, at: world.start - random.next() * 55 * day });
    }
    // Only visitors after the third add a photo and a remark; with three or fewer, the venue has
    // neither.
    for (const author of visitors.slice(3)) {
      addPhoto(venue, {
        author,
        image: drawn(venue, venue.photos.length),
        caption: "",
        at: at + day,
      });
      const content = random.pick(remarks);
      const time = world.start - random.int(2, 50) * day;
      commentsOf(world).add({ topic: topicOf(venue, world), author, content, at: time });
    }
  }

  for (const { place, setups, reports = [], captions = [], talk = [] } of special) {
    const venue = add(place, setups, world.players[1], world.start - 40 * day);
    for (const [index, { status, daysAgo }] of reports.entries()) {
      const at = world.start - daysAgo * day;
      // The map holds one report for each account, so every report here needs a different player.
      // A repeated one would overwrite the earlier report.
      venue.reports.set(polite[index + 3] as Account, { status, at });
    }
    for (const [index, caption] of captions.entries()) {
      // The last caption is one day old, the one before it two, which keeps the latest photo last.
      const at = world.start - (captions.length - index) * day;
      const author = polite[index + 2] as Account;
      addPhoto(venue, { author, image: drawn(venue, index), caption, at });
    }
    const topic = topicOf(venue, world);
    // The latest line that isn't a reply. Replies don't replace it, so several in a row answer the
    // same line.
    let opener: ReturnType<ReturnType<typeof commentsOf>["add"]> | undefined;
    for (const [index, { content, by, isReply }] of talk.entries()) {
      // Lines are 0.7 days apart: of the 30 at Neon Pier, the first is 21 days old and the last
      // about 17 hours.
      const comment = commentsOf(world).add({
        topic,
        author: (by && world.byName(by)) || (polite[index % polite.length] as Account),
        content,
        parent: isReply ? opener : undefined,
        at: world.start - (talk.length - index) * 0.7 * day,
      });
      if (!isReply) opener = comment;
    }
  }

  return {
    all,
    add,
    addSetup,
    addPhoto,
    /** Venues stay when the account that added them goes. */
    forget(account: Account) {
      // Takes away the account's reports and photos and its name as the one who added a venue.
      // Remarks aren't touched here.
      for (const venue of all) {
        venue.reports.delete(account);
        venue.photos = venue.photos.filter(({ author }) => author !== account);
        if (venue.addedBy === account) venue.addedBy = undefined;
      }
    },
  };
});
