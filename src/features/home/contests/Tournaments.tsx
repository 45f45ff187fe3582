/*
 * Lists the dashboard's tournaments as links, in the order they come. Unlike the battles they
 * aren't filtered, so completed ones appear too, marked by a flag and, where placements are known,
 * with a row of medals.
 */
import type { Tournament } from "@/api/records/tournaments";
import { formatDate } from "@/lib/time/dates";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Pill } from "@/ui/Pill";
import { Row } from "@/ui/Row";
import { ContestRow, ContestSection } from "./ContestSection";
import { isCompleted, podiumOf, roundBadge } from "./contests";

const mostRows = 10;
/**
 * Taken by position in the podium and not by rank: tied players get different medals, and a third
 * entry without a rank still gets bronze.
 */
const PODIUM_MEDALS = ["🥇", "🥈", "🥉"];

export function Tournaments({ tournaments }: { tournaments: readonly Tournament[] }) {
  if (tournaments.length === 0) return null;
  return (
    <ContestSection title="Tournaments" count={tournaments.length}>
      {tournaments.slice(0, mostRows).map((tournament) => (
        <TournamentRow key={tournament.id} t={tournament} />
      ))}
    </ContestSection>
  );
}

function TournamentRow({ t }: { t: Tournament }) {
  // Snapshots that can't be read give an empty podium, and the row of medals is left out.
  const podium = podiumOf(t.placement_snapshots);
  return (
    <ContestRow
      title={`${isCompleted(t) ? "🏁 " : ""}${t.name ?? ""}`}
      details={[t.phase, t.location, formatDate(t.date)]}
      badge={roundBadge(t)}
      onPress={() => openPath(links.tournament(t.id))}
    >
      {podium.length > 0 && (
        <Row gap="xs" wrap>
          {podium.map(({ name }, place) => (
            <Pill key={PODIUM_MEDALS[place]} color="textMuted">
              {`${PODIUM_MEDALS[place]} ${name || "—"}`}
            </Pill>
          ))}
        </Row>
      )}
    </ContestRow>
  );
}
