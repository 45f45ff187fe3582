import type { Account } from "../accounts.ts";
import { createIds } from "../ids.ts";
import { kept } from "../kept.ts";
import type { StoredConversation } from "../messages/conversations.ts";
import type { WorldPlay } from "../plays.ts";
import { isPass } from "../scoring.ts";
import { chartAsAdded, type ListedChart, type WorldList } from "./lists.ts";

export type SharedList = {
  id: number;
  name: string;
  owner: Account;
  /** The charts as they were when the list was shared. */
  items: readonly ListedChart[];
  /** Who works on it. */
  members: Set<Account>;
  /** The owner's list that it comes from. */
  source?: number;
};

/** The places of its owner and members among the people of a squad. */
type Plan = { name: string; count: number; owner: number; members: [from: number, to?: number] };

const plans: readonly Plan[] = [
  { name: "Thursday warm-up", count: 8, owner: -2, members: [0, -1] },
  // Its owner has left it.
  { name: "Ideas for next month", count: 0, owner: 0, members: [-1] },
  {
    name: "Everything with a bracket run in the second half, easy first",
    count: 24,
    owner: 4,
    members: [4, 8],
  },
];

export const sharedListsOf = kept((world) => {
  const nextId = createIds("shared list");
  const nextItem = createIds("shared chart");
  const known = new Map<string, SharedList[]>();

  /** Squads from before the start have one to three: charts that the owner is done with and the others play, too. */
  function begin({ createdAt, members }: StoredConversation): SharedList[] {
    const people = [...members.keys()];
    const length = createdAt < world.start ? Math.max(0, Math.floor(people.length / 2) - 1) : 0;
    return plans.slice(0, length).map(({ name, count, ...places }) => {
      const owner = people.at(places.owner) as Account;
      const playsOf = ({ chart }: WorldPlay) =>
        world.plays.on(chart.id).filter(({ player, at }) => members.has(player) && at >= createdAt);
      const done = [...world.plays.bests(owner.id).values()]
        .filter(({ result }) => isPass(result))
        .sort((a, b) => playsOf(b).length - playsOf(a).length);
      const items = done.slice(0, count).map(({ chart, result, at }) => {
        const target = at < createdAt ? "PASS" : result.grade;
        return { ...chartAsAdded(world, owner, chart, target, createdAt), id: nextItem() };
      });
      return {
        id: nextId(),
        name,
        owner,
        items,
        members: new Set(people.slice(...places.members)),
      };
    });
  }

  /** Whoever leaves the conversation also leaves its lists. An account takes its lists along. */
  function of(conversation: StoredConversation) {
    const lists = known.get(conversation.id) ?? begin(conversation);
    const present = lists.filter(({ owner }) => world.account(owner.id));
    for (const list of present) list.members = list.members.intersection(conversation.members);
    known.set(conversation.id, present);
    return present;
  }

  /** The list as it is now. Sharing it again brings the first copy up to date. */
  function share({ id: source, owner, name, items }: WorldList, conversation: StoredConversation) {
    const lists = of(conversation);
    const earlier = lists.find((list) => list.source === source);
    if (earlier) return Object.assign(earlier, { name, items });
    const list = { id: nextId(), source, owner, name, items, members: new Set([owner]) };
    lists.push(list);
    return list;
  }

  return { of, share };
});
