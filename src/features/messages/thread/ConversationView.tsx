/*
 * Puts one conversation on the screen and holds what its parts share: the refs to the list and the
 * text field, and which message, photo, story or options panel is open. The thread comes from
 * `useThread` and is handed down; what the parts report comes back through callbacks, which set
 * this state or call the writes bound to this conversation. Replies and edits go another way: they
 * change the draft stored under viewer and conversation, which the composer works from.
 */
import { useQueryClient } from "@tanstack/react-query";
import { Stack } from "expo-router";
import { useRef, useState } from "react";
import { StyleSheet, type TextInputInstance, View } from "react-native";
import type { User } from "@/api/records/account";
import type { Message } from "@/api/records/messages";
import type { ChatListRef } from "@/kit/chat/ChatList";
import { useModeration } from "@/kit/moderation/ModerationProvider";
import { changeDraft } from "@/lib/drafts";
import { links } from "@/shell/links";
import { goBack } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { focusField } from "@/ui/focusField";
import { IconButton } from "@/ui/IconButton";
import { QueryView, RefreshFailure } from "@/ui/QueryView";
import { space } from "@/ui/scale";
import { useTheme } from "@/ui/theme";
import { MessageActionSheet, type MessageActionTarget } from "../bubble/MessageActionSheet";
import { ConversationOptionsModal } from "../options/ConversationOptionsModal";
import { StoryViewer } from "../stories/viewer";
import { getChatThemePalette } from "../themes";
import { PhotoViewer } from "./PhotoViewer";
import { PinnedBanner } from "./PinnedBanner";
import { ThreadComposer } from "./ThreadComposer";
import { ThreadMessages } from "./ThreadMessages";
import { ThreadTitle } from "./ThreadTitle";
import { useThread } from "./useThread";
import { createThreadWrites } from "./writes";
import { startEdit, startReply, type Writing, writings } from "./writing";

type ConversationViewProps = { conversationId: string; viewer: User };

const loadFailure = "Failed to load conversation";

/**
 * Flattens a message for the action sheet. Missing flags count as false and missing text as empty,
 * and a null username becomes undefined.
 */
const actionTarget = ({ sender, ...message }: Message): MessageActionTarget => ({
  messageId: message.id,
  pinned: !!message.pinned,
  own: !!message.is_own,
  body: message.content ?? "",
  messageType: message.message_type ?? "",
  viewerReaction: message.viewer_reaction,
  senderId: sender.id,
  senderUsername: sender.username ?? undefined,
});

