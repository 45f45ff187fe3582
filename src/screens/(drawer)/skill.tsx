export { SkillsIndexScreen as default } from "@/features/skills/SkillsIndexScreen";
