export { HeadToHeadScreen as default } from "@/features/headToHead/HeadToHeadScreen";
