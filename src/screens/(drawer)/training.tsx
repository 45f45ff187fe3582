export { TrainingScreen as default } from "@/features/training/TrainingScreen";
