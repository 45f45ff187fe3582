/*
 * Turns the phase of a search into one line: nothing for "new", the error with a retry for
 * "failed", a spinner while asking or searching, and the count with the service's notes once
 * answered.
 */
import { ActivityIndicator, StyleSheet } from "react-native";
import { Outcome } from "@/ui/Outcome";
import { Row } from "@/ui/Row";
import { ErrorLine } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { countText } from "../answer";
import type { SearchState } from "../search";

type TotalsProps = { state: SearchState; onRetry: () => void };

/** How much was found and what the service says of it, or what went wrong. */
export function Totals({ state, onRetry }: TotalsProps) {
  const { theme } = useTheme();
  const { phase, answer, rows, error } = state;
  // Keeps the count of an earlier answer from showing beside the spinner while a new search runs.
  const isAnswered = phase === "answered" && !!answer;
  if (phase === "new") return null;
  if (phase === "failed") return <ErrorLine error={error} fallback={error} onRetry={onRetry} />;
  // The same countText result is drawn and given to Outcome as its spoken text, so both have to
  // change together.
  return (
    <Row gap="s" wrap>
      {(phase === "asking" || phase === "searching") && (
        <ActivityIndicator size="small" color={theme.spinner} accessibilityLabel="Searching" />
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
    </Row>
  );
}

const styles = StyleSheet.create({ shrink: { flexShrink: 1 } });
