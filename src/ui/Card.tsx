import type { ReactNode } from "react";
import { StyleSheet, View, type ViewProps } from "react-native";
import { Press, type PressProps } from "./Press";
import { Rest } from "./Rest";
import { Column, Row } from "./Row";
import { radius, space } from "./scale";
import { Txt } from "./Txt";
import { useThemedStyles } from "./theme";
import type { Theme } from "./themes";

type HeadingProps = {
  eyebrow?: string;
  title?: string;
  description?: string;
  right?: ReactNode;
};

type SectionHeadingProps = HeadingProps & {
  /** Of the page itself. */
  page?: boolean;
};

/** The heading of a block: small capitals, a title, a sentence, and something on the right. */
export function SectionHeading(props: SectionHeadingProps) {
  const { eyebrow, title, description, right, page } = props;
  return (
    <Column gap="xxs">
      <Row gap="s">
        <Column fill gap="xxs">
          {eyebrow && (
            <Txt kind="eyebrow" color="accent">
              {eyebrow}
            </Txt>
          )}
          {title && (
            <Txt kind={page ? "title" : "heading"} role="heading">
              {title}
            </Txt>
          )}
        </Column>
        {right}
      </Row>
      {/* Below both: beside a button, a long sentence would become a narrow column. */}
      {description && (
        <Txt kind="small" color="textMuted">
          {description}
        </Txt>
      )}
    </Column>
  );
}

type CardProps = HeadingProps & {
  padded?: boolean;
  /** For one of many: smaller corners, less room inside. */
  small?: boolean;
  /** Whether its content is being sent, as in `Row`. */
  rests?: boolean;
} & (ViewProps | (PressProps & { onPress: PressProps["onPress"] }));

/** With an `onPress` all of it is one button: `role="none"` for a card that holds others. */
export function Card(props: CardProps) {
  const { eyebrow, title, description, right, padded = true, small, rests, ...box } = props;
  const { style, children, ...rest } = box;
  const styles = useThemedStyles(makeStyles);
  const frame = [
    styles.card,
    padded && styles.padded,
    small && styles.small,
    small && padded && styles.smallPadded,
    style,
  ];
  const content = (
    <>
      {(eyebrow || title || right) && (
        <SectionHeading {...{ eyebrow, title, description, right }} />
      )}
      {rests === undefined ? children : <Rest when={rests}>{children}</Rest>}
    </>
  );
  return "onPress" in rest ? (
    // Fades less than a button: it is larger.
    <Press dim={0.85} {...rest} style={frame}>
      {content}
    </Press>
  ) : (
    <View {...rest} style={frame}>
      {content}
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
    small: { borderRadius: radius.m },
    smallPadded: { padding: space.m, gap: space.s },
  });
