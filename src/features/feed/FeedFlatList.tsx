import { ActivityIndicator, StyleSheet, View } from "react-native";
import type { FeedItem } from "@/api/records/social";
import { t } from "@/i18n/texts";
import { useHideBlocked } from "@/kit/moderation/ModerationProvider";
import { useRefreshControl } from "@/shell/Screen";
import { Button } from "@/ui/Button";
import { useDrawAhead } from "@/ui/drawAhead";
import { LongList } from "@/ui/LongList";
import { space, touchSize } from "@/ui/scale";
import { EmptyState, ErrorLine } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import type { CardActions } from "./cards/cardActions";
import { FeedRow } from "./FeedRow";
import { itemKey } from "./item/feedItem";
import type { useFeed } from "./queries";
import { RefreshStatus } from "./RefreshStatus";
import { useAnchoredRows } from "./useAnchoredRows";
import { useNextPage } from "./usePages";

type Feed = ReturnType<typeof useFeed>;

type FeedFlatListProps = { feed: Feed; items: readonly FeedItem[]; actions: CardActions };

const ownerOf = (item: FeedItem) => item.user_id;
const typeOf = (item: FeedItem) => item.type;

const start: FeedItem = { type: "edge", id: "start" };
const end: FeedItem = { type: "edge", id: "end" };

/** The items of one scope. Further pages load only when asked for. */
export function FeedFlatList({ feed, items, actions }: FeedFlatListProps) {
  const shown = useHideBlocked(items, ownerOf);
  const refreshControl = useRefreshControl([feed]);
  return (
    <View style={styles.fill}>
      <LongList
        data={useAnchoredRows(shown, start, end)}
        drawDistance={useDrawAhead(shown.length)}
        keyExtractor={itemKey}
        getItemType={typeOf}
        renderItem={({ item }) => <FeedRow item={item} {...actions} />}
        refreshControl={refreshControl}
        contentContainerStyle={styles.list}
        ListEmptyComponent={<EmptyState title={t("feed.emptyFollow")} />}
        ListFooterComponent={shown.length ? <FeedFooter feed={feed} /> : null}
      />
      <RefreshStatus feed={feed} pulled={refreshControl.props.refreshing} />
    </View>
  );
}

function FeedFooter({ feed }: { feed: Feed }) {
  const { theme } = useTheme();
  const { loadNext, isLoadingNext } = useNextPage(feed);
  return (
    <View style={styles.footer}>
      {isLoadingNext ? (
        <ActivityIndicator color={theme.spinner} />
      ) : feed.isFetchNextPageError ? (
        <ErrorLine fallback="Failed to load feed" error={feed.error} onRetry={loadNext} />
      ) : feed.hasNextPage ? (
        <Button label={t("common.loadMore")} variant="secondary" onPress={loadNext} />
      ) : (
        <Txt kind="small" color="textDim">
          You're all caught up.
        </Txt>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { paddingHorizontal: space.m, paddingTop: space.m, paddingBottom: space.xl },
  footer: { minHeight: touchSize, alignItems: "center", justifyContent: "center" },
});
