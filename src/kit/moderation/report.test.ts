/*
 * Checks the pure helpers behind reporting: the words for types and accounts, when a report may be
 * sent, how feed items and comments become targets, and how the excerpt is cut.
 */
import { SYSTEM_USERNAME } from "../people/systemAccount";
import { canReport, describeType, reportRequest } from "./report";
import { accountInWords, commentTarget, feedItemTarget, ownerOf } from "./reportTarget";

test.each([
  ["user", "account"],
  ["weekly_challenge_play", "score post"],
  ["world_max_venue_comment", "comment"],
  ["tournament_discussion", "comment"],
  ["other", "content"],
])("%s is called %s", (type, noun) => expect(describeType(type)).toBe(noun));

// The third row is white space only, which doesn't count as a description, while a single "!"
// does.
test.each([
  [undefined, "words", false],
  ["spam", "", true],
  ["other", " \n", false],
  ["other", "!", true],
] as const)("reason %s with %j can be sent: %s", (reason, details, can) =>
  expect(canReport(reason, details)).toBe(can),
);

test("targets name what is reported, and its author when there is one", () => {
  // A numeric user id becomes the string "12", and the feed's type is renamed to the one that
  // reports use.
  const item = { id: 7, type: "weekly_challenge", user_id: 12, username: "dax", content: "" };
  expect(feedItemTarget(item)).toEqual({
    type: "weekly_challenge_play",
    id: 7,
    ownerId: "12",
    ownerUsername: "dax",
    excerpt: "",
    source: "feed",
  });
  // A user id of 0 and an empty username both mean no author, so neither may appear in the target.
  // An unknown type such as "riddle" falls back to "other".
  const comment = { id: "c", user_id: 0, username: "", content: null };
  expect(commentTarget("riddle", comment, { source: "post-detail" })).toEqual({
    type: "other",
    id: "c",
    source: "post-detail",
  });
  expect(commentTarget("weekly_challenge", comment).type).toBe("weekly_challenge_play_comment");
});

test.each([
  ["12", "dax", "other", "@dax"],
  ["7", "mina", "viewer", "@mina"],
  ["1", SYSTEM_USERNAME, "other", "Tavoro"],
  [undefined, undefined, "nobody", "this account"],
])("what %s has written belongs to %s: %s, %s", (ownerId, ownerUsername, owner, label) => {
  // The viewer's id is passed as the number 7 while the owner's is the string "7"; the two must
  // still match.
  const target = { type: "post", id: 1, ownerId, ownerUsername, source: "feed" };
  expect([ownerOf(target, 7), accountInWords(ownerUsername)]).toEqual([owner, label]);
});

test("an excerpt has at most 280 characters and no half emoji at its end", () => {
  const excerpt = (content: string) =>
    reportRequest(commentTarget("post", { id: 1, content }), "spam", "").context.excerpt;
  expect(excerpt("a".repeat(300))).toBe("a".repeat(280));
  // The emoji takes two UTF-16 units, so the text is 281 long. A plain cut at 280 would keep half
  // of it, so the whole emoji goes and 279 remain.
  expect(excerpt(`${"a".repeat(279)}🎉`)).toBe("a".repeat(279));
  expect(excerpt("")).toBeUndefined();
});
