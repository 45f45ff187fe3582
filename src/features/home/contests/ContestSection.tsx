/*
 * Holds the frame shared by battles and tournaments: a section with a count and a card, and the
 * pressable rows that go into it. The section puts the lines between its rows, so a row needn't
 * know where it stands.
 */
import { Children, type ReactNode } from "react";
import { StyleSheet } from "react-native";
import { Card } from "@/ui/Card";
import { Pill } from "@/ui/Pill";
import { Press } from "@/ui/Press";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, listRow } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { Section } from "@/ui/Section";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type ContestSectionProps = {
  title: string;
  /** How many there are, which may be more than are shown. */
  count: number;
  children: ReactNode;
};

/**
 * Three rows get two rules, as the first has none above it. Pass only real rows: React's
 * Children.map also visits null, which would leave a rule with nothing beneath.
 */
export const ContestSection = ({ title, count, children }: ContestSectionProps) => (
  <Section large title={title} count={count}>
    <Card padded={false}>
      {Children.map(children, (row, index) => (
        <QuietBoundary>
          {index > 0 && <Rule />}
          {row}
        </QuietBoundary>
      ))}
    </Card>
  </Section>
);

type ContestRowProps = {
  title: string;
  /** What is left out is skipped. */
  details: readonly (string | null | undefined)[];
  /**
   * Without it no pill is drawn.
   */
  badge?: string;
  onPress: () => void;
  /**
   * Drawn beneath the details, as the medals of a tournament are.
   */
  children?: ReactNode;
};

/**
 * Details are joined after the empty ones are dropped: "Best of 5", "Singles" and null give "Best
 * of 5 · Singles", with no dot left at the end.
 */
export function ContestRow({ title, details, badge, onPress, children }: ContestRowProps) {
  const { theme } = useTheme();
  return (
    <Press
      role="link"
      pressedColor={theme.accentTint}
      onPress={onPress}
      style={[listRow, styles.row]}
    >
      <Column fill gap="xs">
        <Txt kind="label" weight="700" numberOfLines={1}>
          {title}
        </Txt>
        <Txt kind="small" color="textMuted" numberOfLines={1}>
          {details.filter(Boolean).join(" · ")}
        </Txt>
        {children}
      </Column>
      {badge && <Pill color="accent">{badge}</Pill>}
    </Press>
  );
}

const styles = StyleSheet.create({ row: { paddingVertical: space.m } });
