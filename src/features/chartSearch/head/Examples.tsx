/*
 * Lists example questions as buttons, each handing its own text to onAsk. It draws nothing if
 * there are none.
 */
import { StyleSheet } from "react-native";
import { Press } from "@/ui/Press";
import { Column } from "@/ui/Row";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type ExamplesProps = { questions: readonly string[]; onAsk: (question: string) => void };

/** Questions to begin with. */
export function Examples({ questions, onAsk }: ExamplesProps) {
  // Must stay above the early return: React needs the same hooks in the same order on every
  // render, also when the list goes from empty to filled.
  const styles = useThemedStyles(makeStyles);
  if (!questions.length) return null;
  // The text doubles as the key, so no question may occur twice. readOptions passes them through
  // distinctTexts for that.
  return (
    <Column gap="s">
      {questions.map((question) => (
        <Press key={question} onPress={() => onAsk(question)} style={styles.example}>
          <Txt kind="small" color="textMuted" numberOfLines={2}>
            {question}
          </Txt>
        </Press>
      ))}
    </Column>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    example: {
      minHeight: touchSize,
      justifyContent: "center",
      paddingHorizontal: space.m,
      paddingVertical: space.s,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
    },
  });
