/*
 * Lists the last plays of a chart, taking them from the end of a history that runs from oldest to
 * newest.
 */
import type { B1gOnePlay } from "@/api/records/practice";
import { Column } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { PlayResult } from "./PlayResult";

const most = 8;

/** The newest plays, latest first. */
export function RecentPlays({ history }: { history: readonly B1gOnePlay[] }) {
  if (!history.length) return null;
  // Of 10 plays, the third to the tenth are kept and the tenth comes first. reverse changes only
  // the copy that slice made, not the history.
  return (
    <Section title="RECENT PLAYS">
      <Column gap="s">
        {history
          .slice(-most)
          .reverse()
          .map((play, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: plays have no id here
            <PlayResult key={place} play={play} day={play.played_at} />
          ))}
      </Column>
    </Section>
  );
}
