/*
 * Draws the last line of a list from its loading state: an error with a retry, a loading note, the
 * final count, or nothing.
 */
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { ErrorLine } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type ListEndProps = {
  count: number;
  isLoading: boolean;
  isComplete: boolean;
  /** Why the next page is missing. */
  error?: string;
  onRetry?: () => void;
};

/** Says below the last card whether more of them are to come. */
export function ListEnd({ count, isLoading, isComplete, error, onRetry }: ListEndProps) {
  const { theme } = useTheme();
  // Comes first, so a failed page is reported even if isLoading or isComplete is set as well.
  if (error) {
    return (
      <View style={styles.end}>
        <ErrorLine error={error} fallback={error} onRetry={onRetry} />
      </View>
    );
  }
  // Silent while more may follow, and for a complete but empty list. Past this line, not loading
  // means complete with at least one card, so the sentence about the count is true.
  if (!isLoading && !(isComplete && count)) return null;
  return (
    <Row gap="s" justify="center" style={styles.end}>
      {isLoading && <ActivityIndicator size="small" color={theme.spinner} />}
      <Txt kind="small" color="textDim">
        {isLoading ? "Loading more…" : `That is all ${count} of them.`}
      </Txt>
    </Row>
  );
}

const styles = StyleSheet.create({ end: { paddingTop: space.l } });
