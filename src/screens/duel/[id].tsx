export { BattleScreen as default } from "@/features/battles/BattleScreen";
