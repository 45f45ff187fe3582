/*
 * Offers the kinds of rich reply as a wrapping group of cards that behave as radio buttons. It
 * holds no choice itself: the caller says which kind is chosen, and a tap reports the kind of that
 * card, even if it is chosen already.
 */
import { StyleSheet } from "react-native";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import type { RichReplyKind } from "./rules";

/**
 * The cards appear in this order. The type rejects a value that is no reply kind, but it does not
 * notice a kind left out of the list, which would then have no card.
 */
const kinds: { value: RichReplyKind; label: string; description: string; icon: IconName }[] = [
  { value: "photo", label: "Photo", description: "Send a new image", icon: "photo" },
  {
    value: "quick",
    label: "Choices",
    description: "Offer tap-to-reply options",
    icon: "list.bullet.rectangle",
  },
  { value: "link", label: "Link card", description: "Message with one action", icon: "link" },
  {
    value: "post",
    label: "Share post",
    description: "Send owned Instagram media",
    icon: "square.and.arrow.up",
  },
];

type KindGridProps = { chosen: RichReplyKind; onChoose: (kind: RichReplyKind) => void };

/** What a reply can be beside text. */
export function KindGrid({ chosen, onChoose }: KindGridProps) {
  const styles = useThemedStyles(makeStyles);
  return (
    <Row gap="s" wrap align="stretch" role="radiogroup">
      {kinds.map(({ value, label, description, icon }) => {
        // Drives the checked state as well as the colours, so what a screen reader is told and
        // what is seen can't drift apart.
        const isChosen = value === chosen;
        return (
          <Press
            key={value}
            role="radio"
            checked={isChosen}
            onPress={() => onChoose(value)}
            style={[styles.card, isChosen && styles.chosen]}
          >
            <IconSymbol name={icon} size={20} color={isChosen ? "accent" : "textMuted"} />
            <Txt kind="label" weight="700" color={isChosen ? "accent" : "text"}>
              {label}
            </Txt>
            <Txt kind="caption" color="textMuted" numberOfLines={2}>
              {description}
            </Txt>
          </Press>
        );
      })}
    </Row>
  );
}

/**
 * Cards start at 145 points and grow to fill their line. Two need 290 and the gap, so a row of 320
 * holds two if the gap is at most 30, and a third moves to the next line. A card alone on a line
 * takes all of it. The chosen style changes colours only and leaves the border width alone, so
 * nothing moves on a tap.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    card: {
      flexGrow: 1,
      flexBasis: 145,
      gap: space.xxs,
      padding: space.m,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
    },
    chosen: { borderColor: theme.accent, backgroundColor: theme.accentTint },
  });
