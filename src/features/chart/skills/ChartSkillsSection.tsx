import { useQuery } from "@tanstack/react-query";
import type { SkillChip } from "@/api/records/songs";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { skillSuggestionsQuery } from "../queries";
import { SkillContribution } from "./SkillContribution";
import { SkillTags } from "./SkillTags";

type ChartSkillsSectionProps = {
  chartId: number;
  /** As the chart's own record knows them; the section's answer is newer. */
  skills?: readonly SkillChip[];
  isPhoenix2Exclusive?: boolean;
};

/** The skills that a chart tests, and for new charts the way to propose them. */
export function ChartSkillsSection(props: ChartSkillsSectionProps) {
  const { chartId, skills, isPhoenix2Exclusive = false } = props;
  const { user } = useAuth();
  const query = useQuery(skillSuggestionsQuery(chartId, user?.id));
  const shown = query.data?.current_skills ?? skills ?? [];
  const eligible = query.data?.eligibility.eligible ?? isPhoenix2Exclusive;
  return (
    <Section title="SKILLS" count={shown.length}>
      <Card>
        <Txt kind="label">Approved chips</Txt>
        {shown.length > 0 ? (
          <SkillTags skills={shown} linked />
        ) : (
          <Txt kind="small" color="textMuted">
            {eligible
              ? "No skill chips have been approved yet."
              : "No skill chips recorded for this chart."}
          </Txt>
        )}
        {query.isError && (
          <>
            <Txt kind="small" color="danger" role="alert">
              Skill contribution status could not be loaded.
            </Txt>
            <Row>
              <Button
                small
                variant="secondary"
                label="Try again"
                busy={query.isFetching}
                onPress={() => void query.refetch()}
              />
            </Row>
          </>
        )}
        {eligible && (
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
