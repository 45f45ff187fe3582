/*
 * Lists the viewer's plays, newest first, with a button that switches between the first few and
 * all of them. A play without an id is keyed by its place in the list.
 */
import { useState } from "react";
import type { ChartPlayRecord } from "@/api/records/songs";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Section } from "@/ui/Section";
import { HistoryRow } from "./HistoryRow";
import { newestFirst } from "./scores";

const shownAtFirst = 5;

type HistorySectionProps = {
  history: readonly ChartPlayRecord[];
  onRowPress: (play: ChartPlayRecord) => void;
};

/** The viewer's plays of the chart: the latest few, or all of them on request. */
export function HistorySection({ history, onRowPress }: HistorySectionProps) {
  const [expanded, setExpanded] = useState(false);
  // With 12 plays the button offers 7 more; with 5 or fewer this is zero or negative and there is
  // no button.
  const more = history.length - shownAtFirst;
  // Sorting has to come before the cut, or a recent play further down would be missed. An end of
  // undefined keeps the whole list.
  const rows = newestFirst(history).slice(0, expanded ? undefined : shownAtFirst);
  return (
    <Section title="HISTORY" count={history.length}>
      <Card padded={false}>
        {rows.map((row, index) => (
          <QuietBoundary key={row.id ?? `at ${index}`}>
            <HistoryRow row={row} onPress={() => onRowPress(row)} />
          </QuietBoundary>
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
