export { HypotheticalTitlesScreen as default } from "@/features/tools/hypotheticalTitles/HypotheticalTitlesScreen";
