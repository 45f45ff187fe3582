/*
 * Turns a conversation into the short texts and the number that its row shows. Each function copes
 * with missing values by giving a fallback, so the row can use the results as they are.
 */
import type { Conversation } from "@/api/records/messages";
import { ageLabel } from "@/lib/time/ages";
import { dayAndMonth } from "@/lib/time/dates";
import { dayMs, readTime } from "@/lib/time/instants";

/**
 * Looked up by own keys only. A type such as "constructor", which every plain object inherits,
 * gets "Shared content" like other unknown types.
 */
const placeholders: Readonly<Record<string, string>> = {
  session_share: "Shared a live session",
  challenge_card: "Sent a challenge",
  link_share: "Shared a link",
  list_share: "Shared a song list",
  image: "📷 Photo",
  unsent: "Message unsent",
};

/** What stands for a message without words. */
const messagePlaceholder = (type: string | null | undefined) =>
  type && Object.hasOwn(placeholders, type) ? placeholders[type] : "Shared content";

export function previewLine({ last_message: last, kind }: Conversation, viewerId?: string) {
  if (!last) return kind === "squad" ? "No messages yet — say hi." : "Start the conversation.";
  // An empty viewer id never counts, even if the sender's id is empty too.
  const isOwn = !!viewerId && last.sender_user_id === viewerId;
  // Empty strings are passed over as well as missing ones: an image with the content "" becomes "📷
  // Photo".
  const words = last.preview || last.content || messagePlaceholder(last.message_type);
  return isOwn ? `You: ${words}` : words;
}

/** "now", "5m", "3h", "6d", "4w", and then the date. */
export function lastMessageAge(value: string | null | undefined, now: number) {
  const time = readTime(value);
  if (Number.isNaN(time)) return "";
  // Whole weeks, rounded down: 34 days give 4 and the label "4w", while 35 days give 5 and so the
  // date.
  const weeks = Math.floor((now - time) / (7 * dayMs));
  const later = () => (weeks < 5 ? `${weeks}w` : dayAndMonth(time));
  return ageLabel(time, now, { justNow: "now", days: 7, later });
}

/**
 * A missing or unreadable count becomes 0, as does a negative one; "3" becomes 3.
 */
export const unreadIn = ({ unread_count }: Conversation) => Math.max(0, Number(unread_count) || 0);
