import { type Id, isSameId } from "@/api/address";
import { lookWhether, sendOrLook } from "@/api/lostAnswers";

/** Changes a record. If the answer is lost, its list tells whether the record has become what it should. */
export const sendChanges = <Item extends { id: Id }>(
  id: Id,
  send: () => Promise<unknown>,
  read: () => Promise<Item[]>,
  isSaved: (item: Item) => boolean,
) =>
  sendOrLook(
    send,
    lookWhether<unknown>(read, (all) =>
      (all as Item[]).some((each) => isSameId(each.id, id) && isSaved(each)),
    ),
  );
