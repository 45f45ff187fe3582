/*
 * Checks the thread helpers on one fixture, whose two replies name their parent once as 1 and once
 * as "1": both must count as the same conversation.
 */
import type { Comment } from "@/api/records/moderation";
import { flattenComments, replyBoxIndex, togglePumpInThread } from "./comments";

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

// In the last case conversation "1" isn't among the shown comments, so no index is found and the
// box goes to the end, at 1.
test.each([
  ["a first comment", [first, last], first, 1],
  ["a comment with replies", [first, answer, last], first, 2],
  ["a reply whose conversation is hidden now", [last], answer, 1],
])("the reply box for %s ends its conversation", (_, shown, answered, index) =>
  expect(replyBoxIndex(shown, answered)).toBe(index),
);
