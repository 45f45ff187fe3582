export { SkillDetailScreen as default } from "@/features/skills/SkillDetailScreen";
