/*
 * Shows ready-made texts for another program, each in its own scrolling box, with the given token
 * filled in or a placeholder in its place. Pressing a snippet's button stores its key, and the
 * hint on how to copy appears under that snippet alone. The copying itself is done by a long press
 * on the selectable text.
 */
import { useMemo, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { integrationSnippets, PLACEHOLDER_TOKEN } from "./integration";
import { mono } from "./mono";

/** Texts to paste into a program that will read the player's data. */
export function IntegrationCard({ token }: { token?: string }) {
  const styles = useThemedStyles(makeStyles);
  /** The one whose button was pressed. */
  const [wanted, setWanted] = useState<string>();
  // Built anew only when the token changes. Once the parent lets go of the token, the texts return
  // to the placeholder, together with the sentence above them.
  const snippets = useMemo(() => integrationSnippets(token), [token]);
  return (
    <Card title="Integration">
      <Txt kind="small" color="textMuted">
        Drop these into the app or agent that will be reading your steps.{" "}
        {token
          ? "Your just-created token is already inlined below."
          : `Replace ${PLACEHOLDER_TOKEN} with the token from a fresh create.`}
      </Txt>
      {snippets.map(({ key, label, hint, text }) => (
        <Column key={key} gap="s">
          <Row gap="m">
            <Column fill>
              <Txt kind="label" weight="700">
                {label}
              </Txt>
              <Txt kind="small" color="textMuted">
                {hint}
              </Txt>
            </Column>
            <Button
              small
              variant="secondary"
              label="Copy"
              accessibilityLabel={`Copy ${label}`}
              onPress={() => setWanted(key)}
            />
          </Row>
          {key === wanted && <Notice text="Long-press the snippet to copy it." />}
          <ScrollView nestedScrollEnabled style={styles.box}>
            <ScrollView horizontal showsHorizontalScrollIndicator={false}>
              <Txt selectable kind="caption" style={[mono, styles.text]}>
                {text}
              </Txt>
            </ScrollView>
          </ScrollView>
        </Column>
      ))}
    </Card>
  );
}

/**
 * A snippet taller than 220 scrolls inside its box, so a long one doesn't push the others far
 * down. The outer scroll view needs `nestedScrollEnabled` for this on Android when the page
 * scrolls too; the inner one moves sideways, so long lines of code stay unbroken.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    box: {
      maxHeight: 220,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
    },
    text: { padding: space.m },
  });
