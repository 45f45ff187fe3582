/*
 * Holds the lab together: `useLab` supplies the slider values and the function that changes them,
 * one simulation is computed from those values, and the graphs, the narrative and the metrics
 * below are drawn from that result. Moving a slider changes the values, which renders the tab
 * again with a new simulation. The overall mode shows a notice in place of the lab.
 */
import { ActivityIndicator } from "react-native";
import type { TrainingMode } from "@/api/records/training";
import { Card } from "@/ui/Card";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { BlockerNarrative } from "./BlockerNarrative";
import { EnergyGraph } from "./EnergyGraph";
import { simulatePrinciple } from "./energyModel";
import { LevelCurveGraph } from "./LevelCurveGraph";
import { MetricStrip } from "./MetricStrip";
import { PrincipleSliders } from "./PrincipleSliders";
import { TheoryFramework } from "./TheoryFramework";
import { useLab } from "./useLab";

/** What a chart asks of a player, and what would bring it within reach. */
export function CoachLabTab({ userId, mode }: { userId: string; mode: TrainingMode }) {
  const { theme } = useTheme();
  // Has to stay above the early return for "overall", since React needs the same hooks in the same
  // order when the mode changes.
  const { sliders, move, seeds } = useLab(userId, mode);
  if (mode === "overall") {
    return (
      <Card>
        <Column gap="xs" align="center">
          <Txt kind="eyebrow" color="accent">
            COACH LAB
          </Txt>
          <Txt kind="heading" role="heading" align="center">
            Mode-specific in v1
          </Txt>
          <Txt kind="small" color="textMuted" align="center">
            Switch to Singles or Doubles and the lab will model the energy equation around your pass
            envelope.
          </Txt>
        </Column>
      </Card>
    );
  }
  const sim = simulatePrinciple(sliders);
  // The loading row stands above the lab and does not replace it, so the sliders can already be
  // moved while the estimate is on its way.
  return (
    <Column gap="m">
      {seeds.isLoading && (
        <Row gap="s" justify="center">
          <ActivityIndicator size="small" color={theme.spinner} />
          <Txt kind="small" color="textMuted">
            Seeding the lab from your recent sessions…
          </Txt>
        </Row>
      )}
      <TheoryFramework />
      <PrincipleSliders sliders={sliders} sim={sim} onChange={move} />
      <EnergyGraph sim={sim} />
      <BlockerNarrative state={sim.blockerState} />
      <MetricStrip sim={sim} />
      <LevelCurveGraph sim={sim} />
    </Column>
  );
}
