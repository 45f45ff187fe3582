export { PlanProgressScreen as default } from "@/features/training/progress/PlanProgressScreen";
