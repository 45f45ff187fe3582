/*
 * Draws the amber panel that shows a fresh token as selectable text, and hands both button presses
 * to its parent, which owns the token and decides when the panel goes away.
 */
import { StyleSheet } from "react-native";
import { Button } from "@/ui/Button";
import { inks, thin } from "@/ui/colors";
import { Outcome } from "@/ui/Outcome";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { mono } from "./mono";

/**
 * Serves both as the visible heading and as the spoken text for Outcome, so a change here reaches
 * both.
 */
const title = "COPY YOUR TOKEN NOW — THIS IS YOUR ONLY CHANCE";

/**
 * The panel keeps no copy of the token and doesn't write to the clipboard itself: that is onCopy's
 * work.
 */
type NewTokenProps = { token: string; onCopy: () => void; onDone: () => void };

/** Shows a new token, this once. */
export const NewToken = ({ token, onCopy, onDone }: NewTokenProps) => (
  <Outcome spoken={title} style={styles.panel}>
    <Txt kind="small" weight="800" color="amber">
      {title}
    </Txt>
    <Txt kind="small" color="textMuted">
      We store only a hash. Lose it and you’ll have to create a new one.
    </Txt>
    <Txt selectable kind="small" style={mono}>
      {token}
    </Txt>
    <Row gap="s" wrap>
      <Button label="Copy" variant="secondary" onPress={onCopy} />
      <Button label="I’ve saved it" onPress={onDone} />
    </Row>
  </Outcome>
);

const styles = StyleSheet.create({
  panel: {
    gap: space.s,
    padding: space.m,
    borderRadius: radius.m,
    borderWidth: 1,
    borderColor: inks.amber,
    backgroundColor: thin(inks.amber, 0.08),
  },
});
