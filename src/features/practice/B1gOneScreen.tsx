/*
 * Loads the board of the chosen tournament and turns its rounds, the filter and the closed rounds
 * into one flat list of blocks, each either a round's head or a group of charts. Tabs, chips and
 * round heads only change state here, and the next render works out the blocks from it. A tap on a
 * chart stores its key, and the sheet gets whatever chart the current board has under that key.
 */
import { useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Screen, useRefreshControl } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { Chips } from "@/ui/Chips";
import { LongList } from "@/ui/LongList";
import { QueryView, RefreshFailure } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { EmptyState, LoadingState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { BoardHead } from "./BoardHead";
import { type BoardBlock, type BoardFilter, blocksOf, filtersOf, findChart } from "./board";
import { ChartGroup } from "./ChartGroup";
import { ProgressStrip } from "./ProgressStrip";
import { boardQuery } from "./queries";
import { RoundHead } from "./RoundHead";
import { ChartSheet } from "./sheet/ChartSheet";

const loadError = "Could not load the song list.";

/** Practice for a speed tournament: its song list, round by round, with the player's scores and targets. */
export function B1gOneScreen() {
  const { user } = useAuth();
  // The first request needs a key before any board has told which tournaments there are.
  const [tournament, setTournament] = useState("male");
  // What the player asked for; the filter in force is worked out below and may differ.
  const [chosen, setFilter] = useState<BoardFilter>("all");
  // Keys of the closed rounds, so a round that isn't named here is open, as they all are at first.
  const [collapsed, setCollapsed] = useState<ReadonlySet<string>>(new Set());
  // A key and not the chart itself: after a save or a refresh the sheet then shows the chart of
  // the new board, not an old copy.
  const [openKey, setOpenKey] = useState<string>();
  // The user may be missing here, since the hooks have to run before the sign-in text is returned.
  const query = usePageQuery(boardQuery(tournament, user?.id));
  const board = query.data;
  // The tabs stay while another tournament loads, or a failure would leave no way back.
  const [latest, setLatest] = useState(board);
  // Setting state while rendering makes React render again at once. The comparison ends this after
  // one round, and a missing board leaves the last one in place.
  if (board && board !== latest) setLatest(board);

  // Empty until the board is there, so the filter is "all" meanwhile, while the player's choice is
  // kept.
  const filters = board ? filtersOf(board) : [];
  // Another tournament may have no new songs; on return the choice holds again.
  const filter = filters.some(({ value }) => value === chosen) ? chosen : "all";
  // Opening the sheet renders the screen too; the memo then hands the list the same array as
  // before.
  const blocks = useMemo(
    () => blocksOf(board?.rounds ?? [], filter, collapsed),
    [board, filter, collapsed],
  );
  const toggle = (roundKey: string) =>
    setCollapsed((now) => {
      // A copy, because React skips an update that returns the same object, and the memo above
      // compares the set by identity.
      const next = new Set(now);
      // Deleting reports whether the key was there. With "first" closed, a toggle removes it and
      // opens the round; the next toggle finds nothing to delete and adds it again.
      if (!next.delete(roundKey)) next.add(roundKey);
      return next;
    });
  const refreshControl = useRefreshControl([query]);
  const { bottom } = useSafeAreaInsets();

  // Stands below the hooks on purpose: React needs them in the same order on each render, signed
  // in or not.
  if (!user) {
    return (
      <Screen>
        <Txt color="textMuted">Sign in to practise the V1A VOZ song list.</Txt>
      </Screen>
    );
  }
  // The list scrolls by itself, so the screen must not. Its head is drawn from the latest board,
  // but the filters and the progress only from the current one, so no figures of another
  // tournament stand under the chosen tab.
  return (
    <Screen scroll={false}>
      <LongList
        data={blocks}
        keyExtractor={keyOf}
        getItemType={kindOf}
        renderItem={({ item }) => (
          <QuietBoundary>
            {"round" in item ? (
              <RoundHead
                round={item.round}
                isOpen={item.isOpen}
                isEmpty={item.isEmpty}
                onToggle={toggle}
              />
            ) : (
              <ChartGroup group={item.group} onOpen={setOpenKey} />
            )}
          </QuietBoundary>
        )}
        gap="s"
        refreshControl={refreshControl}
        contentContainerStyle={{ paddingHorizontal: space.l, paddingBottom: bottom + space.xl }}
        ListHeaderComponent={
          latest && (
            <View style={styles.head}>
              <BoardHead
                board={latest}
                tournament={board?.tournament.key ?? tournament}
                onChooseTournament={setTournament}
              />
              {board && (
                <>
                  <RefreshFailure query={query} errorText={loadError} />
                  <ProgressStrip summary={board.distinct_summary} />
                  <Row gap="s" wrap>
                    <Chips options={filters} value={filter} onChange={setFilter} />
                  </Row>
                </>
              )}
            </View>
          )
        }
        ListEmptyComponent={
          <QueryView
            query={query}
            errorText={loadError}
            loading={<LoadingState label="Loading the song list…" />}
            quietRefresh
          >
            {() => (
              <EmptyState
                title={
                  filter === "all" ? "This song list isn’t out yet." : "No songs match this filter."
                }
              />
            )}
          </QueryView>
        }
        ListFooterComponent={
          board && (
            <Txt kind="caption" color="textDim" style={styles.foot}>
              {`Song list ${board.event.song_list_version ?? ""} from the organisers. Scores are yours, from your PIUGAME syncs.`}
            </Txt>
          )
        }
      />
      <ChartSheet chart={findChart(board, openKey)} onClose={() => setOpenKey(undefined)} />
    </Screen>
  );
}

/**
 * Both functions live outside the component and so stay the same from render to render.
 */
const keyOf = ({ id }: BoardBlock) => id;
/**
 * Uses the same test as renderItem, so the kind of a block always matches what is drawn for it.
 */
const kindOf = (block: BoardBlock) => ("round" in block ? "round" : "group");

const styles = StyleSheet.create({
  head: { gap: space.l, paddingBottom: space.l },
  foot: { paddingTop: space.l },
});
