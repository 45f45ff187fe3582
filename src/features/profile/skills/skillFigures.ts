import type { SkillBreakdown, SkillBreakdownEntry } from "@/api/records/progress";
import { percentOf } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";

/** The skills that the player has met, and which of them are their best and their worst. */
export function playedSkills({ skills = [], strengths = [], weaknesses = [] }: SkillBreakdown) {
  const played = skills.filter(({ played_charts }) => readNumber(played_charts) > 0);
  const bySlug = new Map(played.map((skill) => [skill.slug, skill]));
  const named = (slugs: readonly string[]) => slugs.flatMap((slug) => bySlug.get(slug) ?? []);
  return { played, strengths: named(strengths), weaknesses: named(weaknesses) };
}

/** How many of a skill's charts were played and passed. */
export function skillFigures(skill: SkillBreakdownEntry) {
  const total = readNumber(skill.total_charts);
  const played = readNumber(skill.played_charts);
  const passed = readNumber(skill.passed_charts);
  return {
    total,
    played,
    passed,
    cleared: percentOf(passed, total),
    playRate: percentOf(played, total),
    passRate: percentOf(passed, played),
  };
}

export function findSkills(skills: readonly SkillBreakdownEntry[], search: string) {
  const words = search.trim().toLowerCase();
  return skills.filter(({ name }) => (name ?? "").toLowerCase().includes(words));
}
