import { type Id, isSameId } from "@/api/address";
import { lookForGone, readFirst, refusal } from "@/api/lostAnswers";
import { isSame } from "@/lib/isSame";

type Read<Item> = () => Promise<readonly Item[]>;

/**
 * For presses that decide about a record as the screen shows it: throws if a colleague has dealt with it since, or changed
 * what `tell` tells of it.
 */
export async function expectAsShown<Item extends { id: Id }>(
  shown: Item,
  read: Read<Item>,
  tell: (item: Item) => unknown = () => "",
) {
  const now = (await readFirst(read)).find(({ id }) => isSameId(id, shown.id));
  if (!now)
    throw refusal("This has been dealt with or deleted meanwhile, so nothing was sent.", 410);
  if (!isSame(tell(shown), tell(now))) {
    throw refusal("This has been changed meanwhile, so nothing was sent.");
  }
}

type TakeOffOptions<Item> = {
  read: Read<Item>;
  tell?: (item: Item) => unknown;
  send: (id: Id) => Promise<unknown>;
};

/** For `run` of `useAdminWrites`: a deletion, or whatever else takes a record off its list. */
export const takeOff = <Item extends { id: Id }>(
  shown: Item,
  { read, tell, send }: TakeOffOptions<Item>,
) => ({
  async send() {
    await expectAsShown(shown, read, tell);
    return send(shown.id);
  },
  recover: () => lookForGone(read, shown.id),
});
