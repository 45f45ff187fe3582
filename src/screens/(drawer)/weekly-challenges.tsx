export { WeeklyChallengesScreen as default } from "@/features/weekly/WeeklyChallengesScreen";
