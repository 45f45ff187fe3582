/*
 * Lays out the charts of a week as one block per level: a divider with its counts, then cards that
 * wrap onto further rows. It keeps no state of its own, and a pressed card hands its chart's id up
 * through onChart. Each card has a boundary of its own, so one that throws while rendering doesn't
 * take its neighbours with it.
 */
import type { Id } from "@/api/address";
import type { WeeklyChallengeViewerSummary } from "@/api/records/weeklyChallenges";
import { t } from "@/i18n/texts";
import { InTurn } from "@/ui/InTurn";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { Section } from "@/ui/Section";
import type { Division, LevelGroup } from "../week";
import { ChartCard } from "./ChartCard";
import { LevelDivider } from "./LevelDivider";
import { NoCharts } from "./NoCharts";

type PoolProps = {
  levels: readonly LevelGroup[];
  division: Division;
  /**
   * Shown beside the title as it is given, not summed from `levels`, so the caller has to keep the
   * two in step.
   */
  chartCount: number;
  /**
   * Looked up by chart id. With 5 charts in a level and bests for 2 of them, the divider gets
   * played = 2. Without bests it gets undefined rather than 0.
   */
  bests: WeeklyChallengeViewerSummary["bests"];
  onChart: (id: Id) => void;
};

/** The charts of the week, level by level. */
export const Pool = ({ levels, division, chartCount, bests, onChart }: PoolProps) => (
  <Section title={t("wc.challengePool")} count={chartCount}>
    {levels.length === 0 && <NoCharts division={division} />}
    <Column gap="l">
      <InTurn first={2}>
        {levels.map(({ level, charts }) => (
          <Column key={level} gap="s">
            <LevelDivider
              level={level}
              count={charts.length}
              played={bests ? charts.filter(({ id }) => bests[id]).length : undefined}
              isCoop={division === "coop"}
            />
            <Row wrap gap="s" align="stretch">
              {charts.map((chart) => (
                <QuietBoundary key={chart.id}>
                  <ChartCard
                    chart={chart}
                    best={bests?.[chart.id]}
                    onPress={() => onChart(chart.id)}
                  />
                </QuietBoundary>
              ))}
            </Row>
          </Column>
        ))}
      </InTurn>
    </Column>
  </Section>
);
