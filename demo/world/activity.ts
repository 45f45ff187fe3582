import type { ActivityGroup } from "@/api/groups/social";
import type { ActivityEntry } from "@/api/records/social";
import { displayUsername, SYSTEM_USERNAME } from "@/kit/people/systemAccount";
import { type Account, hiddenFrom } from "./accounts.ts";
import { feedOf, type StoredItem } from "./feed/feed.ts";
import { hour, serverTime } from "./time.ts";
import { mondayOf } from "./weeks.ts";
import type { World } from "./world.ts";

type Event = {
  type: string;
  player?: Account;
  at: number;
  /** What the player did. */
  deed: string;
  link?: string;
};

/** The type and page of each kind of feed item. */
const itemKinds: Record<StoredItem["type"], readonly [type: string, page: string]> = {
  post: ["new_post", "post"],
  upscore: ["upscore", "upscore"],
  clear: ["new_clear", "clear"],
  weekly_challenge: ["weekly_challenge", "weekly-play"],
};

const groups: Partial<Record<string, string[]>> = {
  plays: ["upscore", "new_clear"],
  posts: ["new_post"],
  players: ["new_user"],
  competition: [
    "new_tournament",
    "tournament_win",
    "new_duel",
    "duel_win",
    "new_online_duel",
    "online_duel_win",
  ],
} satisfies Record<ActivityGroup, string[]>;

/** About contests and the venue, latest first. */
const otherNews: readonly (readonly [type: string, name: string, deed: string, link?: string])[] = [
  ["weekly_start", SYSTEM_USERNAME, "opened a new week of the weekly challenge"],
  ["new_tournament", "frontdesk", "opened the tournament “Winter pads”", "/tournament/4"],
  ["cabinet_news", "frontdesk", "taped the right pad of cabinet 1", "/notice/7"],
  ["tournament_win", "santi", "won “Singles only, and bring a towel”", "/tournament/9"],
  ["new_duel", "dax", "is looking for somebody to battle"],
];

type Source = (world: World) => Event[];

const feedEvents: Source = (world) =>
  feedOf(world)
    .recent()
    .map(({ type, id, owner, at, deed }) => {
      const [name, page] = itemKinds[type];
      return { type: name, player: owner, at, deed, link: `/${page}/${id}` };
    });

const newUsers: Source = ({ accounts }) =>
  accounts.map((player) => ({
    type: "new_user",
    player,
    at: player.created_at,
    deed: "joined",
    link: `/profile/${player.id}`,
  }));

const otherEvents: Source = ({ byName, start }) =>
  otherNews.map(([type, name, deed, link], index) => ({
    type,
    player: byName(name),
    at: type === "weekly_start" ? mondayOf(start) : start - (7 * index + 2) * hour,
    deed,
    link,
  }));

const sources = [feedEvents, newUsers, otherEvents];

/** Adds an area's events to the community's activity. Call it once, when the area's file is loaded. */
export const addToLedger = (source: Source) => void sources.push(source);

const asEntry = ({ type, player, at, deed, link }: Event): ActivityEntry => ({
  type,
  username: player ? player.username : null,
  avatar: player?.avatar ?? null,
  message: `${player ? displayUsername(player.username) : "Somebody"} ${deed}`,
  link: link ?? null,
  created_at: serverTime(at),
});

/** How many events are kept. */
const kept = 130;

/** What the viewer may see, latest first. An entry's place stays the same when others are added or removed. */
export function ledgerOf(world: World, viewer: Account | undefined, group = "") {
  const types = groups[group];
  const hidden = hiddenFrom(viewer, world.accounts);
  return sources
    .flatMap((source) => source(world))
    .filter(({ player }) => !player || !hidden.includes(player.id))
    .map((event) => ({ event, place: `${event.at} ${event.type} ${event.link}` }))
    .sort((a, b) => (a.place < b.place ? 1 : -1))
    .slice(0, kept)
    .filter(({ event }) => !types || types.includes(event.type))
    .map(({ event, place }) => ({ place, entry: asEntry(event) }));
}

/** What one player did, latest first. */
export const deedsBy = (world: World, player: Account) =>
  sources
    .flatMap((source) => source(world))
    .filter((event) => event.player === player)
    .sort((a, b) => b.at - a.at)
    .slice(0, 40);
