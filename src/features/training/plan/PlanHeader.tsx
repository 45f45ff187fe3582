/*
 * Draws the card at the head of a running plan, with its name, a line about it, the goal and a
 * pencil that opens the setup for editing. Without a goal the text points to that pencil instead.
 * The wording of both lines is left to planLine and goalLine.
 */
import type { PlanGoalProgress, TrainingPlan } from "@/api/records/trainingPlans";
import { scoreToPct } from "@/kit/plan/vocabulary";
import { readNumber } from "@/lib/numbers";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import { thin } from "@/ui/colors";
import { IconButton } from "@/ui/IconButton";
import { ProgressBar } from "@/ui/ProgressBar";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { goalLine, planLine } from "./words";

type PlanHeaderProps = { plan: TrainingPlan; goal?: PlanGoalProgress | null };

/** Which plan it is, how far it has come, and how near its goal is. */
export function PlanHeader({ plan, goal }: PlanHeaderProps) {
  const { theme } = useTheme();
  const coach = plan.created_by_name;
  // Empty without a goal, and possibly with one. The !! at its use keeps an empty string from
  // being rendered outside a text.
  const standing = goal && goalLine(goal);
  // Progress is compared with null and not tested for truth, so that a goal at 0 still gets its
  // bar, an empty one. Where progress is missing, the bar goes but the label and the figure beside
  // it stay.
  return (
    <Card
      eyebrow={coach ? `YOUR PLAN · SET BY ${coach.toUpperCase()}` : "YOUR PLAN"}
      title={plan.name}
      description={planLine(plan)}
      right={
        <IconButton
          icon="pencil"
          label="Edit plan"
          role="link"
          box={28}
          color="textMuted"
          onPress={() => openPath(links.planSetup({ edit: 1 }))}
        />
      }
      style={{ borderColor: thin(theme.accent, 0.45) }}
    >
      {goal ? (
        <Column gap="xs">
          <Row gap="s" justify="space-between">
            <Txt kind="label" style={{ flex: 1 }}>
              {goal.label || "Goal"}
            </Txt>
            <Txt kind="label" weight="800" color="accent" tabular>
              {scoreToPct(goal.progress)}
            </Txt>
          </Row>
          {goal.progress != null && (
            <ProgressBar value={readNumber(goal.progress)} label={goal.label} height={6} />
          )}
          {!!standing && (
            <Txt kind="small" color="textMuted">
              {standing}
            </Txt>
          )}
        </Column>
      ) : (
        <Txt kind="small" color="textMuted">
          No goal set. Add one from the pencil.
        </Txt>
      )}
    </Card>
  );
}
