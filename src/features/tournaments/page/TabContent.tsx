/*
 * Picks what stands below the tab bar from the key of the chosen tab. Three keys are fixed, for
 * the discussion, the roster and the final standings; any other is looked up among the stages. The
 * lists come in already read, and presses on a match or player go back up to the page, which owns
 * the sheets.
 */
import type {
  Tournament,
  TournamentMatch,
  TournamentPhase,
  TournamentPlayer,
} from "@/api/records/tournaments";
import { matchesOf } from "@/kit/tournament/matchFacts";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { FormatView } from "../formats/FormatView";
import { FinalStandingsView } from "../formats/standings/FinalStandingsView";
import { TournamentDiscussion } from "./discussion/TournamentDiscussion";
import { PhaseRuleCard } from "./PhaseRuleCard";
import { phaseOfTab } from "./stages";
import { TournamentRoster } from "./TournamentRoster";

type TabContentProps = {
  tab: string;
  tournamentId: string;
  tournament: Tournament;
  phases: readonly TournamentPhase[];
  players: readonly TournamentPlayer[];
  matches: readonly TournamentMatch[];
  onMatchPress: (match: TournamentMatch) => void;
  onPlayerPress: (player: TournamentPlayer) => void;
  /** For administrators only. */
  onManageRoster?: () => void;
};

/** The roster, the result, the discussion, or one of the stages. */
export function TabContent(props: TabContentProps) {
  // What stays in facts is handed whole to the final standings, so a prop added to TabContentProps
  // goes there too unless it is taken out here.
  const { tab, tournamentId, onManageRoster, onMatchPress, ...facts } = props;
  const { phases, players, matches, onPlayerPress } = facts;
  if (tab === "discussion") return <TournamentDiscussion tournamentId={tournamentId} />;
  if (tab === "players") {
    return (
      <>
        {onManageRoster && (
          <Button
            variant="outline"
            label={`+ Manage roster (${players.length})`}
            onPress={onManageRoster}
          />
        )}
        <TournamentRoster players={players} onPlayerPress={onPlayerPress} />
      </>
    );
  }
  if (tab === "final") return <FinalStandingsView {...facts} />;
  // Has to come after the fixed keys, which are no stages. A key that fits no stage shows nothing.
  const phase = phaseOfTab(phases, tab);
  if (!phase) return null;
  // Only this stage's matches go to the format, but all players. Pressing a match calls back to
  // the page, while running one leaves for the match's own page.
  return (
    <>
      <PhaseRuleCard phase={phase} />
      <FormatView
        phase={phase}
        matches={matchesOf(phase, matches)}
        players={players}
        onMatchPress={onMatchPress}
        onRunMatch={({ id }) => openPath(links.match(id))}
      />
    </>
  );
}
