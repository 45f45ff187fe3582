/*
 * Puts the whole Instagram inbox on one screen, from server setup to the filtered conversations.
 * The status query comes first, and the threads are asked for only once it reports a connected
 * account. The loaded threads are narrowed by queue and search on the device, and the list draws
 * what remains. Everything else, such as setup, login, loading, errors and empty queues, lives in
 * the list's empty component, so it shows only while there are no rows. Results of connecting,
 * syncing and repairing come back through tell and appear as a notice in the header.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { InstagramThread } from "@/api/records/instagram";
import { ChannelSwitch } from "@/kit/channels/ChannelSwitch";
import { accountIn, instagramStatusQuery, instagramThreadsQuery } from "@/kit/channels/queries";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Screen, useRefreshControl } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { IconButton } from "@/ui/IconButton";
import { LongList } from "@/ui/LongList";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { useHasMoved } from "@/ui/Settled";
import { space } from "@/ui/scale";
import { EmptyState, Notice } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { useConnection } from "../connection/useConnection";
import { prefetchInstagramThread, showInstagramRead } from "../conversation/queries";
import { InboxQueueFilters } from "./InboxQueueFilters";
import { InstagramAccountStrip } from "./InstagramAccountStrip";
import { InstagramConnectCard } from "./InstagramConnectCard";
import { InstagramEmptyInbox } from "./InstagramEmptyInbox";
import { InstagramHealthBanner } from "./InstagramHealthBanner";
import { InstagramSetupCard } from "./InstagramSetupCard";
import { InstagramThreadRow } from "./InstagramThreadRow";
import { type InboxQueue, threadsIn } from "./rules";

const connectionTexts = {
  connected: "Instagram connected.",
  noLogin: "Server did not return an Instagram Login URL",
  notRepaired: "Could not subscribe the Instagram webhook.",
  question:
    "This removes the encrypted access token and the stored shared inbox history from Tavoro. It does not delete anything from Instagram.",
  confirmLabel: "Disconnect",
  disconnected: "Instagram disconnected and its stored inbox data was removed.",
};

/**
 * Stands outside the component because it serves twice: as the list's key and to tell useHasMoved
 * which rows are shown, so both go by the same ids.
 */
const keyOf = ({ id }: InstagramThread) => id;
const openSettings = () => openPath(links.controlPanel({ section: "instagram" }));

