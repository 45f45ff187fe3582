/*
 * Sums up where the player stands on the chosen goal, above all how much is left. The status is
 * looked at first: two of its values replace the summary with a card that also offers to switch
 * the goal. Otherwise the goal picks one of two summaries, which share the small text components
 * at the end.
 */
import type { GoalSummary } from "@/api/records/goalPicks";
import { formatNumber } from "@/lib/figures";
import { Card } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { Pill } from "@/ui/Pill";
import { ProgressBar } from "@/ui/ProgressBar";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import type { Goal } from "./goals";
import type { PickSet } from "./queries";
import { StatusCard } from "./StatusCard";

type GoalStandingProps = { set: PickSet; goal: Goal; onSwitchGoal: () => void };

/** How far the player has come, or what to do where nothing is left to pick. */
export function GoalStanding({ set, goal, onSwitchGoal }: GoalStandingProps) {
  const { status, summary } = set;
  // Comes before the check for a summary, so these two cases show their card whether or not there
  // is one.
  if (status === "needs_import" || status === "all_completed") {
    return <StatusCard status={status} goal={goal} onSwitchGoal={onSwitchGoal} />;
  }
  // For any other status, no summary means nothing is drawn.
  if (!summary) return null;
  return goal === "title" ? (
    <TitleSummary summary={summary} />
  ) : (
    <PumbilitySummary summary={summary} />
  );
}

type SummaryProps = { summary: GoalSummary };

/**
 * Empty strings are passed over like missing ones. With no title at all, a dash keeps the place
 * filled on its side of the arrow.
 */
const nameOf = (title: GoalSummary["next_title"]) => title?.skill_title || title?.name || "—";

function TitleSummary({ summary }: SummaryProps) {
  const { current_title, next_title, points_remaining, estimate_label } = summary;
  // Becomes 0 without a next title, and the bar is then full instead of dividing by zero. With 200
  // required and 50 remaining it stands at 1 - 50 / 200 = 0.75. Missing remaining points count as
  // 0, which fills the bar too.
  const required = next_title?.required_points ?? 0;
  return (
    <Card>
      <Row gap="s">
        <Txt kind="label" color="textMuted" numberOfLines={1} style={{ flex: 1 }}>
          {nameOf(current_title)}
        </Txt>
        <IconSymbol name="chevron.right" size={16} color="textDim" />
        <Txt
          kind="label"
          weight="800"
          color="accent"
          align="right"
          numberOfLines={1}
          style={{ flex: 1 }}
        >
          {nameOf(next_title)}
        </Txt>
      </Row>
      <ProgressBar
        height={6}
        value={required > 0 ? 1 - (points_remaining ?? 0) / required : 1}
        label={`Way to ${nameOf(next_title)}`}
      />
      <Figure value={points_remaining} unit="points to go" />
      {!!estimate_label && <Line text={estimate_label} />}
    </Card>
  );
}

/**
 * A missing frontier size reads as "0 upgradeable", so the pill is there in every case.
 */
function PumbilitySummary({ summary }: SummaryProps) {
  const { current_pumbility, frontier_size, selection_note } = summary;
  return (
    <Card>
      <Row gap="s" wrap justify="space-between">
        <Figure value={current_pumbility} unit="pumbility" />
        <Pill color="accent">{`${frontier_size ?? 0} upgradeable`}</Pill>
      </Row>
      {!!selection_note && <Line text={selection_note} />}
    </Card>
  );
}

/**
 * The unit is nested in the figure's text, so both flow as one line of text, with an explicit
 * space between them.
 */
const Figure = ({ value, unit }: { value: number | undefined; unit: string }) => (
  <Txt kind="display" tabular>
    {formatNumber(value, 0)}{" "}
    <Txt kind="small" color="textMuted">
      {unit}
    </Txt>
  </Txt>
);

const Line = ({ text }: { text: string }) => (
  <Txt kind="small" color="textMuted">
    {text}
  </Txt>
);
