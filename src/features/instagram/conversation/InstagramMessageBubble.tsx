/*
 * Draws one message in three layers. The exported component sets a boundary around `MessageRow`,
 * which picks the side and adds what stands around the message: avatar and name, reactions, time,
 * delivery state and error. `Bubble` draws the content itself, or a line of explanation if there
 * is none. All three get the same props and keep no state; the wording of labels comes from
 * `rules`.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { InstagramMessage } from "@/api/records/instagram";
import { recordsIn } from "@/lib/records";
import { IconSymbol } from "@/ui/IconSymbol";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { InstagramAttachmentView } from "./InstagramAttachmentView";
import { InstagramAvatar } from "./InstagramAvatar";
import { activityLabel, deliveryLabel, isDeleted, isOutbound, messageTime } from "./rules";

/**
 * `memo` compares these by identity. A change to a message has to arrive as a new object, since
 * one altered in place would go unnoticed.
 */
type InstagramMessageBubbleProps = {
  message: InstagramMessage;
  customerAvatar: string | null | undefined;
  /**
   * Comes from `customerTitle`, so it has text even if neither name is known. It stands above the
   * bubble and over a quote of the customer's words.
   */
  customerName: string;
  /** The one that it answers. */
  repliedMessage: InstagramMessage | undefined;
};

/** One message of a conversation with a customer, with everything that belongs to it. */
export const InstagramMessageBubble = memo(function InstagramMessageBubble(
  props: InstagramMessageBubbleProps,
) {
  // An error boundary catches only what is thrown below it. Hence the row is a component of its
  // own: were its code in here, its errors would pass the boundary by.
  return (
    <QuietBoundary>
      <MessageRow {...props} />
    </QuietBoundary>
  );
});

/**
 * Everything but the content is drawn here, so a deleted message keeps its time and its reactions.
 */
function MessageRow(props: InstagramMessageBubbleProps) {
  const { message, customerAvatar, customerName } = props;
  const styles = useThemedStyles(makeStyles);
  const own = isOutbound(message);
  // An entry without an `emoji` shows its `reaction` text instead: `[{ emoji: "🔥" }, { reaction:
  // "love" }]` reads "🔥 love".
  const reactions = recordsIn(message.reactions);
  // Colours the time and the delivery label, and lets the error text appear below if there is one.
  const failed = message.delivery_status === "failed";
  // `alignSelf` moves only the view that has it. So this goes on the row and again on the
  // reactions, the line with the time and the error, each within the column.
  const side = own ? styles.right : styles.left;
  return (
    <View style={[styles.row, side]}>
      {!own && (
        <InstagramAvatar profilePictureUrl={customerAvatar} label={customerName} size={28} />
      )}
      <View style={styles.column}>
        {!own && (
          <Txt kind="caption" color="textDim" numberOfLines={1}>
            {customerName}
          </Txt>
        )}
        <Bubble {...props} />
        {reactions.length > 0 && (
          <Txt kind="small" style={[styles.reactions, side]}>
            {reactions.map(({ emoji, reaction }) => emoji || reaction).join(" ")}
          </Txt>
        )}
        <Row gap="s" style={side}>
          <Txt kind="caption" color={failed ? "danger" : "textDim"}>
            {messageTime(message.sent_at)}
          </Txt>
          {own && (
            <Txt kind="caption" color={failed ? "danger" : "textDim"} style={styles.shrink}>
              {deliveryLabel(message)}
            </Txt>
          )}
          {(!!message.edit_count || !!message.edited_at) && (
            <Txt kind="caption" color="textDim">
              Edited
            </Txt>
          )}
        </Row>
        {failed && !!message.error_message && (
          <Txt kind="caption" color="danger" align="right" style={[styles.failure, side]}>
            {message.error_message}
          </Txt>
        )}
      </View>
    </View>
  );
}

/**
 * Draws from top to bottom: the quoted message, attachments, text, quick replies, buttons. Each is
 * left out if the message has none.
 */
