/*
 * Shows above the text field which message is being answered or edited, with a button to call that
 * off. It only draws what it is given: the caller owns both messages and clears them in `onClose`.
 */
import { StyleSheet } from "react-native";
import type { Message } from "@/api/records/messages";
import { displayUsername } from "@/kit/people/systemAccount";
import { IconButton } from "@/ui/IconButton";
import { IconSymbol } from "@/ui/IconSymbol";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type TargetBannerProps = { replyTo?: Message; editing?: Message; onClose: () => void };

/**
 * The viewer's own message gives "Replying to yourself". Without a name to display, the line reads
 * "Replying to message".
 */
const nameOf = ({ is_own, sender }: Message) =>
  is_own ? "yourself" : displayUsername(sender.username) || "message";

/** What the text in the composer answers or changes. */
export function TargetBanner({ replyTo, editing, onClose }: TargetBannerProps) {
  const styles = useThemedStyles(makeStyles);
  // An edit goes before a reply if both are set, and the icon, heading and button label below
  // follow the same choice.
  const target = editing ?? replyTo;
  if (!target) return null;
  // The unsent state is checked before the content, so old words that a message still carries
  // aren't shown. A message without text reads "Shared content".
  return (
    <Row gap="m" style={styles.banner}>
      <IconSymbol name={editing ? "pencil" : "arrowshape.turn.up.left"} size={18} color="accent" />
      <Column fill>
        <Txt kind="caption" weight="700" color="accent" numberOfLines={1}>
          {editing ? "Editing message" : `Replying to ${nameOf(target)}`}
        </Txt>
        <Txt kind="small" color="textMuted" numberOfLines={1}>
          {target.is_unsent ? "Message unsent" : target.content || "Shared content"}
        </Txt>
      </Column>
      <IconButton
        icon="xmark"
        label={editing ? "Stop editing" : "Stop replying"}
        size={18}
        box={32}
        onPress={onClose}
      />
    </Row>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    banner: {
      paddingLeft: space.m,
      paddingVertical: space.xs,
      borderRadius: radius.m,
      backgroundColor: theme.surfaceMuted,
    },
  });
