/*
 * Shows the feed under tabs for its scopes, with a button for a new post and a sheet for comments.
 * The chosen tab decides the scope to query and whether the feed or the replay talk is drawn.
 * Cards report back through shared actions, and the item whose comments were asked for is held
 * here, above the list.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { CommentsSheet } from "@/kit/comments/CommentsSheet";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { IconButton } from "@/ui/IconButton";
import { QueryView } from "@/ui/QueryView";
import { useMyReplayTalk } from "./activity/queries";
import { ReplayTalkFeed } from "./activity/ReplayTalkFeed";
import { useCardActions } from "./cards/useCardActions";
import { useOpenChart } from "./cards/useOpenChart";
import { FeedFlatList } from "./FeedFlatList";
import { countComment } from "./item/copies";
import type { ItemRef } from "./item/feedItem";
import { useFeed } from "./queries";
import { type FeedTab, ScopeTabs } from "./ScopeTabs";

export function FeedScreen() {
  const client = useQueryClient();
  const [tab, setTab] = useState<FeedTab>("following");
  // Undefined means that the sheet is closed. A posted comment is counted on the item held here.
  const [commented, setCommented] = useState<ItemRef>();
  const talk = useMyReplayTalk();
  const withReplays = !!talk.data?.length;
  // The replay tab disappears once its list is known to be empty, so the choice must not stay on
  // it. Waiting for success keeps the tab while the talk is loading. React repeats the render at
  // once when state is set here, and the condition is false by then.
  if (tab === "replay-talk" && talk.isSuccess && !withReplays) setTab("following");

  // Replay talk is no scope of the feed. The hook below still has to run on each render, so it is
  // given "following" meanwhile.
  const scope = tab === "replay-talk" ? "following" : tab;
  const feed = useFeed(scope);
  const { actions, sheets } = useCardActions({
    onComments: setCommented,
    onJacket: useOpenChart(feed.isSuccess),
  });

  return (
    <Screen
      scroll={false}
      rightExtra={
        <IconButton
          icon="plus"
          label="New post"
          color="accent"
          box={36}
          hitSlop={12}
          onPress={() => openPath(links.posts())}
        />
      }
      head={
        !feed.isLoading && <ScopeTabs value={tab} onChange={setTab} withReplays={withReplays} />
      }
      isHeadLined={!feed.isLoading}
    >
      {tab === "replay-talk" && !feed.isLoading ? (
        <ReplayTalkFeed />
      ) : (
        <QueryView query={feed} errorText="Failed to load feed" fill quietRefresh>
          {(items) => <FeedFlatList key={scope} feed={feed} items={items} actions={actions} />}
        </QueryView>
      )}
      <CommentsSheet
        visible={!!commented}
        itemType={commented?.type}
        itemId={commented?.id}
        onClose={() => setCommented(undefined)}
        onPosted={() => commented && countComment(client, commented)}
      />
      {sheets}
    </Screen>
  );
}
