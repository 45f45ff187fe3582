/*
 * Draws the bubble of one message: a note if it was unsent, otherwise the quoted reply, then a
 * photo or a card, then the text. A photo keeps a card from being read, so the two never appear
 * together. What the bubble holds also decides how it is read aloud: a plain one is a single
 * element with one sentence, while one with a photo or a card leaves its parts to be reached
 * separately. Colours come from the palette and from the grounds derived from it.
 */
import { StyleSheet, View } from "react-native";
import type { Message } from "@/api/records/messages";
import { displayUsername } from "@/kit/people/systemAccount";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { MessageEmbed } from "../cards/MessageEmbed";
import { readEmbed } from "../cards/readEmbed";
import { type ChatThemePalette, chatGrounds } from "../themes";
import { isPending } from "../thread/patches";
import { type GroupedMessage, photoBox, quotedWords } from "./layout";
import { Photo } from "./Photo";
import { ReplyQuote } from "./ReplyQuote";

type BubbleProps = {
  message: GroupedMessage;
  palette: ChatThemePalette;
  onLongPress: () => void;
  onImagePress: (url: string) => void;
  /**
   * Passed on to the card; the bubble itself doesn't call it.
   */
  onStory?: (ownerId: string) => void;
};

/** What a screen reader says. By itself it would name whoever is quoted, but not the writer. */
function sentenceOf({ content, reply_to: reply, updated_at }: Message, writer: string) {
  const answer = reply ? ` in reply to “${quotedWords(reply)}”` : "";
  // Gives, for instance, "You in reply to “Coming?”: Yes (edited)". Any non-empty `updated_at`
  // counts as an edit.
  return `${writer}${answer}: ${content || "Shared content"}${updated_at ? " (edited)" : ""}`;
}

export function Bubble({ message, palette, onLongPress, onImagePress, onStory }: BubbleProps) {
  const { content, image, reply_to: reply, is_own: own = false } = message;
  const side = chatGrounds(palette)[own ? "own" : "other"];
  // An empty display name falls back to "Somebody", so that the spoken sentence and the hints have
  // a subject.
  const writer = own ? "You" : displayUsername(message.sender.username) || "Somebody";
  const shape = [styles.bubble, own ? styles.own : styles.other];
  // Returns before the content, photo or reply is used, so nothing of an unsent message is shown
  // or spoken. It is a plain View, so it can't be held for the menu either.
  if (message.is_unsent) {
    return (
      <View
        {...spoken(`${writer}: Message unsent`)}
        style={[shape, { backgroundColor: side.unsent.color, borderColor: side.unsent.line }]}
      >
        <Txt color={side.unsent.soft} style={styles.italic}>
          Message unsent
        </Txt>
      </View>
    );
  }
  // A pending message can't be held, so the menu can't be opened for it from here. The photo and
  // the card get the same value.
  const hold = isPending(message) ? undefined : onLongPress;
  // The viewer's own bubble needs no border colour, since only `styles.other` has a border width.
  const look = own
    ? { backgroundColor: palette.ownBubbleBg }
    : { backgroundColor: palette.otherBubbleBg, borderColor: palette.bubbleBorder };
  const words = {
    color: own ? palette.ownBubbleText : palette.otherBubbleText,
    // Lines of equal length would leave the bubble half blank.
    textBreakStrategy: "highQuality",
  } as const;
  const card = image ? null : readEmbed(message);
  // A message with neither text, photo nor card is plain too and shows "Shared content", so no
  // bubble is left empty.
  const isPlain = !image && !card;
  // Shared by the photo and the card. They take the touch before the bubble does, so each needs
  // the long press itself. The hint names the writer, because the bubble has no label of its own
  // in that case.
  const parts = { ground: side.box, onLongPress: hold, hint: `Sent by ${writer}` };
  return (
    <Press
      // Photos and cards are buttons themselves.
      role="none"
      accessible={isPlain}
      label={isPlain ? sentenceOf(message, writer) : undefined}
      dim={0.85}
      onLongPress={hold}
      delayLongPress={280}
      style={[shape, card && styles.aroundCard, look]}
    >
      {reply && <ReplyQuote reply={reply} own={own} ground={side.box} />}
      {image && <Photo image={image} onPress={onImagePress} {...parts} />}
      {card && <MessageEmbed embed={card} own={own} onStory={onStory} {...parts} />}
      {isPlain ? (
        <Txt {...words} style={palette.monospace && styles.typed}>
          {content || "Shared content"}
          {!!message.updated_at && (
            <Txt kind="caption" color={side.bubble.soft} style={styles.italic}>
              {"  (edited)"}
            </Txt>
          )}
        </Txt>
      ) : (
        !!content && (
          <Txt {...words} style={image ? styles.belowPhoto : styles.belowCard}>
            {content}
          </Txt>
        )
      )}
    </Press>
  );
}

/**
 * `belowPhoto` makes a long caption wrap at the photo's width instead of widening the bubble.
 * `aroundCard` comes after `bubble` in the style array and so replaces its padding; `belowCard`
 * then adds 6 more at the sides of the text, which makes 12 in all.
 */
const styles = StyleSheet.create({
  bubble: {
    maxWidth: "100%",
    gap: space.xs,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: radius.l,
  },
  own: { borderBottomRightRadius: 4 },
  other: { borderBottomLeftRadius: 4, borderWidth: StyleSheet.hairlineWidth },
  belowPhoto: { maxWidth: photoBox.width },
  belowCard: { paddingHorizontal: 6 },
  aroundCard: { paddingHorizontal: 6, paddingVertical: 6 },
  typed: { fontFamily: "monospace" },
  italic: { fontStyle: "italic" },
});
