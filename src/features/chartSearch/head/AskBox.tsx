/*
 * Draws the field for a question with its Clear and Ask buttons. It keeps no text of its own: each
 * change goes up through onChange and comes back as question, so the caller must store it or the
 * field won't keep what is typed. The keyboard's key and the Ask button both call onAsk without an
 * argument, so what gets sent is the text the caller holds.
 */
import { StyleSheet, TextInput, View } from "react-native";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { caretColors } from "@/ui/colors";
import { IconSymbol } from "@/ui/IconSymbol";
import { Row } from "@/ui/Row";
import { font, space } from "@/ui/scale";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type AskBoxProps = {
  question: string;
  onChange: (question: string) => void;
  onAsk: () => void;
  /**
   * Reaches the Ask button as busy, while isSearching goes into its disabled state.
   */
  isAsking: boolean;
  isSearching: boolean;
};

/** Where a question is typed. It grows with its text; the keyboard's search key sends it. */
export function AskBox({ question, onChange, onAsk, isAsking, isSearching }: AskBoxProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  // Three spaces count as no question: trim leaves nothing of them, so Ask stays disabled.
  return (
    <Card style={styles.box}>
      <Row gap="s" align="flex-start">
        <IconSymbol name="sparkles" size={20} color="accent" style={styles.icon} />
        <TextInput
          multiline
          value={question}
          onChangeText={onChange}
          placeholder="Ask anything — “d23s with no recorded tier”"
          placeholderTextColor={theme.textDim}
          {...caretColors(theme)}
          accessibilityLabel="Question"
          returnKeyType="search"
          // The phone knows the first, the browser the second.
          submitBehavior="blurAndSubmit"
          blurOnSubmit
          onSubmitEditing={onAsk}
          style={styles.input}
        />
      </Row>
      <Row gap="s" justify="space-between">
        {question !== "" && (
          <Button
            small
            variant="text"
            icon="xmark"
            label="Clear"
            accessibilityLabel="Clear the question"
            onPress={() => onChange("")}
          />
        )}
        <View style={styles.ask}>
          <Button
            small
            label="Ask"
            busy={isAsking}
            disabled={isSearching || !question.trim()}
            onPress={onAsk}
          />
        </View>
      </Row>
    </Card>
  );
}

/**
 * With minWidth 0 the input can become narrower than its content and share the row with the icon.
 * It grows up to a height of 96 and no further. The auto margin on ask takes up the free width,
 * which keeps the button at the right even when Clear isn't drawn.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    box: {
      gap: space.s,
      padding: space.m,
      borderColor: theme.borderStrong,
    },
    icon: { marginTop: space.xs },
    input: {
      ...font.body,
      flex: 1,
      minWidth: 0,
      maxHeight: 96,
      paddingVertical: space.xs,
      textAlignVertical: "top",
      color: theme.text,
      outlineStyle: "none" as never,
      // The phone's fields grow by themselves, the browser's have to be told.
      ...({ fieldSizing: "content" } as object),
    },
    ask: { marginLeft: "auto" },
  });
