export { PostsScreen as default } from "@/features/feed/own/PostsScreen";
