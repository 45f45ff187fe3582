/*
 * Lays out a card with a head row and free content below it. On the left of the head, the
 * uppercase eyebrow, the title and further lines stack up and take the free width; the right slot
 * sits beside them at the top. HeadLine makes the small single-line texts for the lines slot.
 */
import type { ReactNode } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { Card } from "@/ui/Card";
import { Row, Stack } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

type MarkerCardProps = {
  eyebrow: string;
  eyebrowColor?: string;
  /**
   * An empty string counts as no title. It is turned into false first, because React Native
   * accepts no bare string outside a text element.
   */
  title?: string;
  titleLines?: number;
  /** `HeadLine`s below the title. */
  lines?: ReactNode;
  right?: ReactNode;
  /**
   * Applied after the card's own style, so its values win, even over the padding.
   */
  style?: ViewStyle;
  children?: ReactNode;
};

/** The frame and the head that the cards in posts have in common. */
export function MarkerCard(props: MarkerCardProps) {
  const { eyebrow, eyebrowColor = "accent", title, titleLines = 1, lines, right } = props;
  return (
    <Card style={[styles.card, props.style]}>
      <Row gap="s" align="flex-start">
        <Stack fill gap="xxs">
          <Txt kind="eyebrow" color={eyebrowColor} numberOfLines={1} style={styles.eyebrow}>
            {eyebrow}
          </Txt>
          {!!title && (
            <Txt kind="heading" weight="800" numberOfLines={titleLines}>
              {title}
            </Txt>
          )}
          {lines}
        </Stack>
        <View>{right}</View>
      </Row>
      {props.children}
    </Card>
  );
}

/** Draws nothing for an empty text. */
export const HeadLine = ({ text, dim }: { text: string; dim?: boolean }) =>
  text ? (
    <Txt kind="small" color={dim ? "textDim" : "textMuted"} numberOfLines={1}>
      {text}
    </Txt>
  ) : null;

const styles = StyleSheet.create({
  card: { padding: space.m },
  eyebrow: { textTransform: "uppercase" },
});
