export { ChartSearchScreen as default } from "@/features/chartSearch/ChartSearchScreen";
