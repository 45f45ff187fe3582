/*
 * Checks the pure functions that turn one state of the composer into the next, without a screen or
 * a service. A state holds the text, perhaps a message being edited or replied to, and perhaps a
 * text set aside. The tables follow a text after it was sent: it comes back on failure, and leaves
 * again if it turns out to have arrived. In both cases, what was typed or begun since must
 * survive.
 */
import type { Message } from "@/api/records/messages";
import { emptied, maxLetters, withoutWords, withReturned, withText } from "@/kit/chat/writing";
import {
  startEdit,
  startReply,
  type Writing,
  withoutIdleTarget,
  withoutTarget,
  withoutUnsent,
} from "./writing";

const message = (id: string, content: string): Message => ({
  id,
  content,
  sender: { id: "1" },
  reactions: [],
  viewer_reaction: "",
});
const [question, old] = [message("1", "Where?"), message("2", "Hre")];
/**
 * Adds to the text that is there, as typing on would, and leaves the rest of the state alone.
 */
const type = (text: string) => (now: Writing) => ({ ...now, text: now.text + text });

test("a half-typed text steps aside for an edit, and comes back after it", () => {
  const edit = startEdit({ text: "Half" }, old);
  expect(edit).toMatchObject({ text: "Hre", editing: old });
  expect(withoutTarget(edit).text).toBe("Half");
  // A reply in between keeps the edited text.
  const reply = startReply(edit, question);
  // Only the target changes. "Half" is still set aside beneath the reply, as the two lines below
  // show by getting it back.
  expect(reply).toMatchObject({ text: "Hre", replyTo: question, editing: undefined });
  expect(emptied(reply)).toEqual({ text: "Half" });
  expect(withoutTarget({ ...reply, text: "" })).toEqual({ text: "Half" });
});

test.each<[string, sent: Writing, since: ((now: Writing) => Writing)[], after: Partial<Writing>]>([
  ["a reply", { text: "Here", replyTo: question }, [], { text: "Here", replyTo: question }],
  [
    "a reply, something else typed since",
    { text: "Here", replyTo: question },
    [type("And")],
    { text: "Here", replyTo: question, aside: "And" },
  ],
  [
    "a message, a reply begun since",
    { text: "Here" },
    [(now) => startReply(now, question)],
    { text: "Here", replyTo: question },
  ],
  [
    "an edit that had set a text aside",
    { text: "Here", editing: old, aside: "Half" },
    [],
    { text: "Here", editing: old, aside: "Half" },
  ],
  [
    "an edit, the text set aside continued since",
    { text: "Here", editing: old, aside: "Half" },
    [type(" a word")],
    { text: "Here", editing: old, aside: "Half a word" },
  ],
  [
    "a message, an edit begun since",
    { text: "Here" },
    [(now) => startEdit(now, old)],
    { text: "Hre", editing: old, aside: "Here" },
  ],
])("%s comes back after a failure", (_, sent, since, after) => {
  // Sending empties the field first, then come the later changes, then the failure. For "Here"
  // with "And" typed since, "Here" returns to the field and "And" is set aside.
  const now = since.reduce<Writing>((writing, change) => change(writing), emptied(sent));
  expect(withReturned(now, sent)).toEqual(after);
});

test.each<[string, sent: Writing, since: (now: Writing) => Writing, after: Partial<Writing>]>([
  ["a reply", { text: "Here", replyTo: question }, (now) => now, { text: "" }],
  ["a message, typed on since", { text: "Here" }, type(" we go"), { text: "we go" }],
  [
    "a reply, typed on since",
    { text: "Here", replyTo: question },
    type(" we go"),
    { text: "we go", replyTo: undefined },
  ],
  ["a message, changed since", { text: "Here" }, () => ({ text: "There" }), { text: "There" }],
  [
    "a message, an edit begun since",
    { text: "Here" },
    (now) => startEdit(now, old),
    { text: "Hre", editing: old, aside: "" },
  ],
  [
    "a message, an edit of the same words begun since",
    { text: "Hre" },
    (now) => startEdit(now, old),
    { text: "Hre", editing: old, aside: "" },
  ],
  ["a message, made another word since", { text: "No" }, type("t today"), { text: "Not today" }],
  ["an edit", { text: "Here", editing: old, aside: "Half" }, (now) => now, { text: "Half" }],
  [
    "an edit, typed on since",
    { text: "Here", editing: old },
    type(" we go"),
    { text: "Here we go", editing: old },
  ],
])("%s that had come back leaves once it turns out to have arrived", (_, sent, since, after) => {
  // Starts from the words already back in the field with their failure. "Here we go" loses "Here",
  // but "Not today" keeps its "No", which is only part of a word there. When an edit has begun
  // since, the words leave the text set aside, not the field.
  const now = withoutWords(since({ ...sent, failure: "Lost" }), sent);
  expect(now).toMatchObject(after);
  expect(now).not.toHaveProperty("failure");
});

test("what is too long for one message waits for the next one", () => {
  // 700 times five letters less the last space: 3,499. Two of these don't fit into one message, so
  // the returned one is set aside.
  const long = "word ".repeat(700).trim();
  const sent: Writing = { text: long };
  const now = withReturned({ text: `${long} new` }, sent);
  expect(now).toEqual({ text: `${long} new`, aside: long });
  expect(withText(now, "").text).toBe(long);
  // The text set aside is too long by itself, so only a first part moves up. Joined by one space,
  // both parts give the whole again, so nothing is lost at the cut.
  const next = emptied({ text: "", aside: `${long} ${long}` });
  expect(next.text.length).toBeLessThanOrEqual(maxLetters);
  expect(`${next.text} ${next.aside}`).toBe(`${long} ${long}`);
});

test.each<[string, Writing, Partial<Writing>]>([
  ["changed words", { text: "Here", editing: old, aside: "Half" }, { text: "Here Half" }],
  ["the old words", { text: "Hre", editing: old, aside: "Half" }, { text: "Half" }],
])("an edit whose message is unsent meanwhile: %s", (_, now, after) => {
  // A copy with the same id, as a later read would bring it, so the edit can't be matched by
  // object.
  const unsent = { ...old, is_unsent: true };
  expect(withoutUnsent(now, [question, unsent])).toEqual(after);
  // Without an unsent message the very same object comes back, not an equal copy.
  expect(withoutUnsent(now, [question, old])).toBe(now);
});

test.each<[string, Writing, Partial<Writing>]>([
  ["a reply without words", { text: "", replyTo: question }, { text: "" }],
  ["an edit that changes nothing", { text: "Hre", editing: old, aside: "Half" }, { text: "Half" }],
  ["a reply with words", { text: "Here", replyTo: question }, { text: "Here", replyTo: question }],
  ["an edit with a change", { text: "Here", editing: old }, { text: "Here", editing: old }],
])("%s, found days later", (_, now, after) => {
  // toEqual passes over properties that are undefined, so a cleared target may still be there as a
  // key.
  expect(withoutIdleTarget(now)).toEqual(after);
});
