import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { type Color, markOf } from "@/ui/colors";
import { Row } from "@/ui/Row";
import type { Space } from "@/ui/scale";
import { Txt, type TxtProps } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type LineProps = {
  children: ReactNode;
  gap?: Space;
};

/** What stands below a card's title, on one line. Where it is short of room, its words give way to its figures. */
export const Line = ({ children, gap = "xs" }: LineProps) => (
  <Row gap={gap} style={styles.line}>
    {children}
  </Row>
);

/** Larger letters would leave no room for the rest of the card. */
const Small = (props: TxtProps) => (
  <Txt kind="caption" numberOfLines={1} maxFontSizeMultiplier={1.2} {...props} />
);

type WordsProps = {
  children: ReactNode;
  /** How readily they give way: 0 for words that stay whole. */
  shrink?: number;
};

export const Words = ({ children, shrink = 1 }: WordsProps) => (
  <Small color="textDim" style={{ flexShrink: shrink, minWidth: 0 }}>
    {children}
  </Small>
);

type ValueProps = { children: ReactNode; color?: Color; shrink?: number };

export function Value({ children, color = "text", shrink = 0 }: ValueProps) {
  const { theme } = useTheme();
  return (
    <Small weight="800" color={markOf(theme, color).ink} tabular style={{ flexShrink: shrink }}>
      {children}
    </Small>
  );
}

export const Dot = () => (
  <Small aria-hidden color="textDim" style={styles.dot}>
    ·
  </Small>
);

const styles = StyleSheet.create({ line: { flex: 1, minWidth: 0 }, dot: { flexShrink: 0 } });
