/*
 * Reads a player and a date from the route, loads that day and stacks its blocks, which all get
 * the same record and pick their own figures from it. A missing parameter and an answer without a
 * day both lead to the "Nothing recorded" state, while a failed load is left to QueryView.
 */
import { useLocalSearchParams } from "expo-router";
import type { PlayerDay } from "@/api/records/explore";
import { goBack } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { EmptyState } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { DayHeader } from "./day/DayHeader";
import { DayHighlights } from "./day/DayHighlights";
import { DayShape } from "./day/DayShape";
import { DayStanding } from "./day/DayStanding";
import { PlayTimeline } from "./day/PlayTimeline";
import { playerDayQuery } from "./queries";

/** All that one player did on one day. */
export function PlayerDayScreen() {
  const params = useLocalSearchParams<Record<"userId" | "date", string | string[]>>();
  // A parameter can be a string, a list or absent. Wrapping and flattening makes a list of each,
  // and the first entry counts: ["a", "b"] gives "a", and undefined gives "".
  const [userId = ""] = [params.userId].flat();
  const [date = ""] = [params.date].flat();
  // Runs even with an empty id or date, because a hook can't be called conditionally; the check
  // for both follows in the JSX.
  const query = usePageQuery(playerDayQuery(userId, date));
  return (
    <Screen title="That day" refresh={[query]}>
      {userId && date ? (
        <QueryView query={query} errorText="Could not load this day." fill>
          {(day) => (day ? <Day day={day} /> : <Nothing />)}
        </QueryView>
      ) : (
        <Nothing />
      )}
    </Screen>
  );
}

const Nothing = () => (
  <EmptyState
    fill
    title="Nothing recorded"
    body="No plays were logged for this player on this day."
    actionLabel="Go back"
    onAction={() => goBack()}
  />
);

/**
 * The order of the names here is the order on the page, and each name serves as its block's React
 * key.
 */
const blocks = Object.entries({ DayHeader, DayShape, DayStanding, DayHighlights, PlayTimeline });

const Day = ({ day }: { day: PlayerDay }) =>
  blocks.map(([name, Block]) => (
    <QuietBoundary key={name}>
      <Block day={day} />
    </QuietBoundary>
  ));
