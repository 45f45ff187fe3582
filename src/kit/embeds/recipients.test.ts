/*
 * Checks which chat recipients are listed, in what order and with which wording, by flattening
 * each one to a line of kind, name and detail.
 */
import { recipientsFrom } from "./recipients";

const people = [
  { id: 1, username: "me" },
  { id: 2, username: "dax", skill_title: "Expert LV.2" },
];
/**
 * Player 2 comes once with a number and once with a string as id. The entry without an id must
 * vanish, and 3 has no username, so it shows as "player".
 */
const sources = {
  viewerId: "1",
  conversations: [
    { id: "8", kind: "direct", title: "dax" },
    { id: "9", kind: "squad", title: "Thursday doubles", member_count: 6 },
  ],
  following: [...people, { id: "2", username: "dax" }, { username: "nobody" }, { id: 3 }],
};
const listed = (...args: Parameters<typeof recipientsFrom>) =>
  recipientsFrom(...args).map(({ kind, name, detail }) => `${kind} ${name}: ${detail}`);

test("squads come before followed players, each player once and never oneself", () => {
  expect(listed(sources)).toEqual([
    "squad Thursday doubles: 6 members",
    "user dax: Expert LV.2",
    "user player: Direct message",
  ]);
});

test("what a search finds stands alone", () => {
  expect(listed({ ...sources, found: people })).toEqual(["user dax: Expert LV.2"]);
  expect(listed({ ...sources, found: [] })).toEqual([]);
});
