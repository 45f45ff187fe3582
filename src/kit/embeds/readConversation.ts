import type { Conversation, Partner } from "@/api/records/messages";
import { recordOf, recordReader, text } from "@/lib/recordReader";

/** Every list of conversations and every thread reads them with this. */
export const readConversation = recordReader<Conversation>({
  id: text,
  kind: text,
  title: text,
  avatar: text,
  partner: recordOf(
    recordReader<Partner>({ user_id: text, username: text, avatar: text, skill_title: text }),
  ),
  last_message: recordOf(
    recordReader<NonNullable<Conversation["last_message"]>>({
      sender_user_id: text,
      preview: text,
      content: text,
      message_type: text,
    }),
  ),
});
