/*
 * Makes up the chart lists that the members of a conversation share. `of` looks the conversation
 * up in `known` and calls `begin` only if nothing is stored yet, so later calls get the same
 * array, with whatever was changed in it.
 */
import type { Account } from "./accounts.ts";
import type { StoredConversation } from "./conversations.ts";
import { createIds } from "./ids.ts";
import { kept } from "./kept.ts";
import { createRandom } from "./random.ts";
import type { StepChart } from "./songs.ts";
import type { World } from "./world.ts";

export type SharedList = {
  id: number;
  name: string;
  owner: Account;
  charts: readonly StepChart[];
  /** Who works on it, with its owner. */
  members: Set<Account>;
};

const names: readonly (readonly [name: string, charts: number])[] = [
  ["Thursday warm-up", 8],
  ["One chart to rule them all", 1],
  ["Everything with a bracket run in the second half, easiest first", 24],
];

/** Those of a conversation are made when first asked for. New conversations have none. */
export const sharedListsOf = kept(({ songs, start }: World) => {
  const nextId = createIds("shared list");
  const known = new Map<string, SharedList[]>();

  // One list fewer than there are members, up to the three names above: two people share one list,
  // five share three.
  function begin({ id, createdAt, members }: StoredConversation) {
    const random = createRandom(id);
    const people = [...members.keys()];
    return names.slice(0, createdAt < start ? members.size - 1 : 0).map(([name, count], index) => {
      const owner = people[index % people.length] as Account;
      // Of members A to E, the first list gets A to D, the second only its owner B, the third C
      // and D.
      const others = index % 2 ? [] : people.slice(index, 4);
      const charts = random.sample(songs.charts, count);
      return { id: nextId(), name, owner, charts, members: new Set([owner, ...others]) };
    });
  }

  return {
    of(conversation: StoredConversation) {
      const lists = known.get(conversation.id) ?? begin(conversation);
      known.set(conversation.id, lists);
      return lists;
    },
  };
});
