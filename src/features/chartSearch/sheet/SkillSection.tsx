/*
 * Offers two rows that edit one list, filter.skills. A family is not stored as such: it shows as
 * active when all its slugs are in the list, so picking its skills one by one lights it too.
 */
import { Section } from "@/ui/Section";
import { Choices } from "./Choices";
import type { ControlProps } from "./controls";
import { hasFamily, SKILL_FAMILIES, toggled, toggleFamily } from "./filterChoices";

/** Whole families of skills, and below them each skill. */
export function SkillSection({ filter, options, patch }: ControlProps) {
  const families = Object.entries(SKILL_FAMILIES).flatMap(([label, key]) => {
    // A family without slugs is dropped; hasFamily would be true for an empty list.
    const slugs = options.families.get(key) ?? [];
    return slugs.length ? [{ label, slugs }] : [];
  });
  return (
    <Section title="SKILLS" color="textMuted">
      <Choices
        choices={families.map(({ label, slugs }) => ({
          label,
          active: hasFamily(filter, slugs),
          onPress: () => patch(toggleFamily(filter, slugs)),
        }))}
      />
      <Choices
        choices={options.skills.map(({ slug, name }) => ({
          label: name,
          active: !!filter.skills?.includes(slug),
          onPress: () => patch({ skills: toggled(filter.skills, slug) }),
        }))}
      />
    </Section>
  );
}
