import { ActivityIndicator } from "react-native";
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
        <Txt kind="small" weight="700" color="textMuted" tabular>
          {countText(rows.length, answer)}
        </Txt>
      )}
      {isAnswered &&
        answer.meta.notes?.map((note) => (
          <Txt key={note} kind="caption" color="textDim">
            {note}
          </Txt>
        ))}
      {error !== "" && (
        // A page fails while somebody reads far below.
        <Outcome isError stay={phase === "answered"} spoken={error}>
          <Txt kind="small" color="danger">
            {error}
          </Txt>
        </Outcome>
      )}
    </Row>
  );
}
