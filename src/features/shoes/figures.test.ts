/*
 * Checks the order that sortUsers gives to wearers, owners and former owners.
 */
import { sortUsers } from "./figures";

// The former owner has the most pairs, nine, so sorting by count alone would fail here. The two
// owners with one pair each tie and must keep their input order.
test("who wears the model comes before who owns it, and then before who used to", () => {
  const users = [
    { id: "retired", matching_shoe_count: 9 },
    { id: "owns", has_active_pair: true, matching_shoe_count: 1 },
    { id: "owns, too", has_active_pair: true, matching_shoe_count: 1 },
    { id: "owns more", has_active_pair: true, matching_shoe_count: 2 },
    { id: "wears", is_current_pair: true, has_active_pair: true, matching_shoe_count: 1 },
  ];
  expect(sortUsers(users).map(({ id }) => id)).toEqual([
    "wears",
    "owns more",
    "owns",
    "owns, too",
    "retired",
  ]);
});
