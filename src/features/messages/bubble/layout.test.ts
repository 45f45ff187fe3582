/*
 * Checks the pure functions that lay out a thread: grouping, day and seen rows, and photo sizes.
 * Messages come from `said`, which places them by seconds after one fixed start, so the gaps can
 * be read straight from the numbers.
 */
import type { Message } from "@/api/records/messages";
import { buildThreadItems, findSeenMarker, groupMessages, photoSize } from "./layout";

/**
 * Months count from 0, so 4 is May. A message at 660 seconds falls at 00:01 on the 8th.
 */
const start = new Date(2024, 4, 7, 23, 50).getTime();

/** Seconds after ten to midnight, on the phone's clock. */
const said = (id: string, seconds: number, more: Partial<Message> = {}): Message => ({
  id,
  created_at: new Date(start + seconds * 1000).toISOString(),
  sender: { id: "theo" },
  reactions: [],
  viewer_reaction: "",
  ...more,
});

// Joining needs less than five minutes and a time line needs more, so exactly 300 seconds gives
// neither. Nor does a date that can't be read.
test.each([
  ["4:59 later", said("b", 299), { joined: true, time: false }],
  ["5:00 later", said("b", 300), { joined: false, time: false }],
  ["5:01 later", said("b", 301), { joined: false, time: true }],
  ["by somebody else", said("b", 60, { sender: { id: "vera" } }), { joined: false, time: false }],
  ["nobody knows when", said("b", 0, { created_at: "soon" }), { joined: false, time: false }],
])("a second message %s", (_, second, { joined, time }) => {
  expect(groupMessages([said("a", 0), second])).toMatchObject([
    { isFirstOfGroup: true, isLastOfGroup: !joined, showTimestamp: true },
    { isFirstOfGroup: !joined, isLastOfGroup: true, showTimestamp: time },
  ]);
});

// Rows are compared by identity. The gaps of 400 seconds keep a, b and c apart; d comes one second
// after c, so c is no longer the last of its group and becomes a new object.
test("a new message changes no row but the one it joins", () => {
  const thread = [said("a", 0), said("b", 400), said("c", 800)];
  const before = groupMessages(thread);
  const after = groupMessages([...thread, said("d", 801)]);
  expect(after.map((message, index) => message === before[index])).toEqual([
    true,
    true,
    false,
    false,
  ]);
});

test("each day is opened once, even by a clock that is a day off", () => {
  // c falls back to the 7th after the 8th was opened, and d returns to the 8th. Neither may open
  // its day again.
  const thread = [said("a", 0), said("b", 660), said("c", 0), said("d", 661)];
  const items = buildThreadItems(groupMessages(thread), { afterMessageId: "b", label: "Seen" });
  expect(items.map(({ key }) => key)).toEqual([
    "day-2024-05-07",
    "a",
    "day-2024-05-08",
    "b",
    "seen-b",
    "c",
    "d",
  ]);
});

describe("who has seen the viewer's newest message", () => {
  // The newest that counts is b, since c is unsent and d is somebody else's. Having read b, c or d
  // therefore counts as seen.
  const messages = [
    said("a", 0, { is_own: true }),
    said("b", 1, { is_own: true }),
    said("c", 2, { is_own: true, is_unsent: true }),
    said("d", 3),
  ];
  const read = (user_id: string, last_read_message_id: string) => ({
    user_id,
    username: user_id,
    last_read_message_id,
  });
  // An undefined label means no marker at all. In the last case "?" is no id of the thread, so two
  // of three readers count.
  test.each([
    ["the partner, who has read on", false, [read("theo", "d")], "Seen"],
    ["nobody, only one before it", false, [read("theo", "a")], undefined],
    ["nobody but the viewer", false, [read("mina", "d")], undefined],
    ["one of a squad", true, [read("theo", "b")], "Seen by theo"],
    ["one without a name", true, [{ ...read("theo", "b"), username: "" }], "Seen by 1"],
    ["several", true, [read("theo", "b"), read("vera", "c"), read("juno", "?")], "Seen by 2"],
  ])("%s", (_, isSquad, receipts, label) => {
    const marker = findSeenMarker({ messages, receipts, isSquad, viewerId: "mina" });
    expect(marker).toEqual(label && { afterMessageId: "b", label });
  });
});

// The first is scaled by 230 / 4000 = 0.0575, and 3000 × 0.0575 = 172.5 rounds to 173. The height
// of 9000 × 1 would round to 0 and is raised to 1. A missing side gives a square of 230.
test.each([
  [4000, 3000, 230, 173],
  [1000, 4000, 80, 320],
  [100, 100, 100, 100],
  [9000, 1, 230, 1],
  [null, 300, 230, 230],
])("a photo of %j × %j is drawn %j × %j", (width, height, drawnWidth, drawnHeight) => {
  expect(photoSize({ width, height })).toEqual({ width: drawnWidth, height: drawnHeight });
});
