/*
 * Shows one pinned message in a strip, with the number of pins if there are several and a button
 * that unpins the one shown. It keeps no state, so another pin appears only when `pins` changes.
 */
import { StyleSheet } from "react-native";
import type { PinnedMessageRef } from "@/api/records/messages";
import { IconButton } from "@/ui/IconButton";
import { IconSymbol } from "@/ui/IconSymbol";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type PinnedBannerProps = {
  pins: readonly PinnedMessageRef[];
  onUnpin: (messageId: string) => void;
};

/** The latest of a conversation's pinned messages. */
export function PinnedBanner({ pins, onUnpin }: PinnedBannerProps) {
  const styles = useThemedStyles(makeStyles);
  // The first entry is taken as the latest, so the list must come in that order. An empty list
  // draws nothing.
  const [pin] = pins;
  if (!pin) return null;
  // Three pins, the first from "runner", give "runner  ·  3 pinned"; a single pin gives just the
  // name.
  const count = pins.length > 1 ? `  ·  ${pins.length} pinned` : "";
  return (
    <Row gap="m" style={styles.banner}>
      <IconSymbol name="pin.fill" size={18} color="accent" />
      <Column fill>
        <Txt kind="caption" weight="700" color="textMuted" numberOfLines={1}>
          {(pin.sender_username || "Pinned") + count}
        </Txt>
        <Txt kind="small" numberOfLines={4}>
          {pin.message_type === "image" ? "📷 Photo" : pin.content || "Pinned message"}
        </Txt>
      </Column>
      <IconButton
        icon="xmark"
        label="Unpin"
        size={18}
        box={32}
        onPress={() => onUnpin(pin.message_id)}
      />
    </Row>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    banner: {
      paddingHorizontal: space.l,
      paddingVertical: space.s,
      backgroundColor: theme.surface,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: theme.border,
    },
  });
