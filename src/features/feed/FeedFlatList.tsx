/*
 * Lists the loaded items of one feed, with a pull to refresh, a footer for older items and a
 * status for refreshes. The items first pass the filter for blocked people, and what remains feeds
 * the rows, the empty state and the footer alike. The feed query itself is shared by the refresh
 * control, the paging and the status.
 */
import { StyleSheet, View } from "react-native";
import type { FeedItem } from "@/api/records/social";
import { t } from "@/i18n/texts";
import { useHideBlocked } from "@/kit/moderation/ModerationProvider";
import { useRefreshControl } from "@/shell/Screen";
import { useDrawAhead } from "@/ui/drawAhead";
import { LoadMore } from "@/ui/LoadMore";
import { NewsList } from "@/ui/NewsList";
import { RefreshStatus } from "@/ui/RefreshStatus";
import { space } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { useNextPage } from "@/ui/usePages";
import type { CardActions } from "./cards/cardActions";
import { FeedRow } from "./FeedRow";
import { itemKey } from "./item/feedItem";
import type { useFeed } from "./queries";

type Feed = ReturnType<typeof useFeed>;

type FeedFlatListProps = { feed: Feed; items: readonly FeedItem[]; actions: CardActions };

/**
 * This and the next function stand outside the component, so they stay the same ones from render
 * to render.
 */
const ownerOf = (item: FeedItem) => item.user_id;
const typeOf = (item: FeedItem) => item.type;

/** The items of one scope. Further pages load only when asked for. */
export function FeedFlatList({ feed, items, actions }: FeedFlatListProps) {
  // From here on the filtered list counts. If every loaded item is hidden, the empty state appears
  // and the footer goes.
  const shown = useHideBlocked(items, ownerOf);
  // Its refreshing flag also goes to RefreshStatus, which then leaves out its own spinner, so a
  // pull doesn't show two.
  const refreshControl = useRefreshControl([feed]);
  const next = useNextPage(feed);
  return (
    <View style={styles.fill}>
      <NewsList
        data={shown}
        drawDistance={useDrawAhead(shown.length)}
        keyExtractor={itemKey}
        getItemType={typeOf}
        renderItem={({ item }) => <FeedRow item={item} {...actions} />}
        refreshControl={refreshControl}
        contentContainerStyle={styles.list}
        ListEmptyComponent={<EmptyState title={t("feed.emptyFollow")} />}
        ListFooterComponent={
          shown.length ? (
            <LoadMore next={next} errorText="Failed to load feed" end="You're all caught up." />
          ) : null
        }
      />
      <RefreshStatus
        feed={feed}
        pulled={refreshControl.props.refreshing}
        errorText="Failed to load feed"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { paddingHorizontal: space.l, paddingTop: space.m, paddingBottom: space.xl },
});
