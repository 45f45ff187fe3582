import type { EmbedFields, EmbedRecords } from "@/api/records/embeds";

export type Embed = {
  [Kind in keyof EmbedRecords]: { kind: Kind; data: EmbedRecords[Kind] };
}[keyof EmbedRecords];

/** If a message holds several, the first in this order is shown. */
const kinds = ["share", "challenge_card", "list_share", "link_share", "note_thread"] as const;

export function embedOf(message: EmbedFields & { message_type?: string; is_unsent?: unknown }) {
  if (message.is_unsent || message.message_type === "text") return null;
  const kind = kinds.find((each) => message[each]);
  return kind ? ({ kind, data: message[kind] } as Embed) : null;
}
