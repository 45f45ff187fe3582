export { ListDetailScreen as default } from "@/features/lists/detail/ListDetailScreen";
