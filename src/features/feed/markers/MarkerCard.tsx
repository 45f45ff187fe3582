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
  /** Ends the line of the eyebrow. */
  note?: string;
  title?: string;
  titleLines?: number;
  /** `HeadLine`s below the title. */
  lines?: ReactNode;
  right?: ReactNode;
  style?: ViewStyle;
  children?: ReactNode;
};

/** The frame and the head that the cards in posts have in common. */
export function MarkerCard(props: MarkerCardProps) {
  const { eyebrow, eyebrowColor = "accent", note, title, titleLines = 1, lines, right } = props;
  return (
    <Card style={[styles.card, props.style]}>
      <Row gap="s" align="flex-start">
        <Column fill gap="xxs">
          <Row gap="s" align="baseline">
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
  text: string;
  dim?: boolean;
  /** Shows a long text in full. */
  wrap?: boolean;
};

/** Draws nothing for an empty text. */
export const HeadLine = ({ text, dim, wrap }: HeadLineProps) =>
  text ? (
    <Txt kind="small" color={dim ? "textDim" : "textMuted"} numberOfLines={wrap ? undefined : 1}>
      {text}
    </Txt>
  ) : null;

const styles = StyleSheet.create({
  card: { padding: space.m },
  eyebrow: { textTransform: "uppercase" },
  note: { flex: 1 },
});
