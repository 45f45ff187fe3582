/*
 * Lays out the heart rate page: access to the readings, the backfill, then a card for each
 * workout. The query for sessions decides whether the list is shown, while the profile only adds
 * the maximum heart rate that colours the peaks. Workouts therefore don't wait for a profile that
 * is late or fails.
 */
import { t } from "@/i18n/texts";
import { cardioSessionsQuery, hrProfileQuery } from "@/kit/heartRate/queries";
import { Screen } from "@/shell/Screen";
import { SectionHeading } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { EmptyState } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { BackfillCard } from "./BackfillCard";
import { CardioCard } from "./CardioCard";
import { HealthSourceCard } from "./HealthSourceCard";

/** The player's heart rate while playing: where it comes from, and the workouts it was recorded in. */
export function CardioScreen() {
  // Refreshing the screen is given this query alone; the profile is not part of it.
  const sessions = usePageQuery(cardioSessionsQuery);
  // Fresh for 300,000 ms, which is five minutes.
  const profile = usePageQuery({ ...hrProfileQuery, staleTime: 300_000 });
  // A session without a workout_uuid takes its place in the list as its key. Such a key belongs to
  // the position, not to the workout.
  return (
    <Screen refresh={[sessions]}>
      <SectionHeading
        page
        eyebrow={t("cardio.title")}
        title={t("cardio.subtitle")}
        description="Wear your watch and record a workout while you play (Fitness Gaming on Apple Watch, or any Garmin/Fitbit/Samsung activity). Heart rate syncs to your scores and rolls up below."
      />
      <HealthSourceCard />
      <BackfillCard />
      <QueryView
        query={sessions}
        empty={
          <EmptyState
            glyph="♥"
            title={t("cardio.noSessions")}
            body="Record a watch workout next time you play. Your average/peak BPM, calories and time-in-zone will show up here, and a heart-rate curve appears on each score."
          />
        }
      >
        {(list) => (
          <InTurn first={4}>
            {list.map((session, place) => (
              <CardioCard
                key={session.workout_uuid ?? place}
                session={session}
                maxHr={profile.data?.max_hr_effective}
              />
            ))}
          </InTurn>
        )}
      </QueryView>
    </Screen>
  );
}
