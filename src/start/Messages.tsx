/*
 * Hands the Instagram inbox to the messages screen as a prop.
 */
import { InstagramInbox } from "@/features/instagram/inbox/InstagramInbox";
import { MessagesScreen } from "@/features/messages/inbox/MessagesScreen";

export const Messages = () => <MessagesScreen instagram={<InstagramInbox />} />;
