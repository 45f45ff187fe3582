/*
 * Sets up a world's groups with their badges and answers who belongs to them, what members may use
 * and what they wear. Membership is stored on the account, as group names, while a group holds its
 * features, badges and join times. Joining and leaving therefore change the account first and then
 * rebuild its feature access from the groups it is in now.
 */
import type { Account } from "./accounts.ts";
import { everybody } from "./idle.ts";
import { createIds } from "./ids.ts";
import { kept } from "./kept.ts";
import { day } from "./time.ts";
import type { World } from "./world.ts";

export type Badge = {
  id: number;
  name: string;
  description: string;
  image: string;
  /**
   * If set, each member wears the badge and `holders` isn't consulted.
   */
  isForAll: boolean;
  /** Ids of members who wear it on their own account. */
  holders: Set<string>;
};

/** Accounts name the groups that they are in. */
export type Group = {
  id: number;
  name: string;
  description: string;
  /**
   * Keys that `inherit` copies to members. A change here reaches an account only when `inherit`
   * runs for it again.
   */
  features: Set<string>;
  badges: Badge[];
  /** When members joined, by their ids. Those from before the start have none. */
  joined: Map<string, number>;
};

export const createGroup = (id: number, name: string, description: string): Group => ({
  id,
  name,
  description,
  features: new Set(),
  badges: [],
  joined: new Map(),
});

export const createBadge = (
  id: number,
  name: string,
  description: string,
  image: string,
): Badge => ({
  id,
  name,
  description,
  image,
  isForAll: false,
  holders: new Set(),
});

export const groupsOf = kept((world) => {
  const nextId = createIds("group");
  const nextBadgeId = createIds("group badge");
  const corvane = createGroup(
    nextId(),
    "Corvane",
    "Members of the dojo, with the fridge and the bookings.",
  );
  const visitors = createGroup(nextId(), "Zudi Dozudez", "Friends of the house.");
  const crew = createGroup(nextId(), "Open day crew", "");
  const news = createGroup(
    nextId(),
    "Community news",
    "Everybody who wants to hear from us first.",
  );
  const league = createGroup(nextId(), "Summer league", "Opens in June.");
  // The place picks the picture: the first group's badge shows `people-1.svg`, the second's
  // `people-2.svg`.
  for (const [group, place] of [
    [corvane, 1],
    [visitors, 2],
  ] as const) {
    const badge = createBadge(
      nextBadgeId(),
      group.name,
      "For everybody in it.",
      `/pictures/badge/people-${place}.svg`,
    );
    group.badges.push({ ...badge, isForAll: true });
  }
  const helper = createBadge(nextBadgeId(), "First aider", "Knows where the ice packs are.", "");
  helper.holders.add(String(world.byName("santi")?.id));
  crew.badges.push(createBadge(nextBadgeId(), "Crew", "", "/pictures/badge/arrow-3.svg"), helper);
  return { nextId, nextBadgeId, all: [corvane, visitors, crew, news, league] };
});

/**
 * An account lists a group as its plain name or as an object. An object without a name gives
 * undefined, which matches no group.
 */
const nameOf = (group: string | { name?: string }) =>
  typeof group === "string" ? group : group.name;

/**
 * Groups are compared by name, not by id, so names have to be unique. An account without a list is
 * in none.
 */
export const isMember = (account: Account, { name }: Group) =>
  !!account.groups?.some((group) => nameOf(group) === name);

export const membersOf = (world: World, group: Group) =>
  everybody(world).filter((account) => isMember(account, group));

/**
 * Without a recorded time, it is three days after the account was created, but no later than the
 * world's start: an account made one day before the start joined at the start.
 */
export const joinedAt = (world: World, { joined }: Group, account: Account) =>
  joined.get(account.id) ?? Math.min(account.created_at + 3 * day, world.start);

/** What an account may use only because of a group. */
const inherited = "group";

/** Whether an account was granted a feature for itself. */
export const isOwnFeature = ({ feature_access: access }: Account, feature: string) =>
  !!access?.[feature] && access[feature] !== inherited;

/** Gives an account what its groups may use, beside what it was granted for itself. */
export function inherit(world: World, account: Account) {
  // Leaves out what came from groups earlier, so that a feature disappears once no group gives it.
  const own = Object.entries(account.feature_access ?? {}).filter(([key]) =>
    isOwnFeature(account, key),
  );
  const groups = groupsOf(world).all.filter((group) => isMember(account, group));
  const shared = groups.flatMap(({ features }) => [...features].map((key) => [key, inherited]));
  // The account's own grants are spread last, so they win where a group shares the same key.
  account.feature_access = { ...Object.fromEntries(shared), ...Object.fromEntries(own) };
}

export function join(world: World, group: Group, account: Account) {
  // A second join would list the name twice and overwrite the time of the first.
  if (isMember(account, group)) return;
  account.groups = [...(account.groups ?? []), group.name];
  group.joined.set(account.id, Date.now());
  inherit(world, account);
}

export function leave(world: World, group: Group, account: Account) {
  // Has to happen before `inherit`, which reads the remaining groups from this list.
  account.groups = account.groups?.filter((each) => nameOf(each) !== group.name);
  for (const { holders } of group.badges) holders.delete(account.id);
  inherit(world, account);
}

/** What an account wears. */
export const badgesOf = (world: World, account: Account) =>
  groupsOf(world)
    .all.filter((group) => isMember(account, group))
    .flatMap(({ badges }) => badges)
    .filter(({ isForAll, holders }) => isForAll || holders.has(account.id));
