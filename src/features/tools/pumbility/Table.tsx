/*
 * Supplies the parts from which the tables of figures are built: a ruled row, a heading line, a
 * figure cell and a footnote. The parts know nothing of each other and line up only because
 * heading and figure share one fixed width. Figure sets its style after the spread props, so a
 * caller can change kind or alignment but not the width.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt, type TxtProps } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

/** What a row is about, and its figures on the right. */
export function TableRow({ children }: { children: ReactNode }) {
  const styles = useThemedStyles(makeStyles);
  return <View style={styles.row}>{children}</View>;
}

/**
 * The first label takes the free space and the others keep to the right. With "Grade", "Score
 * range" and "Points", "Points" is 64 wide, while "Score range" is as wide as its text. Labels
 * serve as keys, so they must differ.
 */
export function TableHead({ labels: [first, ...others] }: { labels: readonly string[] }) {
  return (
    <Row gap="s">
      <Txt kind="eyebrow" color="textMuted" style={[fixed.capitals, fixed.fill]}>
        {first}
      </Txt>
      {others.map((label) => (
        <Txt
          key={label}
          kind="eyebrow"
          // Larger ones would break in the middle of the word.
          maxFontSizeMultiplier={1.3}
          color="textMuted"
          align="right"
          style={[fixed.capitals, label !== "Score range" && fixed.figure]}
        >
          {label}
        </Txt>
      ))}
    </Row>
  );
}

/** A figure in its column. */
export const Figure = (props: TxtProps) => (
  <Txt kind="small" align="right" tabular {...props} style={fixed.figure} />
);

export const Footnote = ({ children }: { children: ReactNode }) => (
  <Txt kind="small" color="textMuted" style={fixed.footnote}>
    {children}
  </Txt>
);

/**
 * These styles need no theme and are made once. A new width for figure moves headings and cells
 * together.
 */
const fixed = StyleSheet.create({
  fill: { flex: 1 },
  capitals: { textTransform: "uppercase", letterSpacing: 0 },
  figure: { width: 64 },
  footnote: { fontStyle: "italic" },
});

/**
 * The line is drawn above a row, which also parts the first row from the heading.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.s,
      paddingTop: space.s,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: theme.border,
    },
  });
