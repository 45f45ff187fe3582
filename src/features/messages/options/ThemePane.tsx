/*
 * Shows the chat themes as a grid of cards and changes the conversation's theme when one is
 * pressed. The chosen card follows `activeKey`, which the parent passes in, so a press marks
 * nothing by itself. The write goes to the service first, and the conversation in its answer then
 * replaces the one in the cached thread.
 */
import { useQueryClient } from "@tanstack/react-query";
import { StyleSheet, View } from "react-native";
import { changeCached } from "@/api/cache";
import { lookWhether } from "@/api/lostAnswers";
import { getConversationQueryKey } from "@/api/messageKeys";
import { messagesApi } from "@/api/registry";
import { readConversation } from "@/kit/embeds/readConversation";
import { asRecord } from "@/lib/records";
import { markOf } from "@/ui/colors";
import { notifyFailure } from "@/ui/dialogs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { useWrite } from "@/ui/useWrite";
import { fetchThread, type Thread } from "../queries";
import {
  CHAT_THEME_KEYS,
  type ChatThemeKey,
  type ChatThemePalette,
  getChatThemePalette,
} from "../themes";

type ThemePaneProps = { conversationId: string; isSquad: boolean; activeKey: string };

export function ThemePane({ conversationId, isSquad, activeKey }: ThemePaneProps) {
  // `input` is compared with each card's key below, so a pending write dims the card it is for and
  // leaves the others open to presses.
  const { write, isPending, input } = useChangeTheme(conversationId);
  return (
    <Column gap="m">
      <Txt kind="small" color="textMuted">
        {isSquad
          ? "Everyone in the squad sees the theme you pick."
          : "Both of you see the same theme."}
      </Txt>
      <Row wrap align="stretch" style={styles.grid}>
        {CHAT_THEME_KEYS.map((key) => (
          <View key={key} style={styles.place}>
            <ThemeCard
              themeKey={key}
              chosen={key === activeKey}
              disabled={isPending && key === input}
              onPress={() => write(key)}
            />
          </View>
        ))}
      </Row>
    </Column>
  );
}

function useChangeTheme(conversationId: string) {
  const client = useQueryClient();
  return useWrite({
    name: "conversation-theme",
    item: conversationId,
    queued: true,
    // Unwraps the answer, so that `onSuccess` gets the bare conversation, or nothing if the answer
    // has none.
    mutationFn: async (key: ChatThemeKey) =>
      asRecord(await messagesApi.setConversationTheme(conversationId, key))?.conversation,
    // Settles a write whose answer was lost by fetching the thread again: if its theme is the
    // pressed key by now, the change did arrive.
    recover: (key) =>
      lookWhether(
        async () => (await fetchThread(conversationId)).conversation,
        ({ theme }) => (theme ?? "") === key,
      ),
    onSuccess(answer) {
      // An answer without a conversation leaves the cache as it was, rather than putting an empty
      // one into the thread.
      const changed = asRecord(answer);
      if (!changed) return;
      const conversation = readConversation(changed);
      // With `exact`, the filter matches this one key and not longer keys that begin with it,
      // whose data need not have the shape of a `Thread`.
      const thread = { queryKey: getConversationQueryKey(conversationId), exact: true };
      changeCached(client, thread, (now: Thread) => ({ ...now, conversation }));
    },
    onError: (error) => notifyFailure("Could not change theme", error),
  });
}

type ThemeCardProps = {
  themeKey: ChatThemeKey;
  chosen: boolean;
  disabled: boolean;
  onPress: () => void;
};

/**
 * The palette depends on both the chat theme and the app's own theme, so the same card can look
 * different when the app's theme changes.
 */
function ThemeCard({ themeKey, chosen, disabled, onPress }: ThemeCardProps) {
  const { theme } = useTheme();
  const palette = getChatThemePalette(themeKey, theme);
  // Both come from the palette's accent, so a chosen card is marked in the colour of the chat
  // theme it stands for.
  const { ink, tint } = markOf(theme, palette.accent);
  return (
    <Press
      label={`${palette.label} theme`}
      selected={chosen}
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.card,
        { borderColor: theme.border, backgroundColor: theme.surface },
        chosen && { borderColor: ink, backgroundColor: tint },
        disabled && styles.off,
      ]}
    >
      <Preview palette={palette} />
      <Row gap="xs">
        <Txt
          kind="small"
          weight="700"
          color={chosen ? "text" : "textMuted"}
          numberOfLines={1}
          style={{ flex: 1 }}
        >
          {palette.label}
        </Txt>
        {chosen && <IconSymbol name="checkmark.circle.fill" size={16} color={ink} />}
      </Row>
    </Press>
  );
}

/** A bubble of each side. */
function Preview({ palette }: { palette: ChatThemePalette }) {
  // The other side's bubble stands on the left at 64% of the width, the viewer's own on the right
  // at 48%.
  const { viewportBg, surfaceBorder, otherBubbleBg, bubbleBorder, ownBubbleBg } = palette;
  return (
    <View style={[styles.preview, { backgroundColor: viewportBg, borderColor: surfaceBorder }]}>
      <View style={[styles.other, { backgroundColor: otherBubbleBg, borderColor: bubbleBorder }]} />
      <View style={[styles.own, { backgroundColor: ownBubbleBg }]} />
    </View>
  );
}

/**
 * Half of this is the corner radius, 7 of 14, which makes the ends of a bubble fully round.
 */
const bubbleHeight = 14;

/**
 * Each place takes a third of the width, so three cards fill a row. The grid's negative margin
 * cancels the places' padding at the outer edge: cards stand two `space.xs` apart, yet the outer
 * ones line up with the text above.
 */
const styles = StyleSheet.create({
  grid: { margin: -space.xs },
  place: { width: `${100 / 3}%`, padding: space.xs },
  card: { flex: 1, gap: space.s, padding: space.s, borderWidth: 1, borderRadius: radius.m },
  off: { opacity: 0.5 },
  preview: {
    height: 52,
    justifyContent: "center",
    gap: space.xs,
    padding: space.s,
    borderRadius: radius.s,
    borderWidth: StyleSheet.hairlineWidth,
  },
  other: {
    width: "64%",
    height: bubbleHeight,
    borderRadius: bubbleHeight / 2,
    borderWidth: StyleSheet.hairlineWidth,
  },
  own: {
    width: "48%",
    height: bubbleHeight,
    alignSelf: "flex-end",
    borderRadius: bubbleHeight / 2,
  },
});
