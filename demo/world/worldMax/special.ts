/*
 * Describes venues for the unusual cases: closed or without machines, without a city, with a very
 * long name, or with many photos and remarks. It is only data; `mapVenuesOf` gives the reports,
 * captions and talk their authors and times. Places start from `placeIn` with bare fields, and
 * what a venue spells out after the spread wins. Each call of `specialVenues` builds new place
 * objects, which matters because the map keeps them as they are, without a copy.
 */
import type { MachineSetup } from "@/api/groups/worldMax";
import { venues as dojo, cabinets as dojoCabinets, whereabouts } from "../venue/venue.ts";
import { cityNamed } from "./cities.ts";
import { type MadeVenue, placeIn } from "./made.ts";

/**
 * Without reports, captions or talk, the map takes them as empty. The members' venue has its name,
 * position and number of machines from `venue.ts`, so it follows changes there.
 */
type Special = MadeVenue & {
  /**
   * `daysAgo` counts back from the start of the world and may be a fraction: 0.05 is 72 minutes.
   * The reports of a venue go to different players, from the fourth polite one on, so the 13
   * reports of the Grand International Hall need at least 16 such players.
   */
  reports?: { status: "confirmed" | "needs_update" | "closed"; daysAgo: number }[];
  /** Of its photos. */
  captions?: string[];
  /**
   * Oldest first, as the times follow from the position. `by` is a username; without it, the
   * polite players take turns. A reply belongs to the nearest line before it that isn't a reply
   * itself, so moving a line can hand its replies to another one.
   */
  talk?: { content: string; by?: string; isReply?: boolean }[];
};

/**
 * One active LX with Phoenix 2, unless told otherwise. `more` is spread last, so whatever it names
 * replaces the default, even with an empty text: the machine in the Fjords has a blank
 * `cabinet_code`.
 */
const setup = (more: Partial<MachineSetup> = {}): MachineSetup => ({
  game_version_code: "phoenix-2",
  cabinet_code: "LX",
  status: "active",
  quantity: 1,
  price_per_credit: "",
  notes: "",
  ...more,
});

/**
 * `as const` keeps the status from widening to `string`, which the type of a report doesn't
 * accept. `confirmed(31.2, 45)` gives two confirmations, 31.2 and 45 days old.
 */
const confirmed = (...days: number[]) =>
  days.map((daysAgo) => ({ status: "confirmed" as const, daysAgo }));

/**
 * At Neon Pier these nine lines come after 21 lines of small talk, so they are its latest. The
 * first line gets two replies, and so does the one about coins, the first of them by `grumble`.
 * That player has to be named here, because the map leaves `grumble` out of those who take turns.
 */
const pierTalk = [
  { content: "Pads were serviced this morning. The left one finally takes soft steps again." },
  { content: "Confirmed, played two hours today.", isReply: true },
  { content: "Is the second machine back on?", isReply: true },
  { content: "주말에는 줄이 길어요. 평일 오전을 추천해요." },
  { content: "Worst place in town, and everybody there is wrong.", by: "grumble" },
  { content: "Bring coins, the card reader was down on Sunday." },
  { content: "Fixed since.", isReply: true, by: "grumble" },
  { content: "Works for me.", isReply: true },
  {
    content:
      "How to find it: leave the station by exit 5, walk towards the water until you smell the fish market, then take the escalator between the bakery and the claw machines. The cabinets are behind the racing games, which is why photos from the entrance never show them. If the gate is down at noon, wait five minutes, the owner feeds his cat first.",
  },
];
/**
 * Neon Pier goes through these seven lines three times to get its 21. There, `index % 5 === 3`
 * makes replies of the lines at 3, 8, 13 and 18, each to the line right before it. The line at 0
 * isn't a reply, so there is always something to answer.
 */
const smallTalk = [
  "Quiet tonight, one other player.",
  "The fan is back!",
  "Sound on the right cabinet is a bit low.",
  "Friday queue: seven coins on the bezel.",
  "New mats in front of the machines, much better.",
  "Ask for the member price if you play more than ten credits.",
  "¿Alguien juega dobles los jueves?",
];

