/*
 * Draws the readiness card: the status in its colour, a line below it, and the service's
 * suggestion in a muted box. The children stand beside the suggestion, so without one they aren't
 * shown either.
 */
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import type { PlanReadiness } from "@/api/records/trainingPlans";
import { Card } from "@/ui/Card";
import { markOf, readColor, thin } from "@/ui/colors";
import { rowWords } from "@/ui/ItemRow";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { readinessLine } from "./words";

type ReadinessCardProps = {
  readiness?: PlanReadiness | null;
  /** What can be done about the suggestion. */
  children?: ReactNode;
};

/** How fresh the player is today, and what the service makes of it. */
export function ReadinessCard({ readiness, children }: ReadinessCardProps) {
  const { theme } = useTheme();
  if (!readiness) return null;
  const { status, streak, suggestion } = readiness;
  // With none of these there is no card, even if a ratio is known. A streak of 0 counts as
  // nothing.
  if (!status && !streak && !suggestion) return null;
  // The fallback also serves as a sign further down: with textMuted the card takes the theme's
  // strong border in place of a thinned ink.
  const color = readColor(readiness.color, "textMuted");
  const { ink } = markOf(theme, color);
  return (
    <Card
      eyebrow="READINESS"
      style={{ borderColor: color === "textMuted" ? theme.borderStrong : thin(ink, 0.4) }}
    >
      <Column gap="xxs">
        <Txt kind="title" color={ink}>
          {status || "—"}
        </Txt>
        <Txt kind="small" color="textMuted">
          {readinessLine(readiness)}
        </Txt>
      </Column>
      {suggestion && (
        <Row
          gap="m"
          wrap
          style={{
            padding: space.m,
            borderRadius: radius.m,
            backgroundColor: theme.surfaceMuted,
          }}
        >
          <Txt kind="small" style={styles.message}>
            {suggestion.message}
          </Txt>
          {children}
        </Row>
      )}
    </Card>
  );
}

/**
 * The message asks for a width of 160 to start with; where the children don't fit beside that,
 * they wrap below it.
 */
const styles = StyleSheet.create({ message: { ...rowWords, flexBasis: 160 } });
