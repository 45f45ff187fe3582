export { PumbilityExplainedScreen as default } from "@/features/tools/pumbility/PumbilityExplainedScreen";
