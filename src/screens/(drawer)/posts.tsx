export { PostsScreen as default } from "@/features/posts/PostsScreen";
