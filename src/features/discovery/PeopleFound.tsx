/*
 * Turns the pages of a player search into one list that asks for more as its end comes near. The
 * query feeds both QueryView, which hands over the items, and useNextPage, which drives the
 * loading at the end and the footer. The list does its own scrolling, as the screen around it has
 * scrolling turned off.
 */
import { memo } from "react";
import { StyleSheet } from "react-native";
import type { ExplorePerson } from "@/api/records/explore";
import { PersonRow } from "@/kit/people/PersonRow";
import { fmtNum } from "@/lib/figures";
import { lastSeenLabel } from "@/lib/time/ages";
import { parseDayKey } from "@/lib/time/days";
import { Card } from "@/ui/Card";
import { LoadMore } from "@/ui/LoadMore";
import { LongList } from "@/ui/LongList";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { space } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useDay } from "@/ui/useDay";
import { useNextPage } from "@/ui/usePages";
import { PlayerName } from "./PlayerName";
import { usePeople } from "./queries";

/**
 * The caller keys this by term, so each new term mounts a fresh list that starts at the top. The
 * footer is left out when there are no items, so that a search without a match shows its empty
 * state alone.
 */
export function PeopleFound({ term }: { term: string }) {
  const found = usePeople(term);
  // With the threshold of 0.5, onEndReached fires once the end is within half a visible length of
  // the list.
  const next = useNextPage(found);
  return (
    <QueryView query={found} errorText="Could not search right now." loading={false} fill>
      {({ items, hasGrown }) => (
        <LongList
          data={items}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => (
            <QuietBoundary>
              <Player person={item} />
            </QuietBoundary>
          )}
          onEndReached={next.onEndReached}
          onEndReachedThreshold={0.5}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          contentContainerStyle={styles.list}
          ListEmptyComponent={
            <EmptyState
              icon="magnifyingglass"
              title={`No one called “${term}”`}
              body="Names match anywhere, so a few letters is enough. Check the spelling and try again."
            />
          }
          ListFooterComponent={
            items.length ? (
              <LoadMore next={next} errorText="Could not load more players." auto={hasGrown} />
            ) : null
          }
        />
      )}
    </QueryView>
  );
}

const Player = memo(function Player({ person }: { person: ExplorePerson }) {
  // A player without a rating counts as 0 here and gets a dash in place of the figure.
  const { id, username, avatar, is_viewer, last_played_day, location, pumbility = 0 } = person;
  // The current day comes from a hook and not from a prop, so memo has only the person to compare.
  // Either of the label and the location may be empty; the filter below drops it, so that no
  // separator is left dangling.
  const seen = lastSeenLabel(last_played_day, parseDayKey(useDay()));
  return (
    <Card small style={styles.player}>
      <PersonRow
        person={{ id, username, avatar }}
        size={42}
        name={<PlayerName name={username} isViewer={is_viewer} />}
        line={[seen, location].filter(Boolean).join("  ·  ")}
        right={
          <Column align="flex-end">
            <Txt kind="label" weight="800" tabular>
              {pumbility > 0 ? fmtNum(pumbility) : "—"}
            </Txt>
            <Txt kind="caption" color="textDim">
              PUMBILITY
            </Txt>
          </Column>
        }
      />
    </Card>
  );
});

const styles = StyleSheet.create({
  list: { paddingHorizontal: space.l, paddingBottom: space.xl },
  player: { marginBottom: space.s, paddingVertical: space.xs },
});
