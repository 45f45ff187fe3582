/*
 * Draws the quoted message inside the bubble that answers it: a coloured bar, the sender's name on
 * one line, and at most two lines from `quotedWords`.
 */
import { StyleSheet, View } from "react-native";
import type { Message } from "@/api/records/messages";
import { displayUsername } from "@/kit/people/systemAccount";
import { inkOn } from "@/ui/colors";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import type { Ground } from "../themes";
import { hiddenQuote, quotedWords } from "./layout";

type ReplyQuoteProps = {
  /**
   * For a blocked sender this must be the `hiddenQuote` object itself. It is compared by identity,
   * so a copy with the same text would get a name line.
   */
  reply: NonNullable<Message["reply_to"]>;
  own: boolean;
  ground: Ground;
};

/** The message that this one answers. */
export function ReplyQuote({ reply, own, ground }: ReplyQuoteProps) {
  const { theme } = useTheme();
  // Bar and name share this colour. Other people's bubbles use the accent, fitted by `inkOn` to
  // the quote's background.
  const color = own ? ground.text : inkOn(ground.color, theme.accent);
  return (
    <View style={[styles.quote, { borderLeftColor: color, backgroundColor: ground.color }]}>
      {reply !== hiddenQuote && (
        <Txt kind="caption" weight="800" color={color} numberOfLines={1}>
          {displayUsername(reply.senderUsername) || "message"}
        </Txt>
      )}
      <Txt kind="caption" color={ground.soft} numberOfLines={2}>
        {quotedWords(reply)}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  quote: {
    marginBottom: space.xs,
    paddingHorizontal: space.s,
    paddingVertical: space.xs,
    borderLeftWidth: 3,
    borderTopRightRadius: radius.s,
    borderBottomRightRadius: radius.s,
  },
});
