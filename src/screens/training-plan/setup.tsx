export { PlanSetupScreen as default } from "@/features/training/setup/PlanSetupScreen";
