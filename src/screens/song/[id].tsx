export { ChartDetailScreen as default } from "@/features/chart/ChartDetailScreen";
