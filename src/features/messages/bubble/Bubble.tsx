import { StyleSheet, View } from "react-native";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { MessageEmbed } from "../cards/MessageEmbed";
import { readEmbed } from "../cards/readEmbed";
import { type ChatThemePalette, chatGrounds } from "../themes";
import type { GroupedMessage } from "./layout";
import { Photo } from "./Photo";
import { ReplyQuote } from "./ReplyQuote";

type BubbleProps = {
  message: GroupedMessage;
  palette: ChatThemePalette;
  onLongPress: () => void;
  onImagePress: (url: string) => void;
};

export function Bubble({ message, palette, onLongPress, onImagePress }: BubbleProps) {
  const { content, image, reply_to: reply, is_own: own = false } = message;
  const side = chatGrounds(palette)[own ? "own" : "other"];
  const shape = [styles.bubble, own ? styles.own : styles.other];
  if (message.is_unsent) {
    return (
      <View style={[shape, { backgroundColor: side.unsent.color, borderColor: side.unsent.line }]}>
        <Txt color={side.unsent.soft} style={styles.italic}>
          Message unsent
        </Txt>
      </View>
    );
  }
  // The service doesn't know a message yet that is on its way.
  const hold = message.id.startsWith("optimistic-") ? undefined : onLongPress;
  const look = own
    ? { backgroundColor: palette.ownBubbleBg }
    : { backgroundColor: palette.otherBubbleBg, borderColor: palette.bubbleBorder };
  const text = own ? palette.ownBubbleText : palette.otherBubbleText;
  const caption = !!content && <Txt color={text}>{content}</Txt>;
  const card = image ? null : readEmbed(message);
  return (
    <Press
      // Photos and cards are buttons themselves.
      role="none"
      accessible={!image && !card}
      dim={0.85}
      onLongPress={hold}
      delayLongPress={280}
      style={[shape, card && styles.aroundCard, look]}
    >
      {reply && <ReplyQuote reply={reply} own={own} ground={side.box} />}
      {image ? (
        <>
          <Photo image={image} ground={side.box} onPress={onImagePress} onLongPress={hold} />
          {caption}
        </>
      ) : card ? (
        <>
          <MessageEmbed embed={card} own={own} ground={side.box} onLongPress={hold} />
          {caption && <View style={styles.belowCard}>{caption}</View>}
        </>
      ) : (
        <Txt color={text} style={palette.monospace && styles.typed}>
          {content || "Shared content"}
          {!!message.updated_at && (
            <Txt kind="caption" color={side.bubble.soft} style={styles.italic}>
              {"  (edited)"}
            </Txt>
          )}
        </Txt>
      )}
    </Press>
  );
}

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
  belowCard: { paddingHorizontal: 6 },
  aroundCard: { paddingHorizontal: 6, paddingVertical: 6 },
  typed: { fontFamily: "monospace" },
  italic: { fontStyle: "italic" },
});
