import type { SkillChip } from "@/api/records/songs";

const without = (skills: readonly SkillChip[], others: readonly SkillChip[]) =>
  skills.filter(({ slug }) => !others.some((other) => other.slug === slug));

/** What a proposed set adds to the current one, and what it drops. */
export const skillDiff = (current: readonly SkillChip[], proposed: readonly SkillChip[]) => ({
  added: without(proposed, current),
  removed: without(current, proposed),
});
