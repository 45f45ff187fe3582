/*
 * Builds the events that a world begins with from a compact table. A row gives a day relative to
 * today on the UK calendar, a title and the few facts that differ from the defaults; create turns
 * it into a full record with host, guests, answers and signatures. Guests come from one generator
 * and ids from the given counters, both used in row order, so a row put in the middle shifts the
 * draws and ids of those after it.
 */
import { SYSTEM_USERNAME } from "@/kit/people/systemAccount";
import { addDays } from "@/lib/time/days";
import { ukTodayKey, ukWallToInstant } from "@/lib/time/venueClock";
import type { Account } from "./accounts.ts";
import type { eventIdsOf, StoredRequirement, WorldEvent } from "./eventsRecord.ts";
import { createRandom } from "./random.ts";
import { day, hour } from "./time.ts";
import type { World } from "./world.ts";

type Document = Partial<StoredRequirement> & Pick<StoredRequirement, "kind" | "title">;

const video: Document = {
  kind: "video",
  title: "How to find the venue",
  body: "Watch this before you head over: the door is easy to miss.",
  video_url: "/dojo/Corvane_Ep1_16x9_v3.mp4",
  poster_url: "/dojo/Corvane_Ep1_thumb_v3.jpg",
};
const linkedVideo: Document = {
  kind: "video",
  title: "How to find the venue",
  video_url: "https://www.youtube.com/watch?v=WhWc3b3KhnY",
};
const waiver: Document = {
  kind: "waiver",
  title: "Participant waiver",
  body: `Dancing on a raised metal platform is exercise, and exercise can hurt.

I take part of my own free will and am fit to do so. I will stop when I feel unwell, and tell the crew about anything that they should know in an emergency.

I look after my own things. The venue is liable for what it breaks, and I for what I break.`,
  needs_signature: true,
  signature_kind: "waiver",
};
const rules: Document = {
  kind: "rules",
  title: "House rules",
  body: `1. Indoor shoes only.
2. Two songs, then the next pair.
3. No drinks on or near the pads.
4. Nobody comments on somebody else’s score unless asked.`,
  needs_signature: true,
  signature_kind: "ack",
};
const packingList: Document = {
  kind: "document",
  title: "What to bring",
  body: "A towel, a second shirt, and a bottle that closes.",
};

const documents = { video, linkedVideo, waiver, rules, packingList };

/**
 * Fields of the event itself override the defaults in create, while the ones added here are
 * instructions that create uses up and keeps out of the record.
 */
type Plan = Partial<WorldEvent> & {
  /** The host's name. */
  by?: string;
  /** Start and length, in hours of the venue's clock. */
  at?: number;
  hours?: number;
  /**
   * Guests other than the first player, who comes on top: 11 here with own as going makes 12 who
   * are going.
   */
  going?: number;
  interested?: number;
  /** What the first player has answered. */
  own?: "going" | "interested" | "declined";
  /** Whether the first player has signed everything. */
  signed?: boolean;
  needs?: (keyof typeof documents)[];
};

const dojo = "The dojo";

/** By days from the start of the stand-in. */
const plans: readonly (readonly [inDays: number, title: string, plan?: Plan])[] = [
  [-58, "Opening of the second cabinet", { going: 30, by: "frontdesk" }],
  [-44, "Footspeed clinic", { going: 9, by: "theo.pads" }],
  [-31, "Lights-off session", { going: 14 }],
  [-22, "Beginners’ evening", { going: 5, own: "going", by: "mina" }],
  [-16, "Stamina session", { at: 11, hours: 5, going: 8, own: "declined" }],
  [-11, "Pad repair for everyone", { going: 3, place: "Workshop behind the dojo", cover: "" }],
  [-6, "Korean song night", { going: 12, interested: 4, own: "going", by: "mina" }],
  [-3, "Late shift", { at: 21, hours: 5, going: 6, own: "interested", cover: "" }],
  [
    2,
    "Doubles night",
    {
      going: 11,
      interested: 3,
      own: "going",
      signed: true,
      needs: ["video", "waiver", "rules"],
      blocksBookings: true,
      featured: true,
    },
  ],
  [
    5,
    "Beginners’ evening: shoes on, phones away, and nobody counts your misses",
    { going: 4, own: "going", needs: ["video", "waiver", "rules"], blocksBookings: true },
  ],
  [
    9,
    "Team battle finals",
    { going: 16, takesRsvps: false, cover: "", tournament: 10, blocksBookings: true },
  ],
  [12, "Coffee and step charts", { at: 10, hours: 2, going: 12, capacity: 12, by: "dax" }],
  [12, "Cabinet maintenance", { at: 14, hours: 2, cancelled: true, going: 2, by: "frontdesk" }],
  [
    12,
    "Open pads",
    { at: 18, going: 7, interested: 9, own: "interested", needs: ["linkedVideo"], by: "mina" },
  ],
  [
    15,
    "Two-day training camp",
    {
      at: 10,
      hours: 32,
      going: 13,
      own: "going",
      capacity: 20,
      needs: ["video", "packingList", "waiver", "rules"],
      by: "mina",
    },
  ],
  [17, "Picnic by the harbour", { going: 7, place: "", address: "", map: "" }],
  [20, "Winter pads", { at: 12, hours: 8, going: 18, tournament: 4, by: "frontdesk" }],
  [23, "Twenty days, twenty charts", { at: 9, hours: 19 * 24 + 12, interested: 6, place: "" }],
  [26, "Night ride to the arcade", { at: 20, hours: 6, going: 5, needs: ["packingList"] }],
  [34, "A word from the team", { at: 17, hours: 1, going: 10, by: SYSTEM_USERNAME }],
  [41, "Beginners’ evening", { by: "mina" }],
  [55, "Pad cleaning", { at: 13, ends: Number.NaN, going: 3, cover: "", by: "theo.pads" }],
  [70, "Open day", { at: 12, hours: 30, capacity: 60, going: 30, by: "mina" }],
];

