export { MessagesScreen as default } from "@/features/messages/inbox/MessagesScreen";
