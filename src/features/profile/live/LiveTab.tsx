/*
 * Loads a player's live profile and lays it out as a running session above the past ones.
 * QueryView passes the data on to the function inside, which first settles whether there is
 * anything to show and then builds each section only if it has content.
 */
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { usePageQuery } from "@/ui/usePageQuery";
import { EmptyCard } from "../EmptyCard";
import type { ProfilePage } from "../profilePage";
import { EndedSessionCard } from "./EndedSessionCard";
import { liveProfileQuery } from "./queries";
import { RunningSessionCard } from "./RunningSessionCard";

/** The player's live session, and those that are over. */
export function LiveTab({ player }: ProfilePage) {
  const live = usePageQuery(liveProfileQuery(player.id));
  return (
    <QueryView query={live} errorText="Failed to load">
      {({ active_session: running, ended_sessions: ended }) => {
        // A running record without a session counts as none, and a missing list of past sessions
        // counts as an empty one. The empty card appears only if both are lacking, so either
        // section can stand alone below.
        if (!running?.session && !ended?.length) return <EmptyCard text="No live sessions yet" />;
        return (
          <>
            {running?.session && (
              <Section title="LIVE NOW">
                <RunningSessionCard session={running.session} lastPlay={running.last_play} />
              </Section>
            )}
            {!!ended?.length && (
              <Section title="PAST SESSIONS" count={ended.length}>
                <Column gap="m">
                  <InTurn first={4}>
                    {ended.map((entry, place) => (
                      <EndedSessionCard key={String(entry.session?.id ?? place)} entry={entry} />
                    ))}
                  </InTurn>
                </Column>
              </Section>
            )}
          </>
        );
      }}
    </QueryView>
  );
}
