/*
 * Shows a card with the practice event and a progress row for each of its tournaments, for a
 * signed-in player. The viewer's id goes into the query, and the card appears once its answer
 * holds an event and a tournament list. Pressing it opens the practice page.
 */
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { Card } from "@/ui/Card";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { practiceSummaryQuery } from "./queries";
import { TournamentProgress } from "./TournamentProgress";

/** How much of a speed tournament's song list the player has played. */
export function B1gOneSummary() {
  const { user } = useAuth();
  const { data } = usePageQuery(practiceSummaryQuery(user?.id));
  const { event, tournaments } = data ?? {};
  // Loading, a failed first load and an answer without an event all show nothing. An empty
  // tournament list passes this test: the card then appears without progress rows.
  if (!user || !event || !tournaments) return null;
  const { name = "", location = "", song_list_version: version = "" } = event;
  return (
    <Card
      onPress={() => openPath(links.practice())}
      eyebrow="TOURNAMENT PRACTICE"
      right={
        <Txt kind="small" weight="700" color="accent">
          Practise →
        </Txt>
      }
    >
      <Column gap="xxs">
        <Txt kind="title">{name}</Txt>
        <Txt kind="small" color="textMuted">{`${location} · song list ${version}`}</Txt>
      </Column>
      {tournaments.length > 0 && (
        <Column gap="s">
          {tournaments.map((tournament) => (
            <TournamentProgress key={tournament.key} tournament={tournament} />
          ))}
        </Column>
      )}
      <Txt kind="caption" color="textDim">
        Songs you have a score on, by tournament.
      </Txt>
    </Card>
  );
}
