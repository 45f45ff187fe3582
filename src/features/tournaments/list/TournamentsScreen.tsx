/*
 * Lists the tournaments, with chips that narrow them by bucket. One query loads them all and the
 * filter works on the loaded data, so changing a chip asks the service for nothing. Pulling to
 * refresh and the failure notice use that same query. Administrators also get a button for a setup
 * sheet, and saving there opens the tournament it returned.
 */
import { useMemo, useState } from "react";
import { StyleSheet } from "react-native";
import type { Tournament } from "@/api/records/tournaments";
import { isAdmin } from "@/shell/access";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Screen, useRefreshControl } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { Chips } from "@/ui/Chips";
import { LongList } from "@/ui/LongList";
import { QueryView, RefreshFailure } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Rail } from "@/ui/Rail";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { TournamentSetupSheet } from "../admin/TournamentSetupSheet";
import { tournamentsQuery } from "../queries";
import { type Bucket, bucketForPhase } from "./buckets";
import { TournamentCard } from "./TournamentCard";

/**
 * The literal types are kept by "as const", and "satisfies" rejects a value that is no bucket. It
 * doesn't notice a bucket that is missing here, so a new one has to be added by hand.
 */
const filters = [
  { value: "all", label: "All" },
  { value: "upcoming", label: "Upcoming" },
  { value: "live", label: "Live" },
  { value: "completed", label: "Completed" },
] as const satisfies readonly { value: Bucket | "all"; label: string }[];

const loadError = "Failed to load tournaments";

export function TournamentsScreen() {
  const { user } = useAuth();
  const query = usePageQuery(tournamentsQuery());
  const refreshControl = useRefreshControl([query]);
  const [filter, setFilter] = useState<Bucket | "all">("all");
  // Set to true by the administrators' button alone, so the sheet stays hidden for others although
  // it is part of the screen.
  const [isCreating, setCreating] = useState(false);
  // Stays undefined until data has arrived, which is different from an empty list. A phase that
  // bucketForPhase doesn't know counts as live, so such a tournament is found under "Live" and not
  // just under "All".
  const shown = useMemo(
    () => query.data?.filter(({ phase }) => filter === "all" || bucketForPhase(phase) === filter),
    [query.data, filter],
  );
  // The screen doesn't scroll itself because the list does. The list is keyed by the filter, so a
  // new choice mounts a fresh one that starts at the top instead of at the old scroll position.
  return (
    <Screen
      scroll={false}
      head={
        <>
          <Row gap="xs" wrap>
            <Txt kind="title" role="heading" style={styles.title}>
              Tournaments
            </Txt>
            <Row gap="xs">
              <Button
                small
                variant="secondary"
                role="link"
                label="Start 1v1"
                onPress={() => openPath(links.newBattle())}
              />
              {isAdmin(user) && (
                <Button
                  small
                  label="+ Tournament"
                  accessibilityLabel="New tournament"
                  onPress={() => setCreating(true)}
                />
              )}
            </Row>
          </Row>
          <Rail>
            <Chips options={filters} value={filter} onChange={setFilter} />
          </Rail>
        </>
      }
    >
      <QueryView query={query} errorText={loadError} quietRefresh fill>
        {() => (
          <LongList
            key={filter}
            data={shown}
            keyExtractor={keyOf}
            renderItem={renderTournament}
            gap="m"
            refreshControl={refreshControl}
            contentContainerStyle={styles.list}
            ListHeaderComponent={<RefreshFailure query={query} errorText={loadError} />}
            ListEmptyComponent={<EmptyState title="No tournaments to show" />}
          />
        )}
      </QueryView>
      <TournamentSetupSheet
        visible={isCreating}
        onClose={() => setCreating(false)}
        onSaved={({ id }) => openPath(links.tournament(id))}
      />
    </Screen>
  );
}

/**
 * This and the next function stand outside the component, so the list gets the same functions at
 * each render and has no cause to redraw its rows on their account.
 */
const keyOf = ({ id }: Tournament) => String(id);
const renderTournament = ({ item }: { item: Tournament }) => (
  <QuietBoundary>
    <TournamentCard tournament={item} onPress={() => openPath(links.tournament(item.id))} />
  </QuietBoundary>
);

/**
 * The growing title pushes the buttons to the far side, and they can wrap below it on a narrow
 * screen.
 */
const styles = StyleSheet.create({
  title: { flexGrow: 1 },
  list: { paddingHorizontal: space.l, paddingBottom: space.xxl },
});
