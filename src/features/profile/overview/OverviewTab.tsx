/*
 * Lays out the overview tab for one player. The analytics are read here once and shared by the
 * competitive levels, the clear rates and the grade goals, while the other sections get the player
 * or their id and read for themselves. The grade goals also take the jacket map and open a song's
 * page when one of its charts is pressed.
 */
import { jacketMapQuery } from "@/kit/chart/jacketMap";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Section } from "@/ui/Section";
import { Unhurried } from "@/ui/Unhurried";
import { usePageQuery } from "@/ui/usePageQuery";
import type { ProfilePage } from "../profilePage";
import { ClearsByLevelChart } from "../progress/clears/ClearsByLevelChart";
import { GradeGoalsTracker } from "../progress/goals/GradeGoalsTracker";
import { songAnalyticsQuery } from "../queries";
import { Skills } from "../skills/Skills";
import { CompetitiveLevels } from "./CompetitiveLevels";
import { PlayActivity } from "./PlayActivity";
import { ProfileScoutCardSection } from "./ProfileScoutCardSection";
import { PumpsLine } from "./PumpsLine";
import { Rankings } from "./Rankings";

/** All about how the player plays. Each section comes with its data, and none waits for another. */
export function OverviewTab({ player, isOwn }: ProfilePage) {
  // Undefined until the analytics are there. The clear rates and grade goals stay out until then,
  // while CompetitiveLevels is rendered at once and must cope with undefined levels.
  const { data: analytics } = usePageQuery(songAnalyticsQuery(player.id));
  const { data: jacketMap } = usePageQuery(jacketMapQuery);
  const { single, double } = analytics?.levels ?? {};
  // Has to be a boolean. With two empty lists the bare lengths would give 0, which React renders
  // as text, and React Native fails on text outside a text component. The chart also picks its
  // mode on its first render, so it must not mount before there are buckets.
  const hasLevels = !!single?.length || !!double?.length;
  return (
    // The calendar fills the screen. The others would hold it up.
    <InTurn first={1}>
      <PlayActivity player={player} isOwn={isOwn} />
      <ProfileScoutCardSection userId={player.id} />
      <Unhurried>
        <QuietBoundary>
          <CompetitiveLevels levels={analytics?.competitive_levels} />
        </QuietBoundary>
        {hasLevels && (
          <Section title="CLEAR RATE BY LEVEL">
            <Card>
              <ClearsByLevelChart single={single} double={double} />
            </Card>
          </Section>
        )}
      </Unhurried>
      <Rankings userId={player.id} />
      <Unhurried>
        {/* It begins with the player's stronger mode, which the analytics tell. */}
        {isOwn && analytics && (
          <Section title="GRADE GOALS">
            <GradeGoalsTracker
              userId={player.id}
              analytics={analytics}
              jacketMap={jacketMap}
              onChartPress={(id) => openPath(links.song(id))}
            />
          </Section>
        )}
      </Unhurried>
      <Skills userId={player.id} />
      <PumpsLine userId={player.id} />
    </InTurn>
  );
}
