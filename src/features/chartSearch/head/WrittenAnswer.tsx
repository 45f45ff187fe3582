/*
 * Shows the service's written answer in a tinted box, with the number of results it is grounded in
 * and a pill if earlier data went into it.
 */
import { StyleSheet, View } from "react-native";
import type { ChartSearchGroundedAnswer } from "@/api/records/chartSearch";
import { plural } from "@/lib/labels";
import { Pill } from "@/ui/Pill";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { distinctTexts } from "../answer";

/** The service's answer in words, and what it rests on. */
export function WrittenAnswer({ answer }: { answer: ChartSearchGroundedAnswer }) {
  const styles = useThemedStyles(makeStyles);
  // Repeats have to go first, since the length decides what counts as mixed: "phoenix1" given
  // twice is still one era.
  const eras = distinctTexts(answer.eras);
  // With "phoenix1" and "phoenix2" the pill names both and takes the skill color. With "phoenix1"
  // alone it is gold, and with "phoenix2" alone there is none.
  const isMixed = eras.length > 1;
  return (
    <View style={styles.box}>
      <Txt>{answer.text}</Txt>
      <Row gap="s" wrap>
        {eras.includes("phoenix1") && (
          <Pill color={isMixed ? "skill" : "gold"}>
            {isMixed ? "Phoenix 1 + Phoenix 2 data" : "Phoenix 1 data"}
          </Pill>
        )}
        <Txt kind="caption" color="textDim">
          from {plural(answer.grounded_in, "result")} below
        </Txt>
      </Row>
    </View>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    box: {
      gap: space.s,
      padding: space.m,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.accent,
      backgroundColor: theme.accentTint,
    },
  });
