/*
 * Lays out a card as a header row with the caller's own content below it. The header's left column
 * fills the width with eyebrow, note, title and extra lines, and anything passed as the right part
 * sits beside it. Empty parts are left out, so callers can hand over optional texts unchecked.
 */
import type { ReactNode } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { Card } from "@/ui/Card";
import type { Color } from "@/ui/colors";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

type MarkerCardProps = {
  eyebrow: string;
  eyebrowColor?: Color;
  /** Stands at the end of the eyebrow's line. */
  note?: string | null;
  title?: string | null;
  titleLines?: number;
  /** `HeadLine`s below the title. */
  lines?: ReactNode;
  right?: ReactNode;
  /**
   * Comes after the card's own style, so it can override the padding as well as add colours.
   */
  style?: ViewStyle;
  children?: ReactNode;
};

/** The frame and header shared by all cards in posts. */
export function MarkerCard(props: MarkerCardProps) {
  // Defaults replace only undefined; a null title stays null and draws no heading.
  const { eyebrow, eyebrowColor = "accent", note, title, titleLines = 1, lines, right } = props;
  return (
    <Card style={[styles.card, props.style]}>
      <Row gap="s" align="flex-start">
        <Column fill gap="xxs">
          <Row gap="s" wrap align="baseline">
            <Txt kind="eyebrow" color={eyebrowColor} numberOfLines={1} style={styles.eyebrow}>
              {eyebrow}
            </Txt>
            {!!note && (
              <Txt
                kind="small"
                color="textMuted"
                align="right"
                numberOfLines={1}
                style={styles.note}
              >
                {note}
              </Txt>
            )}
          </Row>
          {!!title && (
            <Txt kind="heading" weight="800" numberOfLines={titleLines}>
              {title}
            </Txt>
          )}
          {lines}
        </Column>
        {!!right && <View>{right}</View>}
      </Row>
      {props.children}
    </Card>
  );
}

type HeadLineProps = {
  /**
   * Null and undefined are allowed so that a caller can pass an expression like `machine && ...`
   * directly.
   */
  text: string | null | undefined;
  dim?: boolean;
  /** Wraps instead of cutting the text to one line. */
  wrap?: boolean;
};

/** Draws nothing for an empty text. */
export const HeadLine = ({ text, dim, wrap }: HeadLineProps) =>
  text ? (
    <Txt kind="small" color={dim ? "textDim" : "textMuted"} numberOfLines={wrap ? undefined : 1}>
      {text}
    </Txt>
  ) : null;

/**
 * The note grows over the rest of its line, which lets its right-aligned text reach the far edge.
 */
const styles = StyleSheet.create({
  card: { padding: space.m },
  eyebrow: { textTransform: "uppercase" },
  note: { flexGrow: 1 },
});
