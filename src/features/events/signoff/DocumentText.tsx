import { ScrollView, StyleSheet } from "react-native";
import { Button } from "@/ui/Button";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type DocumentTextProps = {
  text: string | null | undefined;
  /** For a document that is only to be read. */
  onContinue?: () => void;
};

/** What is to be read. It scrolls by itself, so that the form below stays in reach. */
export function DocumentText({ text, onContinue }: DocumentTextProps) {
  const styles = useThemedStyles(makeStyles);
  return (
    <>
      {!!text && (
        <ScrollView nestedScrollEnabled style={styles.panel} contentContainerStyle={styles.text}>
          <Txt kind="small">{text}</Txt>
        </ScrollView>
      )}
      {onContinue && <Button label="Continue" onPress={onContinue} />}
    </>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    panel: {
      flexGrow: 0,
      maxHeight: 240,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
    },
    text: { padding: space.m },
  });
