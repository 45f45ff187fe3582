import { useLocalSearchParams } from "expo-router";
import { createDrafts, useDraft } from "@/lib/drafts";
import { isAdmin } from "@/shell/access";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { QueryView, RefreshFailure } from "@/ui/QueryView";
import { EmptyState } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { MatchRunner } from "./MatchRunner";
import type { ScoreSide, TypedScores } from "./matchSeries";
import { matchQuery } from "./queries";

/** Wet hands leave the page by accident: what was typed is there again on return. */
const scoreDrafts = createDrafts<TypedScores>("match-scores", {});

/** A match of a tournament, from the deal of its charts to the result. Administrators run it, everybody may follow. */
export function MatchScreen() {
  const { id = "" } = useLocalSearchParams<{ id: string }>();
  const { user } = useAuth();
  const query = usePageQuery(matchQuery(id));
  const [typed, setTyped] = useDraft(scoreDrafts, user?.id, id);
  const view = { query, errorText: "Could not load this match." };
  const nameOf = (side: "player1" | "player2") => query.data?.[side]?.name || "TBD";

  const typeScore = (chart: string, side: ScoreSide, text: string) =>
    setTyped((now) => ({ ...now, [chart]: { ...now[chart], [side]: text } }));

  return (
    <Screen
      title={query.data ? `${nameOf("player1")} vs ${nameOf("player2")}` : "Match"}
      // Android's own refresh would take the pull that deals. The page reads itself until the match is over.
      refresh={isAdmin(user) ? undefined : [query]}
    >
      <QueryView {...view} fill quietRefresh>
        {(match) =>
          match ? (
            <MatchRunner id={id} match={match} typed={typed} onType={typeScore} />
          ) : (
            <EmptyState
              title="Match not found"
              body="It may have been removed, or the link is wrong."
              fill
            />
          )
        }
      </QueryView>
      {/* Below, so that nothing moves under a finger when a poll fails. */}
      {query.data && <RefreshFailure {...view} />}
    </Screen>
  );
}
