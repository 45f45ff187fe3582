/*
 * Draws a chip with emoji and count for each reaction to a message and marks the one the viewer
 * gave. The bar holds no state: a press reports the key, and the new counts come back through the
 * props. Colours for unpicked chips come from the chat's grounds, while those of the picked one
 * are mixed from the page colour and the app's accent.
 */
import { StyleSheet } from "react-native";
import type { MessageReaction } from "@/api/records/messages";
import { inkOn, layered } from "@/ui/colors";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import type { ChatGrounds } from "../themes";
import { avatarSize } from "./layout";
import { getReactionEmoji, getReactionLabel } from "./reactions";

type ReactionBarProps = {
  reactions: readonly MessageReaction[];
  /**
   * A single key, so at most one chip is marked.
   */
  viewerReaction: string;
  /** The message is the viewer's. */
  own: boolean;
  grounds: ChatGrounds;
  /**
   * Called with the same key whether the reaction is being given or taken back; the caller has to
   * tell which.
   */
  onToggle: (key: string) => void;
};

/** The reactions below a message. A press gives the same one, or takes it back. */
export function ReactionBar(props: ReactionBarProps) {
  const { reactions, viewerReaction, own, grounds, onToggle } = props;
  const { theme } = useTheme();
  // Stands after `useTheme`, since hooks must run in the same order on each render, even when
  // nothing is drawn.
  if (reactions.length === 0) return null;
  const { page, chip } = grounds;
  // The accent tint is laid over the page colour first, so that the ink below is chosen for the
  // colour that is really behind it, not for the tint alone.
  const tint = layered(page.color, theme.accentTint);
  const accent = inkOn(tint, theme.accent);
  return (
    <Row wrap gap="xs" style={[styles.bar, own ? styles.own : styles.other]}>
      {reactions.map(({ key, count }) => {
        const picked = key === viewerReaction;
        // A chip may be as low as 26; the `hitSlop` of 6 above and 10 below makes that 42 for the
        // finger.
        return (
          <Press
            key={key}
            label={`${getReactionLabel(key)}, ${count}`}
            selected={picked}
            hitSlop={{ top: 6, bottom: 10 }}
            onPress={() => onToggle(key)}
            style={[
              styles.chip,
              picked
                ? { borderColor: accent, backgroundColor: tint }
                : { borderColor: chip.line, backgroundColor: chip.color },
            ]}
          >
            <Txt kind="small" numberOfLines={1} color={chip.text} style={styles.emoji}>
              {getReactionEmoji(key)}
            </Txt>
            <Txt kind="caption" weight="700" tabular color={picked ? accent : chip.soft}>
              {count}
            </Txt>
          </Press>
        );
      })}
    </Row>
  );
}

/**
 * The bar lies outside the row that holds the avatar, so `other` repeats that indent: the avatar's
 * width plus the row's gap of `space.s`. If either changes there, it has to change here, or the
 * chips no longer line up with the bubble.
 */
const styles = StyleSheet.create({
  bar: { marginBottom: space.xs },
  own: { justifyContent: "flex-end" },
  other: { marginLeft: avatarSize + space.s },
  chip: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.xs,
    maxWidth: "100%",
    minHeight: 26,
    paddingHorizontal: space.s,
    borderRadius: radius.full,
    borderWidth: StyleSheet.hairlineWidth,
  },
  emoji: { flexShrink: 1 },
});
