/*
 * Loads the viewer's conversations, leaves out those with hidden players, and lists the rest under
 * a strip of stories. Pressing a row starts reading its thread, sets its unread count to 0 in the
 * cache and opens its page. The menu, the story viewer and the sheet for a new message lie over
 * the list, each opened and closed by a state held here. Pulling the list down refreshes both the
 * conversations and the stories.
 */
import { useQueryClient } from "@tanstack/react-query";
import { type ReactNode, useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { Id } from "@/api/address";
import { HIGHLIGHTS_QUERY_KEY } from "@/api/messageKeys";
import type { Conversation } from "@/api/records/messages";
import { t } from "@/i18n/texts";
import { CountBadge } from "@/kit/channels/CountBadge";
import { SendToMessageSheet } from "@/kit/embeds/SendToMessageSheet";
import { useHideBlocked } from "@/kit/moderation/ModerationProvider";
import { links } from "@/shell/links";
import { unreadMessages } from "@/shell/notifications";
import { openPath } from "@/shell/openPath";
import { Screen, useRefreshControl } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { LongList } from "@/ui/LongList";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { useHasMoved } from "@/ui/Settled";
import { EmptyState } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { changeInInbox, refreshInbox } from "../inboxCache";
import { inboxQuery, prefetchConversationForIntent } from "../queries";
import { StoriesStrip } from "../stories/StoriesStrip";
import { StoryViewer } from "../stories/viewer";
import { ConversationMenu } from "./ConversationMenu";
import { ConversationRow } from "./ConversationRow";
import { FloatingButton } from "./FloatingButton";
import { unreadIn } from "./labels";
import { NewSquad } from "./NewSquad";
import { usePinConversation } from "./queries";

/**
 * The user by whom useHideBlocked judges a conversation; undefined where there is no partner.
 */
const partnerOf = ({ partner }: Conversation) => partner?.user_id;
const keyOf = ({ id }: Conversation) => id;

/** The floating buttons cover the end of the list. */
const roomBelow = 160;

/**
 * The head is passed on to the screen. MessagesScreen gives one to administrators only.
 */
export function Inbox({ head }: { head?: ReactNode }) {
  const { user } = useAuth();
  const viewerId = user?.id;
  const client = useQueryClient();
  const { bottom } = useSafeAreaInsets();
  const [isWriting, setWriting] = useState(false);
  // The story owner on show and the owners picked along with them. Undefined closes the viewer.
  const [story, setStory] = useState<{ owner: string; owners: readonly string[] }>();
  // The conversation whose menu is open. Clearing it unmounts the menu, which has no hidden state
  // of its own.
  const [menuOf, setMenuOf] = useState<Conversation>();
  const pin = usePinConversation(viewerId);

  // A thread that was just left has changed its row.
  const inbox = usePageQuery({ ...inboxQuery(viewerId), refetchOnMount: "always" });
  // The list and the count at the top both use this, so a hidden player's conversation is neither
  // shown nor counted.
  const shown = useHideBlocked(inbox.data?.conversations, partnerOf);
  // Measured on layout, because the strip pushes all rows down when it grows.
  const [stripHeight, setStripHeight] = useState(0);
  // Watches whatever can shift a row under a finger: the height of the strip and the order of the
  // ids. While the function answers true, the View around a row captures the touch, and the row's
  // own press handlers don't get it.
  const hasMoved = useHasMoved([stripHeight, ...shown.map(keyOf)]);
  // Has a refetch like a query, so that useRefreshControl can treat both alike. Only the story
  // queries in use at the moment are fetched again.
  const stories = {
    refetch: () => client.refetchQueries({ queryKey: HIGHLIGHTS_QUERY_KEY, type: "active" }),
  };
  const refreshControl = useRefreshControl([inbox, stories]);

  // Passes on whether the row has unread messages, along with its id.
  const readAhead = (row: Conversation) =>
    prefetchConversationForIntent(client, row.id, unreadIn(row) > 0);
  const touch = (row: Conversation) => {
    // A finger that scrolls or holds touches, too, and the read itself tells the writer "Seen".
    if (!unreadIn(row)) readAhead(row);
  };
  // A row with unread messages is first read here, since touch leaves it alone. Setting the count
  // to 0 in the cache changes the row and the badge without waiting for an answer.
  const open = (row: Conversation) => {
    readAhead(row);
    changeInInbox(client, viewerId, row.id, { unread_count: 0 });
    openPath(links.conversation(row.id));
  };
  // A new conversation may not be in the cached list yet, so there is no row to change and the
  // inbox is fetched again.
  const openNew = (id: Id) => {
    refreshInbox(client, viewerId);
    openPath(links.conversation(id));
  };
  const write = () => setWriting(true);

  return (
    <Screen
      scroll={false}
      head={head}
      rightExtra={<CountBadge count={unreadMessages({ conversations: shown })} />}
    >
      <LongList
        data={shown}
        keyExtractor={keyOf}
        renderItem={({ item }) => (
          <QuietBoundary>
            <View onStartShouldSetResponderCapture={hasMoved}>
              <ConversationRow
                conversation={item}
                viewerId={viewerId}
                onPress={open}
                onPressIn={touch}
                onMore={setMenuOf}
              />
            </View>
          </QuietBoundary>
        )}
        refreshControl={refreshControl}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: bottom + roomBelow }}
        ListHeaderComponent={
          <View onLayout={({ nativeEvent }) => setStripHeight(nativeEvent.layout.height)}>
            <StoriesStrip onPickStory={(owner, owners) => setStory({ owner, owners })} />
          </View>
        }
        ListEmptyComponent={
          <QueryView query={inbox} errorText="Failed to load conversations" quietRefresh>
            {() => <NoConversations onWrite={write} />}
          </QueryView>
        }
      />
      <NewSquad />
      <FloatingButton
        isMain
        icon="square.and.pencil"
        label={t("messages.newMessage")}
        bottom={24}
        onPress={write}
      />
      <SendToMessageSheet
        visible={isWriting}
        onClose={() => setWriting(false)}
        onOpenConversation={openNew}
      />
      <StoryViewer
        userId={story?.owner}
        userIds={story?.owners}
        onChangeUser={(owner) => setStory((now) => now && { ...now, owner })}
        onClose={() => setStory(undefined)}
      />
      {menuOf && (
        <ConversationMenu conversation={menuOf} onClose={() => setMenuOf(undefined)} onPin={pin} />
      )}
    </Screen>
  );
}

/**
 * Used as the empty state of the list, inside the QueryView. It goes by the rows that are shown,
 * so it can also appear when every conversation belongs to a hidden player.
 */
const NoConversations = ({ onWrite }: { onWrite: () => void }) => (
  <Column align="center">
    <EmptyState
      glyph="💬"
      title={t("messages.noConversations")}
      body="Find a player and say hi — scores taste better with trash talk."
    />
    <Button icon="square.and.pencil" label={t("messages.newMessage")} onPress={onWrite} />
  </Column>
);
