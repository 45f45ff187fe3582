import type { ReactNode } from "react";
import type { Color } from "./colors";
import { Press } from "./Press";
import { QuietBoundary } from "./QuietBoundary";
import { Column, Row } from "./Row";
import { Txt } from "./Txt";

type SectionProps = {
  title: string;
  color?: Color;
  /** Before the title. */
  mark?: ReactNode;
  /** A few words after the title. */
  note?: string;
  /** How many entries there are. */
  count?: number;
  /** Opens all of it. */
  more?: { label: string; onPress: () => void };
  children: ReactNode;
};

/** One part of a page, under its heading. */
export function Section(props: SectionProps) {
  const { title, color = "accent", mark, note, count, more, children } = props;
  return (
    <Column gap="s">
      <Row gap="s" align="baseline">
        {mark}
        <Txt kind="eyebrow" color={color} role="heading">
          {title}
        </Txt>
        <Txt kind="caption" color="textDim" style={{ flex: 1 }}>
          {note}
        </Txt>
        <Txt kind="caption" color="textDim" tabular>
          {count}
        </Txt>
        {more && (
          <Press
            role="link"
            label={more.label}
            hitSlop={{ top: 14, bottom: 14 }}
            onPress={more.onPress}
          >
            <Txt kind="small" weight="700" color="accent">
              {more.label} →
            </Txt>
          </Press>
        )}
      </Row>
      <QuietBoundary>{children}</QuietBoundary>
    </Column>
  );
}
