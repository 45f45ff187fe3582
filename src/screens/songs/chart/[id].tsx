export { LegacySongChartRedirect as default } from "@/features/chart/LegacySongChartRedirect";
