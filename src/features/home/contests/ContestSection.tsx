import { Children, type ReactNode } from "react";
import { StyleSheet } from "react-native";
import { Card } from "@/ui/Card";
import { Press } from "@/ui/Press";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, listRow, Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

type ContestSectionProps = {
  title: string;
  /** How many there are, which may be more than are shown. */
  count: number;
  children: ReactNode;
};

export const ContestSection = ({ title, count, children }: ContestSectionProps) => (
  <Column gap="s">
    <Row justify="space-between" align="baseline">
      <Txt kind="title" role="heading">
        {title}
      </Txt>
      <Txt kind="small" color="textDim" tabular>
        {count}
      </Txt>
    </Row>
    <Card padded={false}>
      {Children.map(children, (row, index) => (
        <QuietBoundary>
          {index > 0 && <Rule />}
          {row}
        </QuietBoundary>
      ))}
    </Card>
  </Column>
);

type ContestRowProps = {
  title: string;
  /** What is left out is skipped. */
  details: readonly (string | null | undefined)[];
  badge?: string;
  onPress: () => void;
  children?: ReactNode;
};

export const ContestRow = ({ title, details, badge, onPress, children }: ContestRowProps) => (
  <Press role="link" onPress={onPress} style={[listRow, styles.row]}>
    <Column fill gap="xs">
      <Txt kind="label" weight="700" numberOfLines={1}>
        {title}
      </Txt>
      <Txt kind="small" color="textMuted" numberOfLines={1}>
        {details.filter(Boolean).join(" · ")}
      </Txt>
      {children}
    </Column>
    {badge && (
      <Txt kind="caption" weight="800" color="accent" tabular>
        {badge}
      </Txt>
    )}
  </Press>
);

const styles = StyleSheet.create({ row: { paddingVertical: space.m } });
