import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import type { Color } from "./colors";
import { Press, type PressProps } from "./Press";
import { QuietBoundary } from "./QuietBoundary";
import { Column, Row } from "./Row";
import { Txt } from "./Txt";

type SectionProps = {
  /** Shown in small capitals, or as it is if it is `large`. */
  title: string;
  large?: boolean;
  color?: Color;
  /** Before the title. */
  mark?: ReactNode;
  /** A few words after the title. */
  note?: string;
  /** How many entries there are. */
  count?: number;
  /** Opens all of it: a page or, with the role "button", a sheet. `spoken` is for a label that is too short. */
  more?: { label: string; spoken?: string; role?: PressProps["role"]; onPress: () => void };
  children: ReactNode;
};

/** One part of a page, under its heading. */
export function Section(props: SectionProps) {
  const { title, large, color = "accent", mark, note, count, more, children } = props;
  return (
    <Column gap="s">
      <Row gap="s" align="baseline">
        {mark}
        <Txt
          kind={large ? "title" : "eyebrow"}
          color={large ? "text" : color}
          role="heading"
          style={[styles.title, !large && styles.capitals]}
        >
          {title}
        </Txt>
        <Txt kind="caption" color="textDim" style={styles.note}>
          {note}
        </Txt>
        {count !== undefined && (
          <Txt kind="caption" color="textDim" tabular>
            {count}
          </Txt>
        )}
        {more && (
          <Press
            role={more.role ?? "link"}
            label={more.spoken ?? more.label}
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

const styles = StyleSheet.create({
  title: { flexShrink: 1 },
  capitals: { textTransform: "uppercase" },
  note: { flex: 1 },
});
