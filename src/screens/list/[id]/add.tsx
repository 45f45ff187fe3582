export { BulkAddScreen as default } from "@/features/lists/bulk/BulkAddScreen";