const about = [
  "Come as you are, play what you like. There is a list at the door, and whoever is new goes first.",
  "We start together and end when the last pair has had enough. Bring water.",
  "",
  "Everything from the first steps to the charts that nobody admits to practising. Somebody from the crew is there all evening, so ask.\n\nIf you can’t make it after all, take your answer back: others may be waiting.",
];

type Ids = ReturnType<typeof eventIdsOf>;

/** The events that are there at the start. */
export function planEvents({ start, byName, players, regulars }: World, ids: Ids): WorldEvent[] {
  const random = createRandom("events");
  const [first] = players as [Account, ...Account[]];
  // The first player is kept out of the draw, so that own alone decides whether they have
  // answered.
  const others = regulars.filter((each) => each !== first);
  const today = ukTodayKey(start);

  const create = (dayKey: string, title: string, plan: Plan = {}): WorldEvent => {
    const { by = "frontdesk", at = 18.5, hours = 3, going = 0, interested = 0, ...more } = plan;
    const { own, signed, needs = [], ...facts } = more;
    // The fraction of at becomes minutes: 18.5 gives 18 and 30, so half past six in the evening.
    const starts = ukWallToInstant(dayKey, Math.floor(at), (at % 1) * 60);
    // Hours are elapsed time and may run past midnight: from 21:00, 5 hours end at 02:00. A plan
    // with its own ends, such as NaN, replaces this further down.
    const ends = starts + hours * hour;
    // One draw serves both groups. For 11 going and 3 interested, places 0 to 10 go and 11 to 13
    // are interested.
    const guests = random.sample(others, going + interested);
    // Only an event longer than 24 hours offers days to choose from: its first date and the next.
    // Running past midnight isn't enough, so 6 hours from 20:00 still give an empty list.
    const days = hours > 24 ? [dayKey, addDays(dayKey, 1)] : [];
    const rsvps: WorldEvent["rsvps"] = new Map(
      guests.map((guest, place) => {
        const isGoing = place < going;
        const picked = isGoing ? days.filter(() => random.chance(0.6)) : [];
        return [guest, { status: isGoing ? "going" : "interested", days: picked }];
      }),
    );
    if (own) rsvps.set(first, { status: own, days: [] });
    // Signing is all or nothing: a guest in ready has signed each requirement of the event. Each
    // requirement gets its own Set below, so a later signature on one leaves the others as they
    // are.
    const ready = guests.slice(0, going).filter(() => random.chance(0.7));
    if (signed) ready.push(first);
    // Order matters here: facts come after the defaults and override them. createdAt lies 12 days
    // before the start of the event or of the world, whichever is earlier: an event 58 days back
    // dates from about 70 days back, one 9 days ahead from 12 days back.
    return {
      id: ids.next(),
      host: byName(by) as Account,
      title,
      description: random.pick(about),
      place: dojo,
      address: "Unit 4, Canal Yard, London",
      map: "https://maps.example/canal-yard",
      starts,
      ends,
      capacity: 0,
      cover: `/pictures/jacket/${encodeURIComponent(title)}.svg`,
      takesRsvps: true,
      blocksBookings: false,
      cancelled: false,
      featured: false,
      createdAt: Math.min(starts, start) - 12 * day,
      ...facts,
      rsvps,
      requirements: needs.map((name, sort_order) => ({
        id: ids.nextRequirement(),
        body: "",
        video_url: "",
        poster_url: "",
        needs_signature: false,
        signature_kind: "ack",
        sort_order,
        ...documents[name],
        signed: new Set(ready),
      })),
    };
  };

  // The last evening of this month runs into the next one.
  const nextMonth = `${addDays(`${today.slice(0, 7)}-28`, 4).slice(0, 7)}-01`;
  // The 28th plus four days is at least the 1st of the following month, whatever the month's
  // length, so nextMonth is its first day and one day less is the last of this month. From 16:00
  // there, 40 hours end at 08:00 on the 2nd. The last row has a fixed date and doesn't move with
  // the world's start.
  return [
    ...plans.map(([inDays, title, plan]) => create(addDays(today, inDays), title, plan)),
    create(addDays(nextMonth, -1), "Month’s end marathon", { at: 16, hours: 40, going: 6 }),
    create("2026-07-24", "Open Day Weekend", { at: 11, hours: 55, going: 26, interested: 8 }),
  ];
}
