import type { Message, ReadReceipt } from "@/api/records/messages";
import { dateFormat, dayLabel, formatDate } from "@/lib/time/dates";
import { dayKeyOf, daysSince, parseDayKey } from "@/lib/time/days";
import { readTime } from "@/lib/time/instants";

type Place = {
  isFirstOfGroup: boolean;
  isLastOfGroup: boolean;
  /** A time line stands above it. */
  showTimestamp: boolean;
};

export type GroupedMessage = Message & Place;

type SeenMarker = { afterMessageId: string; label: string };

export type ThreadItem =
  | { kind: "day"; key: string; label: string }
  | { kind: "message"; key: string; message: GroupedMessage }
  | { kind: "seen"; key: string; label: string };

const groupMs = 5 * 60_000;

const gapBetween = (before: Message, after: Message) =>
  readTime(after.created_at) - readTime(before.created_at);

const continues = (before: Message | undefined, after: Message | undefined) =>
  !!before &&
  !!after &&
  before.sender.id === after.sender.id &&
  gapBetween(before, after) < groupMs;

const placed = new WeakMap<Message, GroupedMessage>();

/** The same object as before if nothing about it has changed, so that its row isn't drawn again. */
function place(message: Message, at: Place): GroupedMessage {
  const before = placed.get(message);
  if (
    before?.isFirstOfGroup === at.isFirstOfGroup &&
    before.isLastOfGroup === at.isLastOfGroup &&
    before.showTimestamp === at.showTimestamp
  ) {
    return before;
  }
  const grouped = { ...message, ...at };
  placed.set(message, grouped);
  return grouped;
}

/** Joins what one person wrote within five minutes. Takes the visible messages, oldest first. */
export const groupMessages = (messages: readonly Message[]) =>
  messages.map((message, index) => {
    const before = messages[index - 1];
    return place(message, {
      isFirstOfGroup: !continues(before, message),
      isLastOfGroup: !continues(message, messages[index + 1]),
      showTimestamp: !before || gapBetween(before, message) > groupMs,
    });
  });

type SeenInput = {
  /** The whole thread, with the messages of hidden people. */
  messages: readonly Message[];
  receipts: readonly ReadReceipt[] | null | undefined;
  isSquad: boolean;
  viewerId: string | undefined;
};

/** Whoever has read the viewer's newest message, or one after it. */
export function findSeenMarker(input: SeenInput): SeenMarker | undefined {
  const { messages, receipts, isSquad, viewerId } = input;
  const newest = messages.findLastIndex((message) => message.is_own && !message.is_unsent);
  const own = messages[newest];
  if (!viewerId || !own) return undefined;
  const later = new Set(messages.slice(newest).map(({ id }) => id));
  const readers = (receipts ?? []).filter(
    ({ user_id, last_read_message_id }) =>
      user_id !== viewerId && later.has(last_read_message_id ?? ""),
  );
  if (readers.length === 0) return undefined;
  const who = readers.length > 1 ? readers.length : readers[0]?.username || 1;
  return { afterMessageId: own.id, label: isSquad ? `Seen by ${who}` : "Seen" };
}

const weekdayAndDate = dateFormat({ weekday: "short", month: "short", day: "numeric" });

/** `dayLabel` in the order of the phone's language: "3월 4일 (수)". */
function dayTitle(day: string, now: number) {
  const midnight = parseDayKey(day) ?? now;
  if ([0, 1].includes(daysSince(midnight, now))) return dayLabel(day, now);
  const isThisYear = day.slice(0, 4) === dayKeyOf(now).slice(0, 4);
  return isThisYear ? weekdayAndDate(midnight) : formatDate(day);
}

/** The rows of a thread, oldest first. `now` tells which of its days is today. */
export function buildThreadItems(
  messages: readonly GroupedMessage[],
  seen?: SeenMarker,
  now = Date.now(),
): ThreadItem[] {
  // The clock of the phone, which dates a message on its way, may be a day off.
  const opened = new Set([""]);
  return messages.flatMap((message) => {
    const items: ThreadItem[] = [{ kind: "message", key: message.id, message }];
    const day = dayKeyOf(readTime(message.created_at));
    if (!opened.has(day)) {
      opened.add(day);
      items.unshift({ kind: "day", key: `day-${day}`, label: dayTitle(day, now) });
    }
    if (seen?.afterMessageId === message.id) {
      items.push({ kind: "seen", key: `seen-${message.id}`, label: seen.label });
    }
    return items;
  });
}

type Size = { width?: number | null; height?: number | null };

/** Of the sender, beside the bubble. */
export const avatarSize = 28;

export const photoBox = { width: 230, height: 320 };

/** Fits a photo into a bubble, never enlarged. */
export function photoSize({ width, height }: Size) {
  if (!width || !height || !(width > 0) || !(height > 0)) {
    return { width: photoBox.width, height: photoBox.width };
  }
  const scale = Math.min(photoBox.width / width, photoBox.height / height, 1);
  const fit = (side: number) => Math.max(1, Math.round(side * scale));
  return { width: fit(width), height: fit(height) };
}

/** In place of what somebody has said who was blocked. */
export const hiddenQuote = { previewText: "Hidden message" };

/** What a quote says of the message that was answered. The answer outlives it. */
export const quotedWords = ({ messageType, previewText }: NonNullable<Message["reply_to"]>) =>
  messageType === "unsent" ? "Message unsent" : previewText || "Shared content";
