/*
 * Lays out one conversation: header, messages or a state in their place, answer panel and a sheet
 * of details. `useInstagramThread` supplies the data; the view itself holds only whether the sheet
 * is open, and a handle on the list. `conversation` feeds header, list and sheet, while the answer
 * panel gets `stored`. When the panel reports a send, the list jumps to its newest message.
 */
import { Stack } from "expo-router";
import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { User } from "@/api/records/account";
import { ChatList, type ChatListRef } from "@/kit/chat/ChatList";
import { errorText } from "@/lib/errors";
import { Screen } from "@/shell/Screen";
import { IconButton } from "@/ui/IconButton";
import { RefreshFailure, useLoadError, useRetry } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { space } from "@/ui/scale";
import { EmptyState, ExplainedError, LoadingState } from "@/ui/states";
import { AnswerPanel } from "./AnswerPanel";
import { InstagramHeader } from "./InstagramHeader";
import { InstagramMessageBubble } from "./InstagramMessageBubble";
import { customerTitle, withReplies } from "./rules";
import { InstagramThreadInspector } from "./sheets/InstagramThreadInspector";
import { useInstagramThread } from "./useInstagramThread";

type InstagramConversationViewProps = {
  /** Empty for a link that names none. */
  threadId: string;
  viewer: User;
};

/** What a customer and the venue have written to each other, and the administrator's answer. */
export function InstagramConversationView(props: InstagramConversationViewProps) {
  const { threadId, viewer } = props;
  const { query, stored, conversation } = useInstagramThread(threadId);
  // Shown in one of two ways. With a conversation at hand it is a strip above the messages, which
  // stay; without one it takes their place and offers another try.
  const error = useLoadError(query);
  const retry = useRetry(query);
  // Null as long as no list is mounted, for instance in a conversation without messages. A send
  // then has nothing to scroll, hence the `?.` in `onSend`.
  const list = useRef<ChatListRef>(null);
  // The sheet needs a conversation as well. If that goes while the sheet is open, the sheet goes
  // too, and returns with it, as this stays true.
  const [showsDetails, setShowsDetails] = useState(false);
  // Undefined until something is loaded. The header then uses its fallback title and has no button
  // for details.
  const customer = conversation?.thread;
  // Also empty while nothing is loaded, so the branches below ask for an error and for loading
  // first. An empty `threadId` skips the loading state, which would otherwise never end, and
  // arrives at the empty one.
  const messages = conversation?.messages ?? [];
  const openDetails = () => setShowsDetails(true);

  return (
    <Screen title="Conversation" backTitle="Messages" scroll={false}>
      <Stack.Screen
        options={{
          headerTitle: () => <InstagramHeader thread={customer} />,
          headerRight: () =>
            customer && (
              <IconButton
                icon="slider.horizontal.3"
                label="Open conversation details"
                onPress={openDetails}
              />
            ),
        }}
      />
      {conversation && error && (
        <View style={styles.failure}>
          <RefreshFailure query={query} />
        </View>
      )}
      <Column fill justify="center">
        {!conversation && error ? (
          <ExplainedError
            title="Couldn’t open this Instagram chat"
            error={errorText(error, "Please try again.")}
            onRetry={retry}
            busy={query.isFetching}
          />
        ) : !conversation && threadId ? (
          <LoadingState fill />
        ) : messages.length ? (
          <ChatList
            ref={list}
            items={withReplies(messages)}
            newest={messages.at(-1)?.id}
            renderItem={({ message, repliedMessage }) => (
              <InstagramMessageBubble
                message={message}
                repliedMessage={repliedMessage}
                customerAvatar={customer?.profile_picture_url}
                customerName={customerTitle(customer)}
              />
            )}
          />
        ) : (
          <EmptyState
            icon="camera.fill"
            title="No Instagram messages stored yet"
            body="New customer messages will arrive here through Meta’s webhook."
          />
        )}
      </Column>
      <AnswerPanel
        threadId={threadId}
        conversation={stored}
        viewer={viewer}
        onSend={() => list.current?.jumpToNewest()}
      />
      {showsDetails && conversation && (
        <InstagramThreadInspector detail={conversation} onClose={() => setShowsDetails(false)} />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  failure: { paddingHorizontal: space.l, paddingVertical: space.s },
});
