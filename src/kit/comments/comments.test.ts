import type { Comment } from "@/api/records/moderation";
import { flattenComments, relTime, replyBoxIndex, timeAgo, togglePumpInThread } from "./comments";

const written = "2026-05-01 10:00:00";
const date = (options?: Intl.DateTimeFormatOptions) =>
  new Date(Date.UTC(2026, 4, 1, 10)).toLocaleDateString(undefined, options);

test.each([
  ["2026-05-01T09:59:00Z", "0s", "now"],
  ["2026-05-01T10:00:59Z", "59s", "now"],
  ["2026-05-01T10:59:59Z", "59m", "59m"],
  ["2026-05-02T09:59:59Z", "23h", "23h"],
  ["2026-05-02T10:00:00Z", "1d", "1d"],
  ["2026-05-08T10:00:00Z", "7d", date({ month: "short", day: "numeric" })],
  ["2026-05-31T10:00:00Z", date(), date({ month: "short", day: "numeric" })],
])("at %s a comment is %s old, on a play %s", (now, age, onPlay) => {
  expect(timeAgo(written, Date.parse(now))).toBe(age);
  expect(relTime(written, Date.parse(now))).toBe(onPlay);
});

test("what is no time is shown as it came, and not at all on a play", () => {
  expect([timeAgo("yesterday", 0), timeAgo(undefined, 0)]).toEqual(["yesterday", ""]);
  expect([relTime("yesterday", 0), relTime(undefined, 0)]).toEqual(["", ""]);
});

const thread: Comment[] = [
  {
    id: 1,
    replies: [
      { id: 2, parent_id: 1 },
      { id: 3, parent_id: "1" },
    ],
  },
  { id: 4, pump_count: 1 },
];
const [first, , answer, last] = flattenComments(thread) as [Comment, Comment, Comment, Comment];

test("a pump changes the one comment, wherever it stands", () => {
  const pumped = flattenComments(togglePumpInThread(thread, "3", true, 5));
  expect(pumped.map(({ pump_count }) => pump_count)).toEqual([undefined, undefined, 5, 1]);
  expect(togglePumpInThread(thread, "9", true, 5)).toEqual(thread);
});

test.each([
  ["a first comment", [first, last], first, 1],
  ["a comment with replies", [first, answer, last], first, 2],
  ["a reply whose conversation is hidden now", [last], answer, 1],
])("the reply box for %s ends its conversation", (_, shown, answered, index) =>
  expect(replyBoxIndex(shown, answered)).toBe(index),
);
