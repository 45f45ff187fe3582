/*
 * Lets the viewer pick a player or squad and sends the delivery there. The search text goes
 * through useRecipients, which yields the rows along with their loading, failure and empty states.
 * A pressed row goes to write from useDelivery, and its success callback either swaps the list for
 * a confirmation or opens the conversation and closes. The search text and the confirmation are
 * local state, so they are lost when the picker unmounts.
 */
import { type UseQueryResult, useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import type { Id } from "@/api/address";
import { errorText } from "@/lib/errors";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { IconSymbol } from "@/ui/IconSymbol";
import { Outcome } from "@/ui/Outcome";
import { useLoadError } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { SearchField } from "@/ui/SearchField";
import { useHasMoved } from "@/ui/Settled";
import { radius, space } from "@/ui/scale";
import { ErrorLine, ErrorState, LoadingState, Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { authorName } from "../people/authorName";
import { useUserSearch } from "../people/userSearch";
import { conversationsQuery, type Delivery, followedPlayersQuery, useDelivery } from "./queries";
import { RecipientRow } from "./RecipientRow";
import { type Recipient, recipientsFrom } from "./recipients";
import type { Tone } from "./useTone";

type RecipientPickerProps = {
  /**
   * With neither a payload nor a preparePayload in it, choosing a recipient opens a conversation
   * instead of sending a card.
   */
  delivery: Delivery;
  action: string;
  tone: Tone;
  onClose: () => void;
  /**
   * Called only if the delivery is empty and the conversation's id is known.
   */
  onOpenConversation?: (conversationId: Id) => void;
};

/**
 * The kind is part of the key because a squad's id is that of a conversation and a player's that
 * of a user, so the two may coincide: "squad 7" and "user 7" stay apart.
 */
const keyOf = ({ kind, id }: Recipient) => `${kind} ${id}`;

/** Mounted only while the sheet is open, so it always starts empty. */
export function RecipientPicker(props: RecipientPickerProps) {
  const { delivery, action, tone, onClose, onOpenConversation } = props;
  const [text, setText] = useState("");
  // Once set, it replaces the list until the picker unmounts, as nothing here clears it.
  const [sentTo, setSentTo] = useState<Recipient>();
  const { recipients, loading, failure, emptyText } = useRecipients(text);
  // Takes the keys in list order. The result is asked at the start of each touch on a row: if it
  // answers true, the wrapping view captures the touch and the row's button doesn't get the press.
  const hasMoved = useHasMoved(recipients.map(keyOf));
  // One write serves the whole list, so while it is pending every row is disabled, not just the
  // pressed one.
  const { write, isPending, error } = useDelivery(delivery);

  const choose = (recipient: Recipient) =>
    write(recipient, (conversationId) => {
      // After a card the sheet stays open to confirm it. Without one there is nothing to confirm,
      // and the code goes on to the conversation.
      if (delivery.payload || delivery.preparePayload) return setSentTo(recipient);
      // The id is missing if the answer to opening a direct conversation held none. Then the
      // picker merely closes.
      if (conversationId) onOpenConversation?.(conversationId);
      onClose();
    });

  return (
    <>
      <View style={styles.search}>
        <SearchField value={text} onChangeText={setText} placeholder="Search players or squads" />
      </View>
      <View style={styles.results}>
        {sentTo ? (
          <SentNote recipient={sentTo} tone={tone} onDone={onClose} />
        ) : loading ? (
          <LoadingState />
        ) : (
          <FlatList
            data={recipients}
            keyExtractor={keyOf}
            renderItem={({ item }) => (
              <QuietBoundary>
                <View onStartShouldSetResponderCapture={hasMoved}>
                  <RecipientRow
                    recipient={item}
                    action={action}
                    tone={tone}
                    disabled={isPending}
                    onPress={() => choose(item)}
                  />
                </View>
              </QuietBoundary>
            )}
            ListHeaderComponent={
              failure && recipients.length > 0 ? (
                <View style={styles.error}>
                  <ErrorLine {...failure} error={null} />
                </View>
              ) : undefined
            }
            ListEmptyComponent={
              failure ? (
                <ErrorState {...failure} />
              ) : (
                <Txt kind="small" color="textMuted" align="center" style={styles.empty}>
                  {emptyText}
                </Txt>
              )
            }
            keyboardShouldPersistTaps="handled"
            style={styles.list}
          />
        )}
        {error && (
          <View style={styles.error}>
            <Notice text={errorText(error, "Failed to send.")} />
          </View>
        )}
      </View>
    </>
  );
}

/**
 * An error counts only while there is no data. If a later refetch fails, the rows already loaded
 * stay without an error above them.
 */
function useFirstLoad(query: UseQueryResult) {
  const error = useLoadError(query);
  return { query, error: query.data ? null : error };
}

/** Search results, or without a search the viewer's squads and the players they follow. */
function useRecipients(text: string) {
  const viewerId = useAuth().user?.id;
  const { term, searching, ...found } = useUserSearch(text);
  const following = useQuery(followedPlayersQuery(viewerId));
  // Always anew: after a lost answer, the end of a conversation is compared with what it was.
  const inbox = useQuery({ ...conversationsQuery(viewerId), refetchOnMount: "always" });
  // All the hooks run on every render, as React requires. Which of their results count is decided
  // afterwards by searching.
  const search = useFirstLoad(found);
  const usual = [useFirstLoad(following), useFirstLoad(inbox)];
  // Only the queries behind the visible list may show a spinner or an error, so a failing inbox
  // doesn't disturb a search.
  const asked = searching ? [search] : usual;
  // The first failure stands for both usual queries. The other one may still have given rows, and
  // then the error goes above the list instead of replacing it.
  const failed = asked.find(({ error }) => error);
  return {
    recipients: recipientsFrom({
      viewerId,
      // Or one's own squads would pass for what was found.
      found: searching ? (found.data ?? []) : undefined,
      conversations: inbox.data?.conversations,
      following: following.data,
    }),
    loading: asked.some(({ query, error }) => query.isLoading && !error),
    failure: failed && {
      error: failed.error,
      fallback: "Could not load players.",
      // Repeats only the query whose error is shown. If both usual ones failed, the followed
      // players are retried first, and the inbox's error takes over once they have loaded.
      onRetry: () => void failed.query.refetch(),
      busy: failed.query.isFetching,
    },
    emptyText: searching
      ? `No players matching "${term}".`
      : "Search by username to find anyone, or follow players to surface them here.",
  };
}

type SentNoteProps = { recipient: Recipient; tone: Tone; onDone: () => void };

/**
 * A squad is written without a space here, "#Thursday doubles", while its row has "# Thursday
 * doubles". The text is both shown and spoken.
 */
function SentNote({ recipient, tone, onDone }: SentNoteProps) {
  const { kind, name } = recipient;
  const text = `Sent to ${kind === "squad" ? `#${name}` : authorName(name)}`;
  return (
    <Outcome
      spoken={text}
      style={[styles.sent, { backgroundColor: tone.wash, borderColor: tone.color }]}
    >
      <IconSymbol name="checkmark.circle.fill" size={32} color={tone.color} />
      <Txt kind="heading" align="center">
        {text}
      </Txt>
      <Button label="Done" onPress={onDone} variant="secondary" block />
    </Outcome>
  );
}

/**
 * The results area may shrink below its 480 where there is less room, and the list inside takes no
 * more height than its rows need.
 */
const styles = StyleSheet.create({
  search: { paddingHorizontal: space.l, paddingBottom: space.s },
  // A fixed height, so that the search field doesn't move when the results change.
  results: { height: 480, flexShrink: 1 },
  list: { flexGrow: 0 },
  empty: { padding: space.xl },
  error: { paddingHorizontal: space.l, paddingTop: space.s },
  sent: {
    alignItems: "center",
    gap: space.m,
    margin: space.l,
    padding: space.xl,
    borderWidth: 1,
    borderRadius: radius.l,
  },
});
