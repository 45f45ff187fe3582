export { B1gOneScreen as default } from "@/features/practice/B1gOneScreen";
