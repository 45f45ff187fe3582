import type { Conversation, Partner } from "@/api/records/messages";
import { recordOf, recordReader, text } from "@/lib/recordReader";
import { SYSTEM_DISPLAY_NAME, SYSTEM_USERNAME } from "../people/systemAccount";

/** That of a direct conversation is the other person's name. */
function readTitle(value: unknown) {
  return value === SYSTEM_USERNAME ? SYSTEM_DISPLAY_NAME : text(value);
}

/** Every list of conversations and every thread reads them with this. */
export const readConversation = recordReader<Conversation>({
  id: text,
  kind: text,
  title: readTitle,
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
