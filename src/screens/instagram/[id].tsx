export { InstagramConversationScreen as default } from "@/features/instagram/conversation/InstagramConversationScreen";