function Bubble({ message, customerName, repliedMessage }: InstagramMessageBubbleProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  const own = isOutbound(message);
  // Later styles win. `own` takes away the border that `bubble` sets, and `deleted`, added last,
  // replaces the accent colour, so that a deleted answer looks as muted as a deleted message of
  // the customer's.
  const shape = [styles.bubble, own ? styles.own : styles.other];
  // Has to come before anything is read from the message: the record may still hold its text and
  // attachments, and they must not appear.
  if (isDeleted(message)) {
    return (
      <View style={[shape, styles.deleted]}>
        <Txt kind="label" weight="400" color="textDim" style={styles.italic}>
          Message deleted on Instagram
        </Txt>
      </View>
    );
  }
  const { text, metadata } = message;
  const attachments = recordsIn(message.attachments);
  const choices = recordsIn(metadata?.quick_replies);
  const buttons = recordsIn(metadata?.buttons);
  // The name of a theme colour, not the colour. Text takes the name, while the icon of a button
  // gets `theme[ink]`.
  const ink = own ? "textOnAccent" : "text";
  // Used only as true or false. A quote doesn't count: an answer with nothing but a quote still
  // gets a line from `activityLabel`. So does a pressed button, as in `{ postback: { title: "Book"
  // } }`, which reads "Selected “Book”".
  const hasContent = text || attachments.length || choices.length || buttons.length;
  return (
    <View style={shape}>
      {repliedMessage && (
        <View style={styles.box}>
          <View style={styles.quote}>
            <Txt kind="caption" weight="800" color="accent" numberOfLines={1}>
              {isOutbound(repliedMessage) ? "Your earlier message" : customerName}
            </Txt>
            <Txt kind="caption" color="textMuted" numberOfLines={2}>
              {repliedMessage.text || repliedMessage.attachments?.[0]?.title || "Attachment"}
            </Txt>
          </View>
        </View>
      )}
      {attachments.map((attachment, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they have no ids and keep their order
        <InstagramAttachmentView key={index} attachment={attachment} />
      ))}
      {!!text && (
        <Txt
          selectable
          // Lines of equal length would leave the bubble half blank.
          textBreakStrategy="highQuality"
          kind="label"
          weight={own ? "600" : "400"}
          color={ink}
        >
          {text}
        </Txt>
      )}
      {choices.length > 0 && (
        <Row gap="xs" wrap>
          {choices.map(({ title }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two may say the same
            <View key={index} style={[styles.choice, own && styles.onAccent]}>
              <Txt kind="small" weight="600" color={ink}>
                {title}
              </Txt>
            </View>
          ))}
        </Row>
      )}
      {buttons.map(({ type, title }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two may say the same
        <Row key={index} gap="s" justify="center" style={[styles.button, own && styles.onAccent]}>
          <IconSymbol
            name={type === "web_url" ? "link" : "arrowshape.turn.up.left"}
            size={16}
            color={theme[ink]}
          />
          <Txt kind="small" weight="700" color={ink} numberOfLines={1} style={styles.shrink}>
            {title}
          </Txt>
        </Row>
      ))}
      {!hasContent && (
        <Txt kind="label" weight="400" color={own ? ink : "textDim"} style={styles.italic}>
          {activityLabel(message)}
        </Txt>
      )}
    </View>
  );
}

/**
 * Shared by `MessageRow` and `Bubble`. Two limits work together on the width: in a list 400 wide,
 * the row ends at 336 (84%); in one 1000 wide it might take 840, but the column stops at 520.
 * `onAccent` has to follow `choice` or `button` in a style array, as it only replaces their border
 * colour.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    row: { flexDirection: "row", gap: space.s, maxWidth: "84%", paddingVertical: space.xs },
    left: { alignSelf: "flex-start" },
    right: { alignSelf: "flex-end" },
    column: { flexShrink: 1, minWidth: 0, maxWidth: 520, gap: space.xxs },
    shrink: { flexShrink: 1 },
    italic: { fontStyle: "italic" },
    bubble: {
      maxWidth: "100%",
      gap: space.s,
      paddingHorizontal: space.m,
      paddingVertical: space.s,
      borderRadius: radius.l,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: theme.border,
    },
    own: {
      alignSelf: "flex-end",
      borderBottomRightRadius: space.xs,
      borderColor: "transparent",
      backgroundColor: theme.accent,
    },
    other: { alignSelf: "flex-start", borderTopLeftRadius: space.xs, backgroundColor: theme.card },
    deleted: { borderColor: theme.border, backgroundColor: theme.surfaceMuted },
    box: {
      padding: space.s,
      borderRadius: radius.s,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surface,
    },
    // Not at the box's own edge, where it would be lost on an accent bubble.
    quote: { paddingLeft: space.s, borderLeftWidth: 3, borderLeftColor: theme.accent },
    choice: {
      paddingHorizontal: space.m,
      paddingVertical: space.xs,
      borderRadius: radius.full,
      borderWidth: 1,
      borderColor: theme.borderStrong,
    },
    button: {
      alignSelf: "stretch",
      padding: space.s,
      borderRadius: radius.s,
      borderWidth: 1,
      borderColor: theme.borderStrong,
    },
    onAccent: { borderColor: theme.textOnAccent },
    reactions: {
      marginTop: -space.s,
      paddingHorizontal: space.s,
      borderRadius: radius.full,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.card,
      overflow: "hidden",
    },
    failure: { maxWidth: 300 },
  });
