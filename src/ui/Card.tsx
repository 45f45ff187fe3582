import type { ReactNode } from "react";
import { StyleSheet, View, type ViewProps } from "react-native";
import { Column, Row } from "./Row";
import { radius, space } from "./scale";
import { Txt } from "./Txt";
import { useThemedStyles } from "./theme";
import type { Theme } from "./themes";

export type HeadingProps = {
  eyebrow?: string;
  title?: string;
  description?: string;
  right?: ReactNode;
};

/** The heading of a block: small capitals, a title, a sentence, and something on the right. */
export function SectionHeading({ eyebrow, title, description, right }: HeadingProps) {
  return (
    <Row gap="s" align="flex-start">
      <Column fill gap="xxs">
        {eyebrow && (
          <Txt kind="eyebrow" color="accent">
            {eyebrow}
          </Txt>
        )}
        {title && (
          <Txt kind="heading" role="heading">
            {title}
          </Txt>
        )}
        {description && (
          <Txt kind="small" color="textMuted">
            {description}
          </Txt>
        )}
      </Column>
      {right}
    </Row>
  );
}

type CardProps = ViewProps & HeadingProps & { padded?: boolean };

export function Card(props: CardProps) {
  const { eyebrow, title, description, right, padded = true, style, children, ...rest } = props;
  const styles = useThemedStyles(makeStyles);
  return (
    <View {...rest} style={[styles.card, padded && styles.padded, style]}>
      {(eyebrow || title || right) && (
        <SectionHeading {...{ eyebrow, title, description, right }} />
      )}
      {children}
    </View>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    card: {
      backgroundColor: theme.card,
      borderRadius: radius.l,
      borderWidth: 1,
      borderColor: theme.border,
      overflow: "hidden",
    },
    padded: { padding: space.l, gap: space.m },
  });
