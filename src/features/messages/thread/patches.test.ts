/*
 * Checks that patches can be laid over any answer of the service, again and again. Pending
 * messages must give way to their stored copies one for one, and reactions, edits and unsending
 * must hand back the very same thread when applied twice. The builders below fill in what the
 * patches read.
 */
import type { Message, MessageReaction } from "@/api/records/messages";
import type { Thread } from "../queries";
import {
  addMessage,
  editMessage,
  type Patch,
  placeOf,
  setPins,
  setReaction,
  unsendMessage,
} from "./patches";

/**
 * Unless told otherwise, each message is the viewer's own and says "ok", so the cases differ by id
 * and owner.
 */
const message = (id: string, facts: Partial<Message> = {}): Message => ({
  id,
  message_type: "text",
  content: "ok",
  is_own: true,
  sender: { id: "1" },
  reactions: [],
  viewer_reaction: "",
  ...facts,
});

const thread = (...messages: Message[]): Thread => ({
  conversation: { id: "7" },
  messages,
  read_receipts: [],
  pinned_messages: [],
});

// Each row has the thread at the time of writing, a later answer and the ids expected. With
// "optimistic-8" already waiting, the first new copy, "2", is counted as its own, so
// "optimistic-9" stays. Only a second copy, "3", takes its place.
test.each<[string, before: Thread, answer: Thread, shown: string[]]>([
  ["an older answer", thread(message("1")), thread(message("1")), ["1", "optimistic-9"]],
  ["the stored copy", thread(message("1")), thread(message("1"), message("2")), ["1", "2"]],
  [
    "the same words from somebody else",
    thread(message("1")),
    thread(message("1"), message("2", { is_own: false })),
    ["1", "2", "optimistic-9"],
  ],
  [
    "only the copy of the one before, which says the same",
    thread(message("1"), message("optimistic-8")),
    thread(message("1"), message("2")),
    ["1", "2", "optimistic-9"],
  ],
  [
    "both copies",
    thread(message("1"), message("optimistic-8")),
    thread(message("1"), message("2"), message("3")),
    ["1", "2", "3"],
  ],
])("a message on its way over %s", (_, before, answer, shown) => {
  // The place comes from the thread before the answer, as it does when a message is sent.
  const add = addMessage(message("optimistic-9"), placeOf("ok", before));
  expect(add(answer).messages.map(({ id }) => id)).toEqual(shown);
});

/**
 * "fire3 love1" becomes fire with 3 and love with 1. The count is the last character, so it has
 * one digit, and an empty text gives an empty list.
 */
const counts = (text: string): MessageReaction[] =>
  text
    .split(" ")
    .filter(Boolean)
    .map((each) => ({ key: each.slice(0, -1), count: Number(each.slice(-1)) }));

// In the first row fire falls from 3 to 2 and love rises from 1 to 2; the tie is then ordered by
// key. In the second, pump falls to 0 and drops out.
test.each([
  ["fire3 love1", "fire", "love", "fire2 love2"],
  ["pump1", "pump", "", ""],
  ["wow4 pump3", "pump", "", "wow4 pump2"],
  ["wow1", "", "fire", "fire1 wow1"],
  ["wow1 love2", "love", "wow", "wow2 love1"],
])("%s, the viewer's own being %j: %j makes it %j", (reactions, own, chosen, after) => {
  const react = setReaction("1", chosen);
  const once = react(thread(message("1", { reactions: counts(reactions), viewer_reaction: own })));
  expect(once.messages[0]).toMatchObject({ reactions: counts(after), viewer_reaction: chosen });
  expect(react(once)).toBe(once);
});

test.each<[string, Patch]>([
  ["an edit", editMessage("1", "new", "2026-01-01T00:00:00Z")],
  ["an unsent message", unsendMessage("1")],
])("%s leaves the other messages alone, and changes nothing twice", (_, patch) => {
  // Compared by identity below: an untouched message must stay the same object, not just an equal
  // one.
  const other = message("2");
  const once = patch(thread(message("1"), other));
  expect(once.messages[0]).not.toEqual(message("1"));
  expect(once.messages[1]).toBe(other);
  expect(patch(once)).toBe(once);
});

test("the pins mark their messages", () => {
  // The list replaces the old marks: "1" loses its pin because it isn't named, and "2" gains one.
  const pin = setPins([{ message_id: "2" }]);
  const { messages } = pin(thread(message("1", { pinned: true }), message("2")));
  expect(messages.map(({ pinned }) => pinned)).toEqual([false, true]);
});
