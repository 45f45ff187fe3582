/*
 * Checks the two texts of a row at their edges: which words stand for the last message, and when
 * its age changes unit. The time is passed in as a fixed value, so the results don't depend on the
 * day of the run.
 */
import type { Conversation } from "@/api/records/messages";
import { lastMessageAge, previewLine } from "./labels";

type Last = Conversation["last_message"];

test.each<[string, Last, string]>([
  ["the service's preview", { preview: "Short", content: "Long" }, "Short"],
  ["own words", { sender_user_id: "me", content: "Hi" }, "You: Hi"],
  ["an own photo", { sender_user_id: "me", content: "", message_type: "image" }, "You: 📷 Photo"],
  ["an unknown type", { message_type: "constructor" }, "Shared content"],
  ["nothing", null, "No messages yet — say hi."],
])("the preview of %s", (_, last_message, line) => {
  expect(previewLine({ id: "1", kind: "squad", last_message }, "me")).toBe(line);
});

// Both ids are empty and therefore equal, which must not be enough for "You: ".
test("without a viewer nothing is their own", () => {
  expect(previewLine({ id: "1", last_message: { sender_user_id: "", content: "Hi" } }, "")).toBe(
    "Hi",
  );
});

const now = Date.UTC(2026, 4, 20, 12);
/**
 * Minutes before the fixed time; a negative number lies in the future, which still reads "now".
 */
const ago = (minutes: number) => new Date(now - minutes * 60_000).toISOString();
const hour = 60;
/**
 * In minutes, like the argument of ago: 7 * day - 1 is 10,079 minutes, the last one that reads
 * "6d".
 */
const day = 24 * hour;

// The first value names no zone and still has to be one hour old, so it must be read as UTC.
test.each([
  ["2026-05-20 11:00:00", "1h"],
  [ago(-5), "now"],
  [ago(0.98), "now"],
  [ago(59.9), "59m"],
  [ago(day - 1), "23h"],
  [ago(7 * day - 1), "6d"],
  [ago(7 * day), "1w"],
  [ago(34 * day), "4w"],
  [
    ago(35 * day),
    new Date(now - 35 * day * 60_000).toLocaleDateString(undefined, {
      month: "short",
      day: "numeric",
    }),
  ],
  ["soon", ""],
  [null, ""],
])("%s is %s", (value, label) => {
  expect(lastMessageAge(value, now)).toBe(label);
});
