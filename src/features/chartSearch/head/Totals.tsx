import { ActivityIndicator, StyleSheet } from "react-native";
import { Outcome } from "@/ui/Outcome";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { countText } from "../answer";
import type { SearchState } from "../search";

/** How much was found, what the service says of it, and what went wrong. */
export function Totals({ state }: { state: SearchState }) {
  const { theme } = useTheme();
  const { phase, answer, rows, error } = state;
  const isAnswered = phase === "answered" && !!answer;
  return (
    <Row gap="s" wrap>
      {(phase === "asking" || phase === "searching") && (
        <ActivityIndicator size="small" color={theme.spinner} aria-label="Searching" />
      )}
      {isAnswered && (
        <Outcome stay spoken={countText(rows.length, answer)} style={styles.shrink}>
          <Txt kind="small" weight="700" color="textMuted" tabular>
            {countText(rows.length, answer)}
          </Txt>
        </Outcome>
      )}
      {isAnswered &&
        answer.meta.notes?.map((note) => (
          <Txt key={note} kind="caption" color="textDim">
            {note}
          </Txt>
        ))}
      {error !== "" && (
        // A page fails while somebody reads far below.
        <Outcome isError stay={phase === "answered"} spoken={error} style={styles.shrink}>
          <Txt kind="small" color="danger">
            {error}
          </Txt>
        </Outcome>
      )}
    </Row>
  );
}

// Either may need several lines.
const styles = StyleSheet.create({ shrink: { flexShrink: 1 } });
