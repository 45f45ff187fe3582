/*
 * Draws one round emoji button for each entry of REACTION_OPTIONS, in that list's order, and marks
 * the one that the viewer has picked. It keeps no state: a press only hands the option's key to
 * the caller, and the mark moves when a new `viewerReaction` comes in.
 */
import { StyleSheet } from "react-native";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { radius, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { REACTION_OPTIONS } from "./reactions";

type ReactionPickerRowProps = {
  /**
   * An option's key, not its emoji. Undefined, or a key that isn't in the list, marks no button.
   */
  viewerReaction?: string;
  /**
   * Also called for the button that is already marked, with the same key.
   */
  onPick: (key: string) => void;
};

export function ReactionPickerRow({ viewerReaction, onPick }: ReactionPickerRowProps) {
  const styles = useThemedStyles(makeStyles);
  return (
    <Row justify="space-between">
      {REACTION_OPTIONS.map(({ key, emoji, label }) => (
        <Press
          key={key}
          label={label}
          selected={key === viewerReaction}
          onPress={() => onPick(key)}
          style={[styles.button, key === viewerReaction && styles.picked]}
        >
          <Txt kind="title">{emoji}</Txt>
        </Press>
      ))}
    </Row>
  );
}

/**
 * Every button has a transparent border of the same width, so marking one changes its colours and
 * not its layout.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    button: {
      width: touchSize,
      height: touchSize,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.full,
      borderWidth: 2,
      borderColor: "transparent",
      backgroundColor: theme.surfaceMuted,
    },
    picked: { borderColor: theme.accent, backgroundColor: theme.accentTint },
  });
