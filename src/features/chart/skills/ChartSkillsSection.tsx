/*
 * Shows the chart's approved skills and, where the chart is eligible, the part for suggesting
 * others. The chart's own record fills the section until the status query has data, and from then
 * on the query decides both the skills and the eligibility. A failed query therefore still leaves
 * something to show, next to its error message.
 */
import type { SkillChip } from "@/api/records/songs";
import { useAuth } from "@/shell/session";
import { Card } from "@/ui/Card";
import { RefreshFailure } from "@/ui/QueryView";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { skillStatusQuery } from "../queries";
import { SkillContribution } from "./SkillContribution";
import { SkillLinks } from "./SkillLinks";

type ChartSkillsSectionProps = {
  chartId: number;
  /** From the chart's own record; the section's query is more recent. */
  skills: readonly SkillChip[];
  isPhoenix2Exclusive: boolean;
};

/** The skills that a chart tests. For Phoenix 2 charts players can suggest them. */
export function ChartSkillsSection(props: ChartSkillsSectionProps) {
  const { chartId, skills, isPhoenix2Exclusive } = props;
  const { user } = useAuth();
  const query = usePageQuery(skillStatusQuery(chartId, user?.id));
  const shown = query.data?.current_skills ?? skills;
  // `??` lets a false from the service stand; with `||` a Phoenix 2 chart would stay eligible
  // against the service's word. The flag fills in just while there is no data.
  const eligible = query.data?.eligibility.eligible ?? isPhoenix2Exclusive;
  return (
    <Section title="SKILLS" count={shown.length}>
      <Card>
        <Txt kind="label">Approved chips</Txt>
        {shown.length > 0 ? (
          <SkillLinks skills={shown} />
        ) : (
          <Txt kind="small" color="textMuted">
            {eligible
              ? "No skill chips have been approved yet."
              : "No skill chips recorded for this chart."}
          </Txt>
        )}
        <RefreshFailure
          query={query}
          errorText="Skill contribution status could not be loaded."
          plainError
        />
        {!!eligible && (
          <SkillContribution
            chartId={chartId}
            status={query.data}
            loading={query.isLoading}
            shownSkills={shown}
          />
        )}
      </Card>
    </Section>
  );
}
