/*
 * Shows the endless feed of day cards, with the choice of highlight above it and a status line for
 * refreshes. One paged query feeds everything: the list takes its joined items, the refresh
 * control and the status follow its state, and the paging helper asks it for more. The chosen
 * metric belongs to the caller; a press on a chip goes up through the callback and comes back down
 * to each card as a prop.
 */
import { StyleSheet, View } from "react-native";
import { t } from "@/i18n/texts";
import { useRefreshControl } from "@/shell/Screen";
import { Chips } from "@/ui/Chips";
import { useDrawAhead } from "@/ui/drawAhead";
import { LoadMore } from "@/ui/LoadMore";
import { NewsList } from "@/ui/NewsList";
import { QueryView } from "@/ui/QueryView";
import { RefreshStatus } from "@/ui/RefreshStatus";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useNextPage } from "@/ui/usePages";
import { digestKey, useEverybodysDays } from "../queries";
import { HIGHLIGHT_METRICS, type HighlightMetric } from "../rules";
import { DigestCard } from "./DigestCard";

type Props = { metric: HighlightMetric; onMetric: (metric: HighlightMetric) => void };

/** What everybody has played, a card for each player and day. */
export function EverybodysDays({ metric, onMetric }: Props) {
  // The same query object goes to all the helpers below, so pulling, paging and the error texts
  // speak of one state.
  const feed = useEverybodysDays();
  const refreshControl = useRefreshControl([feed]);
  // Shared by the list's end and the footer, so scrolling and the footer's own control go through
  // one paging state.
  const next = useNextPage(feed);
  // Until the first page is in, data is undefined and so are both parts. The list then falls to
  // its empty component, where the query view tells loading, failure and a truly empty feed apart.
  const { items, hasGrown } = feed.data ?? {};
  const drawDistance = useDrawAhead(items?.length ?? 0);
  // The items stay the same when only the metric changes, so extraData carries it to the list. The
  // play count in the key makes a card with 4 plays a different row from the same card with 3. The
  // next page is asked for half a screen before the end.
  return (
    <View style={styles.fill}>
      <NewsList
        data={items}
        extraData={metric}
        drawDistance={drawDistance}
        // Another play puts a card on top, where the list must not follow it.
        keyExtractor={(card) => `${digestKey(card)} ${card.plays}`}
        renderItem={({ item }) => <DigestCard card={item} metric={metric} />}
        refreshControl={refreshControl}
        onEndReached={next.onEndReached}
        onEndReachedThreshold={0.5}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={styles.list}
        ListHeaderComponent={<Highlight metric={metric} onMetric={onMetric} />}
        // Loading stands here as well: another list in its place would lose a press on the highlights.
        ListEmptyComponent={
          <QueryView query={feed} errorText="Could not load the days." quietRefresh>
            {() => (
              <EmptyState
                icon="calendar"
                title="No activity yet"
                body="A card appears for every player, every day they play. Sync a session and yours will be the first."
              />
            )}
          </QueryView>
        }
        ListFooterComponent={
          items?.length ? (
            <LoadMore next={next} errorText="Could not load more days." auto={hasGrown} />
          ) : null
        }
      />
      <RefreshStatus
        feed={feed}
        pulled={refreshControl.props.refreshing}
        errorText="Could not load the days."
      />
    </View>
  );
}

/** Which play the cards show large. */
const Highlight = ({ metric, onMetric }: Props) => (
  <Row gap="s" wrap style={styles.highlight}>
    <Txt kind="eyebrow" color="textDim" style={styles.capitals}>
      {t("explore.highlight")}
    </Txt>
    <Chips options={HIGHLIGHT_METRICS} value={metric} onChange={onMetric} />
  </Row>
);

/**
 * The list is padded at the sides and the bottom only; the gap under the highlights comes from the
 * header's own style.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { paddingHorizontal: space.l, paddingBottom: space.xl },
  highlight: { paddingBottom: space.m },
  capitals: { textTransform: "uppercase" },
});
