import { useState } from "react";
import type { ChartPlayRecord } from "@/api/records/songs";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Section } from "@/ui/Section";
import { HistoryRow } from "./HistoryRow";
import { newestFirst } from "./scores";

const shownAtFirst = 5;

type HistorySectionProps = {
  history: readonly ChartPlayRecord[];
  onRowPress: (play: ChartPlayRecord) => void;
};

/** The viewer's plays of the chart, the last few until all are asked for. */
export function HistorySection({ history, onRowPress }: HistorySectionProps) {
  const [expanded, setExpanded] = useState(false);
  const more = history.length - shownAtFirst;
  const rows = newestFirst(history).slice(0, expanded ? undefined : shownAtFirst);
  return (
    <Section title="HISTORY" count={history.length}>
      <Card padded={false}>
        {rows.map((row, index) => (
          <HistoryRow key={row.id ?? `at ${index}`} row={row} onPress={() => onRowPress(row)} />
        ))}
      </Card>
      {more > 0 && (
        <Button
          variant="text"
          label={expanded ? "Show less" : `Show ${more} more`}
          onPress={() => setExpanded(!expanded)}
        />
      )}
    </Section>
  );
}
