import type { Id } from "@/api/address";
import type { InstagramSendInput, InstagramThreadChanges } from "@/api/groups/instagram";
import type { InstagramSavedReply, InstagramThread } from "@/api/records/instagram";
import { hasTaken } from "@/lib/isSame";
import { dateFormat } from "@/lib/time/dates";
import { hourMs, readTime, toServerTime } from "@/lib/time/instants";

/** The saved replies in whose title, shortcut or wording a text is found. */
export function matchingReplies(replies: readonly InstagramSavedReply[], search: string) {
  const term = search.trim().toLowerCase();
  return replies.filter(({ title, shortcut, content }) =>
    [title, shortcut, content].join(" ").toLowerCase().includes(term),
  );
}

export type RichReplyKind = "photo" | "quick" | "link" | "post";

/** What is typed for a reply that is more than text. */
export type RichReply = {
  kind: RichReplyKind;
  /** A photo's label, the question above the choices, or the message above a link. */
  text: string;
  choices: string[];
  buttonLabel: string;
  link: string;
};

export const emptyReply: RichReply = {
  kind: "photo",
  text: "",
  choices: ["", ""],
  buttonLabel: "Open",
  link: "",
};

/** What Instagram sends back when a customer taps a choice. */
export const cleanPayload = (title: string, index: number) =>
  title
    .trim()
    .toUpperCase()
    .replace(/[^A-Z0-9]+/g, "_")
    .replace(/^_|_$/g, "") || `OPTION_${index + 1}`;

/** The message to send, or a sentence that says what it still lacks. A photo has yet to be uploaded. */
export function messageFrom(
  reply: RichReply,
  photo: string | undefined,
  postId: Id | undefined,
): InstagramSendInput | string {
  const content = reply.text.trim();
  switch (reply.kind) {
    case "photo":
      if (!photo) return "Choose a photo first.";
      return {
        type: "image",
        attachment_url: photo,
        ...(content && { attachment_title: content }),
      };
    case "quick": {
      const titles = reply.choices.map((title) => title.trim()).filter(Boolean);
      if (!content) return "Add the question or prompt.";
      if (titles.length < 2) return "Add at least two choices.";
      return {
        type: "quick_replies",
        content,
        quick_replies: titles.map((title, index) => ({
          title,
          payload: cleanPayload(title, index),
        })),
      };
    }
    case "link": {
      const url = reply.link.trim();
      const title = reply.buttonLabel.trim();
      if (!content) return "Add the message shown above the button.";
      if (!/^https:\/\//i.test(url)) return "Use a complete HTTPS link.";
      if (!title) return "Add a button label.";
      return { type: "button", content, buttons: [{ type: "web_url", title, url }] };
    }
    case "post":
      return postId ? { type: "media_share", media_id: postId } : "Choose a post to share.";
  }
}

/** When a snooze ends that begins now: in an hour, or at nine in the morning of the phone's next day. */
export function snoozeUntil(choice: "hour" | "tomorrow", now = new Date()) {
  const end =
    choice === "hour"
      ? new Date(now.getTime() + hourMs)
      : new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1, 9);
  return end.toISOString();
}

const noteTime = dateFormat({ month: "short", day: "numeric", hour: "2-digit", minute: "2-digit" });

/** "Mar 4, 09:05 PM"; empty for what is no time. */
export const formatNoteTime = (text: string | null | undefined) => noteTime(readTime(text));

/** What the team keeps about a conversation, named as in its changes. */
export const deskOf = (thread: InstagramThread) => ({
  workflow_status: thread.workflow_status,
  priority: thread.priority,
  assigned_admin_user_id: thread.assigned_admin?.id ?? null,
  linked_user_id: thread.linked_user?.id ?? null,
  snoozed_until: thread.snoozed_until ?? "",
  tags: thread.tags ?? [],
});

/** Whether a conversation has the changes by now. The service may write ids and times in another form. */
export const hasTakenChanges = (thread: InstagramThread, changes: InstagramThreadChanges) =>
  hasTaken(deskOf(thread), changes, (desk) => ({
    ...desk,
    assigned_admin_user_id: String(desk.assigned_admin_user_id),
    linked_user_id: String(desk.linked_user_id),
    snoozed_until: toServerTime(readTime(desk.snoozed_until)),
  }));

/** The typed tags, with what colleagues have added to those that were shown and without what they have removed. */
export const withOthersTags = (
  typed: readonly string[],
  shown: readonly string[],
  now: readonly string[],
) => [
  ...typed.filter((tag) => now.includes(tag) || !shown.includes(tag)),
  ...now.filter((tag) => !shown.includes(tag) && !typed.includes(tag)),
];

export const tagsFrom = (text: string) =>
  text
    .split(",")
    .map((tag) => tag.trim())
    .filter(Boolean);
