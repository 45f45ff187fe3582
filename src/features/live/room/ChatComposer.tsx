/*
 * Holds the field for writing into a session's chat and lifts it above the keyboard. The text goes
 * out through `useGatedSend`, which also learns here how to look for a line whose answer got lost.
 * A sent line isn't added to the chat here: the room's query is invalidated, and the line comes
 * with the next read.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { knownBefore, lookForNew } from "@/api/lostAnswers";
import { liveApi } from "@/api/registry";
import { Composer } from "@/kit/comments/Composer";
import { fetchLiveSession, liveSessionQuery } from "@/kit/live/queries";
import { useGatedSend } from "@/kit/moderation/useGatedSend";
import { keyboardLift } from "@/lib/keyboard";
import { useAuth } from "@/shell/session";
import { space } from "@/ui/scale";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { useKeyboardHeight } from "@/ui/useKeyboardHeight";

type ChatComposerProps = {
  sessionId: string;
  /** Somebody is about to write, and should see what is being said. */
  onWrite: () => void;
  /** The chat shows the line with the next read of the room. */
  onSent: () => void;
};

export function ChatComposer({ sessionId, onWrite, onSent }: ChatComposerProps) {
  const styles = useThemedStyles(makeStyles);
  const keyboard = useKeyboardHeight();
  const [isWriting, setWriting] = useState(false);
  // Calls the newest `onWrite` without being a dependency, so a parent that passes a new function
  // on each render doesn't set off the effect.
  const write = useEffectEvent(onWrite);
  // Once more when the keyboard has come up, as it covers half of the page.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => {
    // While the field has focus, a keyboard going from 0 to 300 calls this a second time. After a
    // blur, its way down calls nothing.
    if (isWriting) write();
  }, [isWriting, keyboard]);
  const lift = keyboardLift(keyboard, useSafeAreaInsets().bottom, space.s);
  const client = useQueryClient();
  const { user } = useAuth();
  const draft = useGatedSend({
    item: `live ${sessionId}`,
    send: (text): Promise<unknown> => liveApi.sendMessage(sessionId, text),
    recover(text) {
      // The cached room shows which lines were there already. A room without messages gives an
      // empty list, while a room that isn't known is passed on as such, so the two stay distinct.
      const room = knownBefore(client.getQueryState(liveSessionQuery(sessionId).queryKey));
      return lookForNew(
        room && (room.messages ?? []),
        async () => (await fetchLiveSession(sessionId)).messages ?? [],
        ({ user_id, message }) => String(user_id) === String(user?.id) && message === text,
      );
    },
    // `void` drops the promise, so sending doesn't wait for the room to be read again.
    onSuccess: () => void client.invalidateQueries(liveSessionQuery(sessionId)),
    onSent,
    fallbackError: "Could not send your message",
  });
  // Focus and blur bubble up from the field, so the bar notices them without a reference to the
  // input.
  return (
    <View
      onFocus={() => setWriting(true)}
      onBlur={() => setWriting(false)}
      style={[styles.bar, lift]}
    >
      <Composer draft={draft} placeholder="Drop into chat…" maxLength={500} />
    </View>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    bar: {
      paddingHorizontal: space.l,
      paddingTop: space.s,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: theme.border,
      backgroundColor: theme.surface,
    },
  });
