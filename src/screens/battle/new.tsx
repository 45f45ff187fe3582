export { NewBattleScreen as default } from "@/features/battles/NewBattleScreen";
