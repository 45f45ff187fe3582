export { SharedListScreen as default } from "@/features/lists/shared/SharedListScreen";
