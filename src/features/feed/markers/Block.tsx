/*
 * Puts a small dimmed heading above its children, which stay stacked or share a wrapping row.
 */
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";

type BlockProps = {
  label: string;
  /** Puts the children side by side. */
  wrap?: boolean;
  children: ReactNode;
};

/** A labelled section of a card. */
export const Block = ({ label, wrap, children }: BlockProps) => (
  <Column gap="s">
    <Txt kind="eyebrow" color="textDim" style={styles.label}>
      {label}
    </Txt>
    {wrap ? (
      <Row gap="s" wrap>
        {children}
      </Row>
    ) : (
      children
    )}
  </Column>
);

/**
 * Capitals come from the style, so the label passed in keeps its own case.
 */
const styles = StyleSheet.create({ label: { textTransform: "uppercase" } });
