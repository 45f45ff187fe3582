import type { ComponentType } from "react";
import { Card } from "@/ui/Card";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Section } from "@/ui/Section";

type CompetitionListProps<T> = {
  title: string;
  entries: readonly T[];
  /** How many are shown. All are counted. */
  most: number;
  Entry: ComponentType<{ entry: T }>;
};

export function CompetitionList<T>({ title, entries, most, Entry }: CompetitionListProps<T>) {
  if (entries.length === 0) return null;
  return (
    <Section title={title} count={entries.length}>
      <Card padded={false}>
        {entries.slice(0, most).map((entry, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: rows keep nothing, and ids of two lists may be equal
          <QuietBoundary key={place}>
            <Entry entry={entry} />
          </QuietBoundary>
        ))}
      </Card>
    </Section>
  );
}
