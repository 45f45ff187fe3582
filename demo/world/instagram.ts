import type { InstagramMessagingProfileInput } from "@/api/groups/instagram";
import type { InstagramSavedReply } from "@/api/records/instagram";
import { type Customer, createCustomers, laterCustomers } from "./instagram/customers.ts";
import { startDesks } from "./instagram/desks.ts";
import { nextIdOf } from "./instagram/ids.ts";
import { createPosts, type Post } from "./instagram/posts.ts";
import { talks } from "./instagram/talks.ts";
import { createThread, type Thread } from "./instagram/threads.ts";
import { kept } from "./kept.ts";
import { minute } from "./time.ts";
import type { World } from "./world.ts";

/** An Instagram account, and all that lies with Instagram whether the service is connected or not. */
type Business = {
  username: string;
  display_name: string;
  followers: number;
  posts: Post[];
  customers: Customer[];
  /** Who has written while nobody synced. */
  later: Customer[];
  profile: InstagramMessagingProfileInput;
};

const profile = (): InstagramMessagingProfileInput => ({
  ice_breakers: [
    { question: "Can I book the dojo?", payload: "BOOK_DOJO" },
    { question: "When is beginners’ hour?", payload: "BEGINNERS" },
  ],
  persistent_menu: [
    { type: "postback", title: "Book a session", payload: "BOOK_DOJO" },
    { type: "postback", title: "Talk to a person", payload: "HUMAN" },
    { type: "web_url", title: "Our website", url: "https://tavoro.example/dojo" },
  ],
});

export const createReply = (
  world: World,
  facts: Omit<InstagramSavedReply, "id">,
): InstagramSavedReply => ({ id: nextIdOf(world)(), ...facts });

const savedReplies = (world: World) =>
  [
    ["Opening hours", "hours", "We’re open every day. Today’s hours are on our website."],
    [
      "Prices",
      "prices",
      "A day pass is 12 with your own shoes and 15 with ours. Under 16, it’s half.",
    ],
    [
      "Birthday parties",
      "party",
      "We love birthdays! Two hours for up to twelve guests, with a host who explains the game, two cabinets of your own and a table for the cake. Tell us your favourite day and the children’s ages, and we’ll send you an offer by tomorrow.",
    ],
    ["Lost and found", "lost", "We’ll look for it tonight and write to you as soon as we find it."],
    ["Thank you", "", "Thank you! See you at the dojo 🕺"],
    ["초보자 안내", "ko", "초보자 시간은 매주 일요일 오전 11시입니다. 편한 운동화만 가져오세요!"],
  ].map(([title, shortcut, content]) => createReply(world, { title, shortcut, content }));

const parents = "milo.and.mum jumping.june papa.piotr twins_at_home carla.k".split(" ");

function createBusinesses(world: World): [Business, Business] {
  const posts = createPosts(world, "corvane", 25);
  return [
    {
      username: "corvane",
      display_name: "Corvane Dojo",
      followers: 4_812,
      posts,
      customers: createCustomers(posts[0] as Post, world.start),
      later: laterCustomers,
      profile: profile(),
    },
    {
      username: "corvane.juniors",
      display_name: "Corvane Juniors",
      followers: 236,
      posts: createPosts(world, "corvane.juniors", 4),
      customers: parents.map((username, place) => ({
        username,
        lines: talks[place] ?? [],
        ago: (20 + place * 300) * minute,
      })),
      later: [],
      profile: { ice_breakers: [], persistent_menu: [] },
    },
  ];
}

/** What the service holds of a business while it may act for it. */
export type Connection = {
  business: Business;
  since: number;
  threads: Thread[];
  syncs: number;
  syncedAt?: number;
  /** When Instagram last told of something by itself. */
  deliveredAt?: number;
  isSubscribed: boolean;
  problem: string;
  lacksPermission: boolean;
  /** Since when nobody may be answered who hasn't written again. */
  closedAt: number;
};

/** Keeps what is stored of the same business. What is stored of another one goes with its connection. */
export const connectTo = (business: Business, before?: Connection): Connection => ({
  business,
  threads: [],
  syncs: 0,
  closedAt: 0,
  ...(before?.business === business && before),
  since: Date.now(),
  isSubscribed: true,
  problem: "",
  lacksPermission: false,
});

/** Fetches all conversations at first, and those that have begun since the next time. */
export function sync(world: World, connection: Connection) {
  const { business, threads, syncs } = connection;
  const until = syncs ? Date.now() : world.start;
  const customers = [business.customers, business.later][syncs] ?? [];
  const found = customers.map((each) => createThread(world, each, until));
  threads.push(...found);
  connection.syncs += 1;
  connection.syncedAt = Date.now();
  return found;
}

/** The venue's Instagram, which all administrators share. */
export const instagramOf = kept((world) => {
  const businesses = createBusinesses(world);
  const connection = connectTo(businesses[0]);
  startDesks(world, sync(world, connection));
  connection.syncedAt = world.start - 12 * minute;
  connection.deliveredAt = world.start - 4 * minute;
  return {
    businesses,
    connection: connection as Connection | undefined,
    isConfigured: true,
    savedReplies: savedReplies(world),
    /** Who is being asked on the login page, and where it leads back to. */
    asked: new Map<string, string>(),
  };
});
