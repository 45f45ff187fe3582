export { PlanDayScreen as default } from "@/features/training/day/PlanDayScreen";
