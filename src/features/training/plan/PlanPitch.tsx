import { StyleSheet } from "react-native";
import type { TrainingPlanOverview } from "@/api/records/trainingPlans";
import { BAND_META, BAND_ORDER, rangeText } from "@/kit/plan/vocabulary";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Dot } from "@/ui/Dot";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { CompetitiveLine } from "./CompetitiveLine";

const pitch =
  "Easy days, threshold days, pass pushing, competition and a long day, laid over the days you can play and ramped week by week with a deload. Your synced plays score each day automatically.";

/** What a plan is, for players who have none. */
export const PlanPitch = ({ levels }: { levels: TrainingPlanOverview["competitive"] }) => (
  <Card eyebrow="TRAINING PLAN" title="Train like a runner" description={pitch}>
    {levels && <CompetitiveLine levels={levels} />}
    <Column gap="s">
      {BAND_ORDER.map((band) => (
        <Row key={band} gap="s">
          <Dot color={BAND_META[band].color} size={10} />
          <Txt kind="label" style={styles.band}>
            {BAND_META[band].label}
          </Txt>
          <Txt kind="label" color="textMuted" tabular>
            {rangeText(levels?.single?.ranges?.[band], "S")}
          </Txt>
        </Row>
      ))}
    </Column>
    <Button label="Build my plan" role="link" onPress={() => openPath(links.planSetup())} />
  </Card>
);

const styles = StyleSheet.create({ band: { flex: 1 } });
