/*
 * Puts a spinner beside a line of text, in a muted box that has nothing to press.
 */
import { ActivityIndicator, StyleSheet } from "react-native";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

/** What everybody but the host sees in place of the controls. */
export function WaitingForHost({ text }: { text: string }) {
  const { theme } = useTheme();
  return (
    <Row gap="m" style={[styles.box, { backgroundColor: theme.surfaceMuted }]}>
      <ActivityIndicator size="small" color={theme.spinner} />
      <Txt color="textMuted" style={styles.words}>
        {text}
      </Txt>
    </Row>
  );
}

/**
 * The words take the width that the spinner leaves, so a long sentence wraps inside the box.
 */
const styles = StyleSheet.create({
  box: { padding: space.l, borderRadius: radius.m },
  words: { flex: 1 },
});
