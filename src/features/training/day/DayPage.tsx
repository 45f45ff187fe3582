/*
 * Lays out one day of the plan as a scrolling column of cards. The query comes from the caller,
 * and its record is handed down to the cards: the plan, the score, what was played and, for a
 * session that is not rest, the set list and the cabinet. Pulling to refresh repeats that same
 * query.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { DayKey, TrainingPlanDay } from "@/api/records/trainingPlans";
import { useRefreshControl } from "@/shell/Screen";
import { Card } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import { PageScroll } from "@/ui/PageScroll";
import { QueryView } from "@/ui/QueryView";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { CabinetCard } from "./CabinetCard";
import { PlannedCard } from "./PlannedCard";
import { PlayedCard } from "./played/PlayedCard";
import { useDaysAround, useIsFilling } from "./queries";
import { ScoreCard } from "./ScoreCard";
import { SetListCard } from "./SetListCard";

/**
 * The caller draws its subtitle from this query too, so one read serves both.
 */
type DayPageProps = { day: DayKey; query: UseQueryResult<TrainingPlanDay> };

/** Scrolls by itself: each day begins at its top. */
export function DayPage({ day, query }: DayPageProps) {
  // Tells useDaysAround whether this day has data of its own yet.
  const isLoaded = query.data !== undefined;
  useDaysAround(day, isLoaded);
  // A new set list shows only with the next read.
  const isQuiet = !useIsFilling(query.data?.plan_id, day);
  // Added to the bottom padding so that the last card can scroll clear of the system's bar.
  const { bottom } = useSafeAreaInsets();
  const refreshControl = useRefreshControl([query]);
  return (
    <PageScroll
      refreshControl={refreshControl}
      contentContainerStyle={[styles.content, { paddingBottom: bottom + space.xl }]}
    >
      <QueryView
        query={query}
        errorText="Could not load this day."
        plainError
        fill
        quietRefresh={isQuiet}
      >
        {(record) => (
          <InTurn first={2}>
            <PlannedCard day={day} record={record} />
            <ScoreCard record={record} />
            <Played record={record} />
            {record.session && record.session.type !== "rest" && (
              <>
                <SetListCard day={day} planId={record.plan_id} charts={record.session.charts} />
                <CabinetCard day={day} booking={record.booking} />
              </>
            )}
          </InTurn>
        )}
      </QueryView>
    </PageScroll>
  );
}

/**
 * Plays are shown whatever the status. Without them, the hint about syncing appears only for today
 * or a coming day with a session to play; a rest day or a day gone by shows nothing.
 */
function Played({ record: { actual, session, status } }: { record: TrainingPlanDay }) {
  if (actual) return <PlayedCard actual={actual} />;
  const isDue = status === "today" || status === "upcoming";
  if (!isDue || !session || session.type === "rest") return null;
  return (
    <Card eyebrow="PLAYED">
      <Txt color="textDim">Nothing synced yet. Plays appear here after your PIUGAME sync.</Txt>
    </Card>
  );
}

/**
 * `flexGrow` lets short content take the full height of the page, which gives the `fill` states
 * room.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: space.l, paddingHorizontal: space.l },
});