export function ConversationView({ conversationId, viewer }: ConversationViewProps) {
  const client = useQueryClient();
  const { theme } = useTheme();
  const { openReport, blockedNames } = useModeration();
  const { query, thread } = useThread(conversationId, viewer.id);
  const messages = useRef<ChatListRef>(null);
  const input = useRef<TextInputInstance>(null);
  // The message as it was when held, not just its id. A later answer of the service doesn't change
  // it, which is why `begin` looks the message up again before it acts.
  const [held, setHeld] = useState<Message>();
  // Here and for the story's owner, undefined means closed, so one value tells both whether the
  // viewer is open and what it shows.
  const [photo, setPhoto] = useState<string>();
  const [storyOwner, setStoryOwner] = useState<string>();
  const [showsOptions, setShowsOptions] = useState(false);

  const writes = createThreadWrites(client, conversationId, viewer.id);
  const conversation = thread?.conversation;
  // Before the thread has loaded there is no theme key, and the app's own theme supplies the
  // palette.
  const palette = getChatThemePalette(conversation?.theme, theme);
  // Does nothing while no list is mounted, as in a conversation without messages, where
  // `ThreadMessages` draws a placeholder instead.
  const jumpToNewest = () => messages.current?.jumpToNewest();
  const openOptions = () => setShowsOptions(true);
  // Passes on the reaction that the message carried together with the chosen key. Coming from the
  // sheet, that is the reaction at the time of holding.
  const react = ({ id, viewer_reaction }: Message, key: string) =>
    writes.react(id, viewer_reaction, key);

  /** The service takes the pin off, but until the thread is read again its words would still stand there. */
  const isUnsent = (messageId: string) =>
    thread?.messages.some(({ id, is_unsent }) => is_unsent && id === messageId);
  // A pin stays if its message isn't in the thread, as nothing then says that it was unsent. Of
  // pins a, b and c, where b is unsent and the sender of c is blocked, only a is left, and the
  // order is kept.
  const pins = thread?.pinned_messages.filter(
    (pin) => !isUnsent(pin.message_id) && !blockedNames.has(pin.sender_username),
  );

  /** Unless it has been unsent since it was pressed. */
  const begin = (change: (now: Writing, about: Message) => Writing) => (messageId: string) => {
    // The sheet gives back only an id, so the message is taken from the thread as it stands at
    // this render. One that has dropped out of it starts nothing.
    const about = thread?.messages.find(({ id }) => id === messageId);
    if (!about || about.is_unsent) return;
    // The change gets the draft as it is at this moment, so words already typed are there for
    // `startReply` and `startEdit` to work with.
    changeDraft(writings, [viewer.id, conversationId], (now) => change(now, about));
    // Only once the sheet has gone: its window keeps the keyboard to itself.
    setTimeout(() => focusField(input.current), 100);
  };

  // The list draws `thread`, while the composer gets `query.data`, the service's own last answer.
  // The failure notice above the messages needs a thread that can go on showing below it; without
  // one, the error is left to `QueryView`.
  return (
    <Screen title="Conversation" backTitle="Messages" scroll={false}>
      <Stack.Screen
        options={{
          // The title and the button beside it open the same options.
          headerTitle: () => <ThreadTitle conversation={conversation} onPress={openOptions} />,
          headerRight: () => (
            <IconButton icon="info.circle" label="Conversation options" onPress={openOptions} />
          ),
        }}
      />
      <PinnedBanner pins={pins ?? []} onUnpin={(messageId) => writes.pin(messageId, false)} />
      {thread && query.error && (
        <View style={styles.failure}>
          <RefreshFailure query={query} errorText={loadFailure} />
        </View>
      )}
      <View style={[styles.fill, { backgroundColor: palette.viewportBg }]}>
        <QueryView query={{ ...query, data: thread }} errorText={loadFailure} fill quietRefresh>
          {(shown) => (
            <ThreadMessages
              ref={messages}
              thread={shown}
              viewerId={viewer.id}
              palette={palette}
              onHold={setHeld}
              onReact={react}
              onPhoto={setPhoto}
              onStory={setStoryOwner}
            />
          )}
        </QueryView>
      </View>
      <ThreadComposer
        conversationId={conversationId}
        thread={query.data}
        viewer={viewer}
        inputRef={input}
        onSend={jumpToNewest}
        onSendPhoto={(image, replyTo) => writes.sendPhoto(image, replyTo, jumpToNewest)}
      />
      <ConversationOptionsModal
        visible={showsOptions}
        onClose={() => setShowsOptions(false)}
        conversationId={conversationId}
        conversation={conversation ?? null}
        messages={thread?.messages ?? []}
        viewerId={viewer.id}
        onStomp={() => writes.stomp(jumpToNewest)}
        onLeft={() => goBack(links.messages())}
      />
      <MessageActionSheet
        target={held && actionTarget(held)}
        onClose={() => setHeld(undefined)}
        onReact={(_, key) => held && react(held, key)}
        onUnsend={writes.unsend}
        onReply={begin(startReply)}
        onEdit={begin(startEdit)}
        onPin={writes.pin}
        onReport={({ messageId, senderId, senderUsername, body }) =>
          openReport({
            type: "message",
            id: messageId,
            ownerId: senderId,
            ownerUsername: senderUsername,
            excerpt: body,
            source: "conversation",
          })
        }
      />
      <PhotoViewer url={photo} onClose={() => setPhoto(undefined)} />
      <StoryViewer userId={storyOwner} onClose={() => setStoryOwner(undefined)} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  failure: { paddingHorizontal: space.l, paddingVertical: space.s },
});
