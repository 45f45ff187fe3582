/*
 * Draws a practice plan as a card: a title made of the player's feeling and the chart mode, tiles
 * for the target levels, pills for the skills, and up to three sections of charts. The payload is
 * treated as loosely filled, so each part drops out on its own when its data is missing, and the
 * title falls back to fixed words.
 */
import type { PlannedChart, SessionPlanPayload } from "@/api/records/social";
import { ChartJacket } from "@/kit/chart/ChartJacket";
import { readNumber } from "@/lib/numbers";
import { Pill } from "@/ui/Pill";
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";
import { useColor } from "@/ui/theme";
import { Block } from "./Block";
import { MarkerCard } from "./MarkerCard";

/**
 * These words go into the title as they stand. A feeling that isn't listed, or is missing, reads
 * as "normal".
 */
const feelings = ["great", "good", "tired", "exhausted"];

const modes = new Map([
  ["singles", "Singles only"],
  ["doubles", "Doubles only"],
]);

function planTitle(plan: SessionPlanPayload) {
  // With feeling "tired" and chartMode "singles" this gives "Feeling tired · Singles only"; with
  // both missing, "Feeling normal · Singles + Doubles".
  const feeling = feelings.find((each) => each === plan.feeling) ?? "normal";
  return `Feeling ${feeling} · ${modes.get(plan.chartMode ?? "") ?? "Singles + Doubles"}`;
}

/** What a player plans to practise. */
export function SessionPlanCard({ plan }: { plan: SessionPlanPayload }) {
  const ink = useColor();
  // The adjusted level wins unless it reads as 0, so an adjusted 0 beside a plain 18 shows L18. If
  // both read as 0 the tile is left out, and without either tile the grid goes too.
  const scoring = readNumber(plan.adjustedScoringLevel) || readNumber(plan.scoringLevel);
  const passing = readNumber(plan.adjustedPassingLevel) || readNumber(plan.passingLevel);
  const trained = plan.skillsTrain?.slice(0, 6) ?? [];
  return (
    <MarkerCard eyebrow="SESSION PLAN" title={planTitle(plan)} titleLines={2}>
      {(scoring > 0 || passing > 0) && (
        <StatGrid>
          {scoring > 0 && (
            <StatTile label="SCORING" value={`L${scoring}`} color={ink("sky")} framed />
          )}
          {passing > 0 && (
            <StatTile label="PASSING" value={`L${passing}`} color={ink("green")} framed />
          )}
        </StatGrid>
      )}
      {trained.length > 0 && (
        <Block label="TRAIN" wrap>
          {trained.map((skill, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a skill may be named twice
            <Pill key={place} color="#e2e8f0">
              {skill}
            </Pill>
          ))}
        </Block>
      )}
      <PlanSection label="ACTIVATION" songs={plan.activation} />
      <PlanSection label="SCORING" songs={plan.scoring} />
      <PlanSection label="PASSING" songs={plan.passing} />
    </MarkerCard>
  );
}

type PlanSectionProps = { label: string; songs: readonly PlannedChart[] | null | undefined };

function PlanSection({ label, songs }: PlanSectionProps) {
  // Caps each section at four jackets. A missing list counts as an empty one, and the early return
  // then keeps a lone label off the card.
  const charts = songs?.slice(0, 4) ?? [];
  if (!charts.length) return null;
  return (
    <Block label={label} wrap>
      {charts.map((chart, place) => (
        <ChartJacket
          // biome-ignore lint/suspicious/noArrayIndexKey: a chart may be planned twice
          key={place}
          size="xs"
          jacketUrl={chart.jacket_url}
          mode={chart.mode}
          level={chart.level}
        />
      ))}
    </Block>
  );
}
