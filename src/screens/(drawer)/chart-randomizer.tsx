export { ChartRandomizerScreen as default } from "@/features/battles/ChartRandomizerScreen";