/** The conversations with the venue's customers, which all administrators share. */
export function InstagramInbox() {
  const { user } = useAuth();
  const client = useQueryClient();
  const { bottom } = useSafeAreaInsets();
  const [search, setSearch] = useState("");
  const [queue, setQueue] = useState<InboxQueue>("active");
  // The last outcome, together with the account it was told of. The account decides further down
  // whether the notice may still be shown.
  const [told, setTold] = useState<{ message?: string; error?: string; account?: string }>({});
  const { connecting, syncing, repairing, ...connection } = useConnection({
    screen: "inbox",
    texts: connectionTexts,
    // Reads the account from the query cache at the moment of telling, not from the render that
    // made this function. Connecting or disconnecting changes the account in between, and the
    // older value would make a fresh notice look late and hide it.
    tell(outcome) {
      const now = client.getQueryData(instagramStatusQuery.queryKey);
      setTold({ ...outcome, account: now && accountIn(now) });
    },
  });

  const status = usePageQuery(instagramStatusQuery);
  // Set only when connected, so a defined account stands for a working connection everywhere
  // below. A status that is still loading, has failed or says disconnected gives undefined, which
  // hides the sync button, the strip, the banner and the filters together.
  const account = status.data?.connected ? status.data : undefined;
  // While an account is connected, the threads are read again every 10 seconds, and data older
  // than 8 seconds counts as stale. Without an account the query is disabled, so neither the first
  // read nor the interval runs.
  const inbox = usePageQuery({
    ...instagramThreadsQuery,
    enabled: !!account,
    staleTime: 8_000,
    refetchInterval: 10_000,
  });
  // The threads join the pull to refresh only with an account. A disabled query still fetches when
  // its refetch is called directly, so listing it without one could ask for an inbox that doesn't
  // exist.
  const refreshControl = useRefreshControl(account ? [status, inbox] : [status]);
  // Empty until the threads have loaded, which brings up the list's empty component. That one then
  // asks in order: is the server configured, is an account connected, have the threads loaded, are
  // there any at all. Only after that does it blame the queue or the search.
  const shown = threadsIn(inbox.data?.threads ?? [], { queue, search, viewerId: user?.id });
  // Gets the ids in the order shown. Each row's wrapper asks hasMoved at the start of a touch, in
  // the capture phase: where the answer is true, the wrapper takes the touch and the row beneath
  // isn't pressed. This keeps a finger from opening a conversation that has just slid under it.
  const hasMoved = useHasMoved(shown.map(keyOf));

  // Starts loading the conversation and shows it as read in the list before going there, so that
  // neither waits for the new screen.
  const open = ({ id }: InstagramThread) => {
    prefetchInstagramThread(client, id);
    showInstagramRead(client, id);
    openPath(links.instagramConversation(id));
  };

  // What was told of one account is wrong beside the next, which another administrator may have connected.
  const isLate = told.account !== (account && accountIn(account));
  // An error goes before a message. After a disconnect both sides of the comparison are undefined,
  // so the news of it still shows, while an earlier notice about the lost account disappears.
  const text = !isLate && (told.error || told.message);
  return (
    <Screen
      scroll={false}
      head={
        <Row gap="s">
          <Column fill>
            <ChannelSwitch channel="instagram" />
          </Column>
          {account && (
            <IconButton
              filled
              icon="arrow.triangle.2.circlepath"
              label="Sync inbox"
              busy={syncing}
              onPress={connection.sync}
            />
          )}
        </Row>
      }
    >
      <LongList
        data={shown}
        keyExtractor={keyOf}
        renderItem={({ item }) => (
          <QuietBoundary>
            <View onStartShouldSetResponderCapture={hasMoved}>
              <InstagramThreadRow thread={item} onPress={open} />
            </View>
          </QuietBoundary>
        )}
        refreshControl={refreshControl}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={{ paddingBottom: bottom + space.xl }}
        // The conversations need the room: only the switch stays in place.
        ListHeaderComponent={
          <Column gap="m" style={styles.head}>
            {account && (
              <InstagramAccountStrip
                status={account}
                onOpenSettings={openSettings}
                onDisconnect={connection.disconnect}
              />
            )}
            {text && <Notice tone={told.error ? "error" : "success"} text={text} />}
            {account && (!account.webhook_subscribed || account.last_error) && (
              <InstagramHealthBanner
                status={account}
                repairing={repairing}
                onRepair={connection.repair}
              />
            )}
            {account && (
              <InboxQueueFilters
                search={search}
                onSearch={setSearch}
                queue={queue}
                onQueue={setQueue}
                counts={inbox.data?.counts}
              />
            )}
          </Column>
        }
        ListEmptyComponent={
          <QueryView query={status} errorText="Could not load Instagram status.">
            {(answer) =>
              !answer.configured ? (
                <InstagramSetupCard status={answer} />
              ) : !answer.connected ? (
                <InstagramConnectCard connecting={connecting} onConnect={connection.connect} />
              ) : (
                <QueryView
                  query={inbox}
                  errorText="Could not load Instagram conversations."
                  quietRefresh
                  isEmpty={({ threads }) => !threads.length}
                  empty={<InstagramEmptyInbox syncing={syncing} onSync={connection.sync} />}
                >
                  {() => (
                    <EmptyState
                      icon="magnifyingglass"
                      title="Nothing in this queue"
                      body={
                        search.trim()
                          ? "Try a different search or queue."
                          : "New matching conversations will appear here."
                      }
                    />
                  )}
                </QueryView>
              )
            }
          </QueryView>
        }
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  head: { paddingHorizontal: space.l, paddingBottom: space.m },
});
