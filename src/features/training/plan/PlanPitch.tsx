/*
 * Shows a player without a plan what one offers, and leads to the setup. Their competitive levels
 * appear where the overview has them. The range beside each band is read from singles alone; where
 * the level or the band is missing, rangeText is handed undefined and has to cope with it.
 */
import type { TrainingPlanOverview } from "@/api/records/trainingPlans";
import { rangeText } from "@/kit/plan/vocabulary";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { BandList } from "../BandList";
import { CompetitiveLine } from "./CompetitiveLine";

const pitch =
  "Easy days, threshold days, pass pushing, competition and a long day, laid over the days you can play and ramped week by week with a deload. Your synced plays score each day automatically.";

/** What a plan is, for players who have none. */
export const PlanPitch = ({ levels }: { levels: TrainingPlanOverview["competitive"] }) => (
  <Card eyebrow="TRAINING PLAN" title="Train like a runner" description={pitch}>
    {levels && <CompetitiveLine levels={levels} />}
    <BandList levelsOf={(band) => rangeText(levels?.single?.ranges?.[band], "S")} />
    <Button label="Build my plan" role="link" onPress={() => openPath(links.planSetup())} />
  </Card>
);
