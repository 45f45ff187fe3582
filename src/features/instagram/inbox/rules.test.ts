/*
 * Checks the inbox's rules as plain functions, without app or service: filtering by queue and
 * search, marking a thread as read, and naming the account.
 */
import type { InstagramThread } from "@/api/records/instagram";
import { accountLabel, threadsIn, withThreadRead } from "./rules";

/**
 * The ids mix text and numbers on purpose for the comparison, and the tags include null and a bare
 * number, which the search has to bear.
 */
const threads: InstagramThread[] = [
  { id: "1", username: "lee", workflow_status: "open", tags: ["Party", "vip"] },
  { id: "2", display_name: "Sora", workflow_status: "pending", assigned_admin: { id: "7" } },
  { id: "3", workflow_status: "open", assigned_admin: { id: 8 }, tags: 5 as never },
  { id: "4", workflow_status: "resolved", assigned_admin: { id: 7 }, tags: null },
];

test.each([
  ["active", "", "123"],
  ["active", "  ", "123"],
  ["mine", "", "2"],
  ["unassigned", "", "1"],
  ["resolved", "", "4"],
  ["active", " SORA ", "2"],
  ["active", "party vip", "1"],
  // As the rows show it.
  ["active", "@lee", "1"],
  ["active", "undefined", ""],
  ["resolved", "lee", ""],
] as const)("the queue %s with “%s” holds %s", (queue, search, expected) => {
  // The viewer 7 owns threads 2 and 4, but 4 is resolved, so "mine" holds only 2. Joining the ids
  // checks the order as well.
  const shown = threadsIn(threads, { queue, search, viewerId: 7 });
  expect(shown.map(({ id }) => id).join("")).toBe(expected);
});

// Reading takes 3 from 5 and leaves 2. A second time nothing is unread and the very same list
// comes back. With a total of just 2, the result stops at 0.
test("what one reads is taken from the count once, and never more than there is", () => {
  const list = { total_unread: 5, threads: [{ id: "1", unread_count: 3 }, { id: "2" }] };
  const read = withThreadRead(list, "1");
  expect(read).toMatchObject({ total_unread: 2, threads: [{ unread_count: 0 }, {}] });
  expect(withThreadRead(read, "1")).toBe(read);
  expect(withThreadRead({ ...list, total_unread: 2 }, "1").total_unread).toBe(0);
});

test("an account is called by its name on Instagram, if it has one", () => {
  expect(accountLabel({ account: { username: "corvane", display_name: "Dojo" } })).toBe("@corvane");
  expect(accountLabel({ account: { username: "", display_name: "Dojo" } })).toBe("Dojo");
  expect(accountLabel({ account: null })).toBe("Instagram business");
});
