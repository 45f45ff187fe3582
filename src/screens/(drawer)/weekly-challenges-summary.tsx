export { WeeklyChallengesSummaryScreen as default } from "@/features/weekly/summary/WeeklyChallengesSummaryScreen";
