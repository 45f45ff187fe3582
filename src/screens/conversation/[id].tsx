export { ConversationScreen as default } from "@/features/messages/thread/ConversationScreen";