/** Venues that are out of the ordinary. The last ones are the latest. */
export const specialVenues = (): Special[] => [
  {
    place: placeIn("Shuttered Arcade", cityNamed("Chicago")),
    setups: [setup({ status: "removed", quantity: 2 }), setup({ status: "removed" })],
    reports: [
      { status: "closed", daysAgo: 3 },
      { status: "closed", daysAgo: 9 },
      { status: "needs_update", daysAgo: 20 },
      ...confirmed(80),
    ],
  },
  {
    place: placeIn("Scaffold Game Hall", cityNamed("Glasgow")),
    setups: [setup({ status: "temporarily_offline" }), setup({ game_version_code: "phoenix" })],
    reports: [{ status: "needs_update", daysAgo: 4 }, ...confirmed(12)],
  },
  {
    place: placeIn("Thirty Days Arcade", cityNamed("Dublin")),
    setups: [setup()],
    reports: confirmed(30.2),
  },
  {
    place: placeIn("Thirty-One Days Arcade", cityNamed("Lisboa")),
    setups: [setup()],
    reports: confirmed(31.2, 45),
  },
  {
    place: placeIn("Yesterday Arcade", cityNamed("Helsinki")),
    setups: [setup({ cabinet_code: "HOME" })],
    reports: confirmed(1.2),
  },
  { place: placeIn("Empty Hall", cityNamed("Praha")), setups: [] },
  {
    place: { ...placeIn("Somewhere in the Fjords", cityNamed("Tromsø")), city: "" },
    setups: [setup({ cabinet_code: "" })],
  },
  {
    place: {
      ...placeIn("Ice Drift Arcade", cityNamed("Tromsø")),
      city: "",
      country: "",
      country_code: "",
      latitude: 88.4,
      longitude: 12.5,
    },
    setups: [setup({ game_version_code: "second-wind" })],
  },
  {
    place: {
      ...placeIn(
        "The Grand International Hall of Dancing Machines and Seaside Amusements",
        cityNamed("Manila"),
      ),
      address: "Fourth floor, Pavilion Three, 1288 Boulevard of the Unreasonably Long Names",
    },
    setups: [
      setup({ quantity: 50, price_per_credit: "PHP 40 or 3 tokens, 2 before noon" }),
      setup({ quantity: 50, cabinet_code: "TX", game_version_code: "prime-encore" }),
      setup({ quantity: 20, cabinet_code: "CX", game_version_code: "first-steps" }),
    ],
    reports: confirmed(0.1, 0.2, 2, 5, 6, 7, 8, 9, 14, 20, 21, 22, 23),
  },
  {
    place: {
      ...placeIn(dojo[0]?.name ?? "", cityNamed("London")),
      address: "Unit 4, Canal Yard",
      latitude: whereabouts.venue_latitude,
      longitude: whereabouts.venue_longitude,
      description: "The members’ own place. Book an hour, bring your shoes, take a drink.",
      access_notes: "Members and their guests only.",
    },
    setups: [setup({ quantity: dojoCabinets.length })],
    reports: confirmed(0.5, 3, 4),
    captions: ["The machines, and the fan that everybody fights for"],
  },
  {
    place: {
      ...placeIn("Neon Pier", cityNamed("Busan")),
      address: "17 Seawall Promenade",
      description:
        "Seven machines above the fish market, with a view of the bridge between two songs.\n\nThe regulars meet on Thursdays. Newcomers get the left cabinet and a lot of advice.",
      website: "neon-pier.example/arcade",
      phone: "+82 51 555 0117",
      opening_hours: "Mon–Thu 11:00–23:00\nFri–Sat 10:00–02:00\nSun 10:00–22:00",
      access_notes: "Coins and local cards. Lift by the south entrance, lockers for shoes.",
    },
    setups: [
      setup({ quantity: 4, price_per_credit: "KRW 1000", notes: "Pads serviced every Monday." }),
      setup({ cabinet_code: "TX", game_version_code: "phoenix", quantity: 2 }),
      setup({
        cabinet_code: "FX",
        game_version_code: "xx-20th-anniversary-edition",
        status: "temporarily_offline",
        notes: "Waiting for a new bar.",
      }),
    ],
    reports: confirmed(0.05, 1, 2, 6, 11),
    captions: [
      "Before the renovation",
      "Thursday night",
      "",
      "The old cabinet in the corner still runs, and its pads are better than they look from here",
      "View from the second machine",
      "All seven, freshly cleaned",
    ],
    talk: [
      ...Array.from({ length: 21 }, (_, index) => ({
        content: smallTalk[index % smallTalk.length] as string,
        isReply: index % 5 === 3,
      })),
      ...pierTalk,
    ],
  },
];
