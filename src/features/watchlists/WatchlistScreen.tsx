/*
 * Shows one watchlist: the id comes from the route, the page loads the list, and the players are
 * ranked by the metric chosen in the head. The metric lives in the page because the head and the
 * list both need it, while the open panel and the open sheet belong to the list. A bad id and a
 * watchlist that isn't there end at the same message.
 */
import { useLocalSearchParams } from "expo-router";
import { useState } from "react";
import type { PumbilityMetric } from "@/api/records/boards";
import type { Watchlist } from "@/api/records/watchlists";
import { ImprovementsList } from "@/kit/boards/improvements/ImprovementsList";
import {
  type PlayerSheetTarget,
  PumbilityPlayerSheet,
} from "@/kit/playerSheet/PumbilityPlayerSheet";
import { readWhole } from "@/lib/numbers";
import { goBack } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { Button } from "@/ui/Button";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { Segments } from "@/ui/Segments";
import { EmptyState } from "@/ui/states";
import { useInSight } from "@/ui/useInSight";
import { usePageQuery } from "@/ui/usePageQuery";
import { AddPlayerPanel } from "./AddPlayerPanel";
import { PlayerRow } from "./PlayerRow";
import { watchlistMovesQuery, watchlistQuery } from "./queries";
import { rankings, rankPlayers } from "./standings";

export function WatchlistScreen() {
  const { id } = useLocalSearchParams<{ id: string | string[] }>();
  // The route may give one string or several; flattening handles both, so "12" and ["12", "13"]
  // each lead to 12.
  const watchlistId = readWhole([id].flat()[0]);
  // The key mounts a new page for another id, so the metric, the panel and the sheet start afresh.
  // An id that isn't above 0 makes no request.
  return watchlistId > 0 ? <WatchlistPage key={watchlistId} id={watchlistId} /> : <Missing />;
}

const Missing = () => (
  <Screen title="Watchlist">
    <EmptyState fill title="Watchlist not found" actionLabel="Go back" onAction={() => goBack()} />
  </Screen>
);

/** Chosen players, ranked among each other. */
function WatchlistPage({ id }: { id: number }) {
  const [metric, setMetric] = useState<PumbilityMetric>("overall");
  const query = usePageQuery(watchlistQuery(id));
  // Null is the answer for a list that doesn't exist. Undefined means there is no data yet, and
  // that case goes on to the QueryView. The return stands after the hooks, whose order must not
  // change between renders.
  if (query.data === null) return <Missing />;
  return (
    <Screen
      title={query.data?.name || "Watchlist"}
      refresh={[query]}
      head={
        query.data && (
          <Segments look="accent" options={rankings} value={metric} onChange={setMetric} />
        )
      }
    >
      <QueryView query={query} errorText="Could not load this watchlist.">
        {(watchlist) => watchlist && <Players id={id} watchlist={watchlist} metric={metric} />}
      </QueryView>
    </Screen>
  );
}

type PlayersProps = { id: number; watchlist: Watchlist; metric: PumbilityMetric };

function Players({ id, watchlist, metric }: PlayersProps) {
  // While true, the search panel stands in place of the button.
  const [isAdding, setAdding] = useState(false);
  // One sheet serves all the rows: a row sets the target and closing clears it.
  const [target, setTarget] = useState<PlayerSheetTarget>();
  // A query of its own, so the players can show while the improvements are still loading or have
  // failed.
  const moves = usePageQuery(watchlistMovesQuery(id));
  // The place is the index in this order plus 1, so two players with equal ranks still get
  // different places. Switching the metric ranks the loaded players again without a new request.
  const players = rankPlayers(watchlist.players ?? [], metric);
  return (
    <Column ref={useInSight(metric)} gap="l">
      {isAdding ? (
        <AddPlayerPanel watchlistId={id} onClose={() => setAdding(false)} />
      ) : (
        <Button
          icon="plus"
          label="Add a player"
          accessibilityLabel="Add a player to this watchlist"
          onPress={() => setAdding(true)}
        />
      )}
      {players.length ? (
        <Column gap="xs">
          <InTurn key={metric}>
            {players.map((player, index) => (
              <PlayerRow
                key={player.id}
                watchlistId={id}
                player={player}
                place={index + 1}
                metric={metric}
                onOpenSheet={setTarget}
              />
            ))}
          </InTurn>
        </Column>
      ) : (
        <EmptyState
          icon="person.2.fill"
          title="Nobody on this watchlist"
          body="Add anyone who shows up on the leaderboards. They do not need a Tavoro account — tap a name afterwards to see the charts behind their pumbility."
        />
      )}
      <QueryView
        query={moves}
        errorText="Could not load the improvements."
        loading={<ImprovementsList items={[]} isLoading />}
      >
        {(items) => <ImprovementsList items={items} showPlayer />}
      </QueryView>
      <PumbilityPlayerSheet target={target} onClose={() => setTarget(undefined)} />
    </Column>
  );
}
