/*
 * Builds the skills part of a profile from one query: a rail each for strengths and weaknesses,
 * then the list of all played skills. A group without skills is left out along with its title. A
 * press on any card or row stores that skill in `opened`, and the dialog is drawn from it until
 * closing sets it back to undefined.
 */
import { useState } from "react";
import type { SkillBreakdownEntry } from "@/api/records/progress";
import { Rail } from "@/ui/Rail";
import { Section } from "@/ui/Section";
import { Unhurried } from "@/ui/Unhurried";
import { usePageQuery } from "@/ui/usePageQuery";
import { AllSkillsSection } from "./AllSkillsSection";
import { skillBreakdownQuery } from "./queries";
import { SkillDetailModal } from "./SkillDetailModal";
import { SkillStrengthCard } from "./SkillStrengthCard";
import { playedSkills } from "./skillFigures";

/** What the player is good at, what not, and all the rest. */
export function Skills({ userId }: { userId: string }) {
  // As long as there is no data, the empty object makes playedSkills return three empty lists, so
  // no section is drawn.
  const { data = {} } = usePageQuery(skillBreakdownQuery(userId));
  const [opened, open] = useState<SkillBreakdownEntry>();
  const { played, strengths, weaknesses } = playedSkills(data);
  // `as const` keeps each `kind` a literal that SkillStrengthCard accepts; without it the type
  // would widen to string.
  const sections = [
    { title: "STRENGTHS", kind: "strength", skills: strengths },
    { title: "WEAKNESSES", kind: "weakness", skills: weaknesses },
  ] as const;
  return (
    <>
      <Unhurried>
        {sections.map(
          ({ title, kind, skills }) =>
            skills.length > 0 && (
              <Section key={kind} title={title}>
                <Rail>
                  {skills.map((skill) => (
                    <SkillStrengthCard
                      key={skill.slug}
                      skill={skill}
                      kind={kind}
                      onPress={() => open(skill)}
                    />
                  ))}
                </Rail>
              </Section>
            ),
        )}
        {played.length > 0 && <AllSkillsSection skills={played} onSkillPress={open} />}
      </Unhurried>
      {opened && <SkillDetailModal skill={opened} onClose={() => open(undefined)} />}
    </>
  );
}
