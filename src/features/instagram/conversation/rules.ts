import { type Id, isSameId } from "@/api/address";
import type { InstagramSendInput } from "@/api/groups/instagram";
import type { InstagramMessage } from "@/api/records/instagram";
import { addPending, type Place, placeIn } from "@/kit/chat/addPending";
import { dateFormat } from "@/lib/time/dates";
import { readTime } from "@/lib/time/instants";

/** How a customer is called: by their Instagram name, else by the one they show. */
export const customerTitle = (
  customer: { username?: string | null; display_name?: string | null } = {},
) => (customer.username ? `@${customer.username}` : customer.display_name || "Instagram customer");

/** Stands in for a missing picture. */
export const avatarInitial = (label: string) => /[\p{L}\p{N}]/u.exec(label)?.[0] ?? "I";

export const isOutbound = ({ direction }: InstagramMessage) => direction === "outbound";

export const isDeleted = ({ delivery_status, deleted_at }: InstagramMessage) =>
  delivery_status === "deleted" || !!deleted_at;

const clock = dateFormat({ hour: "2-digit", minute: "2-digit" });

export const messageTime = (value: string | null | undefined) => clock(readTime(value));

/** How far an answer has got, and who wrote it. */
export function deliveryLabel({ delivery_status, read_at, sent_by_admin }: InstagramMessage) {
  if (delivery_status === "pending") return "Sending…";
  if (delivery_status === "failed") return "Failed";
  const writer = sent_by_admin?.username && `by ${sent_by_admin.username}`;
  return [read_at && "Seen", writer].filter(Boolean).join(" · ") || "Sent";
}

/** What a message without content stands for. */
export function activityLabel({ is_unsupported, metadata, text }: InstagramMessage) {
  const { postback, referral, quick_reply_payload } = metadata ?? {};
  if (is_unsupported) return "This Instagram message type is not available through the API.";
  if (postback?.title) return `Selected “${postback.title}”`;
  if (referral?.ad_title) return `Started from ad: ${referral.ad_title}`;
  if (referral) return "Started from an Instagram referral";
  if (quick_reply_payload && !text) return `Selected ${quick_reply_payload}`;
  return "Instagram activity";
}

type ShownMessage = {
  key: string;
  message: InstagramMessage;
  repliedMessage: InstagramMessage | undefined;
};

/** The messages, each with the one that it answers, if that is among them. */
export function withReplies(messages: readonly InstagramMessage[]): ShownMessage[] {
  const byMetaId = new Map(messages.map((message) => [message.meta_message_id, message]));
  return messages.map((message) => {
    const answered = message.reply_to_meta_message_id;
    return {
      key: message.id,
      message,
      repliedMessage: answered ? byMetaId.get(answered) : undefined,
    };
  });
}

function contentOf(
  input: InstagramSendInput,
): Pick<InstagramMessage, "text" | "attachments" | "metadata"> {
  switch (input.type) {
    case "image": {
      const { type, attachment_url: url, attachment_title: title } = input;
      return { text: title, attachments: [{ type, url, title }] };
    }
    case "media_share":
      return { text: "Shared an Instagram post", metadata: { media_id: input.media_id } };
    case "quick_replies":
      return { text: input.content, metadata: { quick_replies: input.quick_replies } };
    case "button":
      return { text: input.content, metadata: { buttons: input.buttons } };
    default:
      return { text: input.content };
  }
}

/** Stands in the conversation until the service has the message. */
export const optimisticMessage = (
  input: InstagramSendInput,
  threadId: string,
  { id, username }: { id: Id; username?: string | null },
): InstagramMessage => ({
  ...contentOf(input),
  id: `pending:${Date.now()}`,
  thread_id: threadId,
  direction: "outbound",
  message_type: input.type,
  delivery_status: "pending",
  sent_at: new Date().toISOString(),
  sent_by_admin: { id, username: username || "Admin" },
});

/** Whether a message says the same as the one that was sent, from the same administrator. */
const isCopyOf = (sent: InstagramMessage) => (each: InstagramMessage) => {
  if (!isOutbound(each) || each.delivery_status === "failed") return false;
  if (!isSameId(each.sent_by_admin?.id, sent.sent_by_admin?.id)) return false;
  const post = sent.metadata?.media_id;
  if (post) return isSameId(each.metadata?.media_id, post);
  // Instagram keeps pictures at addresses of its own.
  return sent.attachments ? !!each.attachments?.length : each.text === sent.text;
};

/** Adds a message as the service has stored it. */
export const addStored =
  (stored: InstagramMessage) =>
  <Thread extends { messages: InstagramMessage[] }>(thread: Thread): Thread =>
    thread.messages.some(({ id }) => isSameId(id, stored.id))
      ? thread
      : { ...thread, messages: [...thread.messages, stored] };

/** Where a message will stand that is sent now. */
export const placeOf = (sent: InstagramMessage, conversation: { messages: InstagramMessage[] }) =>
  placeIn(conversation, ({ delivery_status }) => delivery_status === "pending", isCopyOf(sent));

export const addSent = (sent: InstagramMessage, place: Place) =>
  addPending(sent, place, isCopyOf(sent));
