import type { SkillCoverage, SkillTag } from "@/api/records/skills";
import { clamp, readNumber } from "@/lib/numbers";

export type SkillOrder = "alpha" | "most" | "fewest";

export const skillOrders: readonly { value: SkillOrder; label: string }[] = [
  { value: "alpha", label: "A → Z" },
  { value: "most", label: "Most charts" },
  { value: "fewest", label: "Fewest" },
];

const { compare: compareLoosely } = new Intl.Collator(undefined, { sensitivity: "base" });
const { compare: compareExactly } = new Intl.Collator();

export function applySort(skills: readonly SkillTag[], sort: string): SkillTag[] {
  const copy = [...skills];
  if (sort !== "most" && sort !== "fewest") {
    return copy.sort((a, b) => compareLoosely(a.name, b.name));
  }
  const direction = sort === "most" ? -1 : 1;
  return copy.sort(
    (a, b) => direction * (a.chart_count - b.chart_count) || compareExactly(a.name, b.name),
  );
}

/** Looks in names and slugs. */
export function findTags(skills: readonly SkillTag[], search: string) {
  const wanted = search.trim().toLowerCase();
  return skills.filter(({ name, slug }) =>
    [name, slug].some((text) => text.toLowerCase().includes(wanted)),
  );
}

/** Which share of the charts that could have skills has some, from 0 to 1. */
export function coverageRatio(totals: Partial<SkillCoverage> | null | undefined) {
  const all = readNumber(totals?.total_charts);
  return all ? clamp(readNumber(totals?.charts_with_skills) / all, 0, 1) : 0;
}

/** The length of a tag's bar in percent. Even the rarest shows a sliver. */
export const barLength = (count: number, maxCount: number) => Math.max(2, (count / maxCount) * 100);
