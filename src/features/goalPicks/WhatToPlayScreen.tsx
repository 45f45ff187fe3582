/*
 * Shows a signed-in player the picks for a goal and a mode, and asks others to sign in. One `draw`
 * holds goal, mode and seed, which together name the query, so a change to it leads to other
 * picks. A second state holds the opened pick and whether it is being tracked, so the detail view
 * and the track sheet are never up together. `usePicks` keeps earlier picks on the page when a
 * refresh fails, and reports their seed for the next refresh.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { ActivityIndicator } from "react-native";
import type { GoalPick } from "@/api/records/goalPicks";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { Card } from "@/ui/Card";
import { Chips } from "@/ui/Chips";
import { QueryView } from "@/ui/QueryView";
import { Row } from "@/ui/Row";
import { Segments } from "@/ui/Segments";
import { EmptyState, LoadingState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { usePageQuery } from "@/ui/usePageQuery";
import { DetailModal } from "./DetailModal";
import { GoalStanding } from "./GoalStanding";
import { type Draw, drawFor, type Goal, goals, otherGoal } from "./goals";
import { PickGrid } from "./PickGrid";
import { keyOf } from "./picks";
import { goalPicksQuery } from "./queries";
import { RefreshButton } from "./RefreshButton";
import { ShuffleLink } from "./ShuffleLink";
import { TrackSheet } from "./tracking/TrackSheet";

export function WhatToPlayScreen() {
  const { user } = useAuth();
  // The draw and its queries live in `GoalPicks`, so no picks are asked for without a user id.
  // Signing out unmounts it, and the draw is gone with it.
  if (user?.id) return <GoalPicks />;
  return (
    <Screen>
      <EmptyState fill title="Sign in to see recommendations" />
    </Screen>
  );
}

const goalOptions = (["title", "pumbility"] as const).map((value) => ({
  value,
  label: goals[value].label,
}));

/** Charts that bring the player closer to a title or a higher rating. */
function GoalPicks() {
  const { theme } = useTheme();
  // The initializer runs once, which keeps the seed stable. A seed taken from the clock at each
  // render would make a new query each time.
  const [draw, setDraw] = useState(() => drawFor("title"));
  const [opened, setOpened] = useState<{ pick: GoalPick; tracks: boolean }>();
  const picks = usePicks(draw);
  const { goal, mode } = draw;
  // Starts over with the goal's first mode, because "double" exists for title but not for
  // pumbility. There is no `before` in the new draw, so a failure here doesn't bring up older
  // picks.
  const changeGoal = (next: Goal) => setDraw(drawFor(next));
  // `before` takes the seed that is shown, not the one last asked for. If seed 1 is shown and 2
  // fails, `picks.seed` is still 1, so the next refresh can fall back to 1 as well.
  const refresh = () => setDraw((now) => ({ ...now, seed: Date.now(), before: picks.seed }));
  const close = () => setOpened(undefined);
  // With the read as it has been saved since.
  const isOpened = (pick: GoalPick) => !!opened && keyOf(pick) === keyOf(opened.pick);
  // The copy from the current set comes first. The one stored on opening steps in when the set no
  // longer has the chart, so an open sheet doesn't vanish.
  const pick = picks.data?.picks.find(isOpened) ?? opened?.pick;

  return (
    <Screen rightExtra={<RefreshButton disabled={picks.isFetching} onPress={refresh} />}>
      <Txt kind="small" color="textMuted">
        Charts picked for your goal. Refresh for new picks.
      </Txt>
      <ShuffleLink />
      <Segments options={goalOptions} value={goal} onChange={changeGoal} look="accent" />
      <Row gap="s" wrap>
        <Chips
          options={goals[goal].modes}
          value={mode}
          onChange={(value) => setDraw((now) => ({ ...now, mode: value }))}
        />
        {picks.isFetching && <ActivityIndicator size="small" color={theme.spinner} />}
      </Row>
      <QueryView
        query={picks}
        errorText="Could not pick charts for you."
        loading={
          <Card>
            <LoadingState label="Curating picks…" />
          </Card>
        }
      >
        {(set) => (
          <>
            <GoalStanding set={set} goal={goal} onSwitchGoal={() => changeGoal(otherGoal(goal))} />
            {set.picks.length > 0 && (
              <PickGrid
                set={set}
                goal={goal}
                onPress={(pick) => setOpened({ pick, tracks: false })}
                onTrack={(pick) => setOpened({ pick, tracks: true })}
              />
            )}
            {set.status === "ok" && !set.picks.length && (
              <Card>
                <EmptyState
                  title="No picks for this combo"
                  body="Try a different mode, or refresh to reroll the seed."
                  actionLabel="Refresh"
                  onAction={refresh}
                />
              </Card>
            )}
          </>
        )}
      </QueryView>
      {pick && !opened?.tracks && (
        <DetailModal
          pick={pick}
          goal={goal}
          onClose={close}
          onTrack={() => setOpened({ pick, tracks: true })}
        />
      )}
      {pick && opened?.tracks && <TrackSheet pick={pick} goal={goal} onClose={close} />}
    </Screen>
  );
}

/** The picks of a draw. If new ones can't be had, those from before it stay. `seed` tells which ones are shown. */
function usePicks(draw: Draw) {
  const picks = usePageQuery(goalPicksQuery(draw));
  // Stuck means nothing to show for this draw and either an error or a paused request, as when
  // offline. A draw that is merely loading isn't stuck, so it doesn't bring the old picks back.
  const isStuck = !picks.data && (picks.isError || picks.isPaused);
  const seed = (isStuck && draw.before) || draw.seed;
  // Reads the cache under the chosen seed and, being disabled, starts no request itself. When
  // nothing is stuck, this is the same entry as above.
  const { data } = useQuery({ ...goalPicksQuery({ ...draw, seed }), enabled: false });
  // The order matters: state and error stay those of the new draw, while `data` may be from the
  // old one. That is how the page can show a failure along with the earlier picks.
  return { ...picks, data, seed };
}
