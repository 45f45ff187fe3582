/*
 * Lays out a message about a long-running write: a symbol for its tone, a title with detail, and
 * optional buttons below. The tone drives the symbol, the colours and whether the message counts
 * as an error, so callers choose nothing else about its look.
 */
import type { ReactNode } from "react";
import { ActivityIndicator, StyleSheet } from "react-native";
import { IconSymbol } from "@/ui/IconSymbol";
import { Outcome } from "@/ui/Outcome";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useColor, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

/**
 * The tone is also used as a key into the styles, so a new one needs a style of the same name as
 * well as a symbol.
 */
type StatusCardProps = {
  tone: "working" | "success" | "error";
  title: string;
  detail: string;
  /** What can be done about it. */
  children?: ReactNode;
};

/** How a write that takes its time is getting on. */
export function StatusCard({ tone, title, detail, children }: StatusCardProps) {
  // The spinner comes from React Native and needs a real colour, so the theme name is resolved
  // first. IconSymbol accepts such names directly.
  const ink = useColor();
  const styles = useThemedStyles(makeStyles);
  // Title and detail are joined into one spoken sentence pair, such as "Ending session. Saving
  // final plays…", so titles should come without a full stop. The button row is skipped when there
  // are no children, which also avoids an empty gap below the text.
  return (
    <Outcome
      isError={tone === "error"}
      spoken={`${title}. ${detail}`}
      style={[styles.card, styles[tone]]}
    >
      <Row gap="m" align="flex-start">
        {tone === "working" && <ActivityIndicator size={20} color={ink("accent")} />}
        {tone === "success" && (
          <IconSymbol name="checkmark.circle.fill" size={20} color="success" />
        )}
        {tone === "error" && <IconSymbol name="info.circle" size={20} color="danger" />}
        <Column fill gap="xxs">
          <Txt kind="label" weight="700">
            {title}
          </Txt>
          <Txt kind="small" color="textMuted">
            {detail}
          </Txt>
        </Column>
      </Row>
      {children && (
        <Row wrap gap="s">
          {children}
        </Row>
      )}
    </Outcome>
  );
}

/**
 * Working and success share a background and differ in their border.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    card: { padding: space.m, gap: space.m, borderRadius: radius.m, borderWidth: 1 },
    working: { backgroundColor: theme.accentTint, borderColor: theme.accent },
    success: { backgroundColor: theme.accentTint, borderColor: theme.success },
    error: { backgroundColor: theme.dangerBg, borderColor: theme.dangerBorder },
  });
