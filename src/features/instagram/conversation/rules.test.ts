/*
 * Tests the rules of the conversation as plain functions, without rendering. The first tables
 * cover the wording of labels, where the order of the checks decides if several facts apply at
 * once. The rest is about matching messages: an answer with the one it quotes, and a sent message
 * with its stored copy.
 */
import type { InstagramMessage } from "@/api/records/instagram";
import {
  activityLabel,
  addSent,
  avatarInitial,
  deliveryLabel,
  optimisticMessage,
  placeOf,
  withReplies,
} from "./rules";

// The first letter or digit counts, in any script; without one it is "I". The last row needs the
// `u` flag: its letter takes two UTF-16 units, and half of it would be unreadable.
test.each([
  ["@night_owl", "n"],
  ["＠2step", "2"],
  ["🕺 ★", "I"],
  ["", "I"],
  ["𐐨ra", "𐐨"],
])("the initial of %j is %s", (label, initial) => {
  expect(avatarInitial(label)).toBe(initial);
});

const by = (username: string) => ({ sent_by_admin: { id: 1, username } });

// A pending or failed state hides everything else. "Sent" is left for a message with neither a
// reader nor a writer's name.
test.each<[Partial<InstagramMessage>, string]>([
  [{ delivery_status: "pending", ...by("admin") }, "Sending…"],
  [{ delivery_status: "failed", read_at: "2026-01-01 10:00:00" }, "Failed"],
  [{ read_at: "2026-01-01 10:00:00", ...by("admin") }, "Seen · by admin"],
  [by("admin"), "by admin"],
  [{ read_at: "2026-01-01 10:00:00", ...by("") }, "Seen"],
  [{ read_at: "", sent_by_admin: null }, "Sent"],
])("%j is shown as %s", (message, label) => {
  expect(deliveryLabel({ id: "1", ...message })).toBe(label);
});

test.each<[Partial<InstagramMessage>, string]>([
  [
    { is_unsupported: true, metadata: { postback: { title: "Book" } } },
    "This Instagram message type is not available through the API.",
  ],
  [{ metadata: { postback: { title: "Book" }, referral: {} } }, "Selected “Book”"],
  [{ metadata: { referral: { ad_title: "Open day" } } }, "Started from ad: Open day"],
  [{ metadata: { referral: {} } }, "Started from an Instagram referral"],
  [{ metadata: { quick_reply_payload: "SATURDAY" } }, "Selected SATURDAY"],
  [{ metadata: {} }, "Instagram activity"],
])("%j without content says %s", (message, label) => {
  expect(activityLabel({ id: "1", ...message })).toBe(label);
});

// The second message has an empty id and an empty reference. Looked up like the others, it would
// quote itself.
test("an answer quotes its message only if that is among the loaded ones", () => {
  const first = { id: "1", meta_message_id: "a" };
  const shown = withReplies([
    first,
    // Not known to Instagram yet.
    { id: "2", meta_message_id: "", reply_to_meta_message_id: "" },
    { id: "3", meta_message_id: "c", reply_to_meta_message_id: "a" },
    { id: "4", meta_message_id: "d", reply_to_meta_message_id: "gone" },
  ]);
  expect(shown.map(({ repliedMessage }) => repliedMessage)).toEqual([
    undefined,
    undefined,
    first,
    undefined,
  ]);
});

/**
 * `facts` come last, so a row can override any default, the writer included.
 */
const stored = (id: string, facts: Partial<InstagramMessage> = {}): InstagramMessage => ({
  id,
  direction: "outbound",
  text: "",
  attachments: [],
  metadata: {},
  ...by("admin"),
  ...facts,
});
const text = { type: "text", content: "Yes" } as const;
const photo = { type: "image", attachment_url: "https://a/1.jpg" } as const;
const post = { type: "media_share", media_id: "9" } as const;
/**
 * Another address than in `photo`: for pictures it only counts that there is an attachment.
 */
const served = [{ type: "image", url: "https://elsewhere/2.jpg" }];

// The last column says whether the answer is taken for the sent message itself, which then must
// not be added as well.
test.each([
  ["its words", text, stored("2", { text: "Yes" }), true],
  ["a colleague's words", text, stored("2", { text: "Yes", sent_by_admin: { id: 2 } }), false],
  ["the customer's words", text, stored("2", { text: "Yes", direction: "inbound" }), false],
  ["refused words", text, stored("2", { text: "Yes", delivery_status: "failed" }), false],
  ["a picture at another address", photo, stored("2", { attachments: served }), true],
  ["the post", post, stored("2", { metadata: { media_id: 9 } }), true],
  ["another post", post, stored("2", { metadata: { media_id: "8" } }), false],
])("what was sent, over an answer with %s", (_, input, answer, isThere) => {
  // The same had been said before. An id may come as a number.
  const before = { messages: [{ ...answer, id: 1 as unknown as string }] };
  const sent = optimisticMessage(input, "7", { id: 1, username: "admin" });
  // The place is taken from `before`, where the same words already stand, so that the older
  // message isn't mistaken for the new one. `before` has one message, so adding makes two. Once
  // the answer is there too, a match leaves two, and anything else makes three.
  const add = addSent(sent, placeOf(sent, before));
  expect(add(before).messages).toHaveLength(2);
  expect(add({ messages: [...before.messages, answer] }).messages).toHaveLength(isThere ? 2 : 3);
});
