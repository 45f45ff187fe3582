/*
 * Loads a team battle and arranges its parts by how far it has come. TeamBattleArena runs the
 * query and hands the loaded state to Arena, which derives the sides, the active round and whether
 * the battle is over. These, along with the viewer's rights, decide which panels appear. The
 * panels change the battle through one shared set of actions.
 */
import type { TeamBattleState } from "@/api/records/teamBattle";
import type { TournamentPlayer } from "@/api/records/tournaments";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { LoadingState } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { useSameEnd, useSameStatus } from "../queries";
import { BattleScoreboard } from "./BattleScoreboard";
import { activeRound, isOver } from "./battle";
import { DrawDeck } from "./DrawDeck";
import { FinalResult } from "./FinalResult";
import { LiveRound } from "./LiveRound";
import { teamBattleQuery } from "./queries";
import { RosterStrip } from "./RosterStrip";
import { RosterTools } from "./RosterTools";
import { RoundHistory } from "./RoundHistory";
import { SetTracker } from "./SetTracker";
import { SetupBoard } from "./SetupBoard";
import { sidesOf } from "./sides";
import { useBattleActions } from "./useBattleActions";

type TeamBattleArenaProps = {
  tournamentId: string;
  /** The status that the rest of the page shows. */
  phase: string | null | undefined;
  /** The tournament's roster. Missing until it is known. */
  players?: readonly TournamentPlayer[];
  /** Opens the sheet that changes it. */
  onManageRoster: () => void;
};

/** Two teams against each other, with sealed picks. Its operator and captains act here, and everybody else watches. */
export function TeamBattleArena(props: TeamBattleArenaProps) {
  const query = usePageQuery(teamBattleQuery(props.tournamentId));
  useSameEnd(props.tournamentId, query);
  return (
    <QueryView
      query={query}
      quietRefresh
      errorText="Could not load the team battle."
      loading={
        <Card>
          <LoadingState />
        </Card>
      }
    >
      {(state) => <Arena {...props} state={state} />}
    </QueryView>
  );
}

/**
 * The outer props plus a state that is certain to be loaded, so Arena needs no case for missing
 * data.
 */
type ArenaProps = TeamBattleArenaProps & { state: TeamBattleState };

function Arena({ tournamentId, phase, players, onManageRoster, state }: ArenaProps) {
  // Created once for all panels, so that the setup board is also busy when the action was started
  // from another one.
  const actions = useBattleActions(tournamentId);
  useSameStatus(phase, state.tournament.phase);
  const { rules, rounds, teams, viewer, roster_hidden } = state;
  const sides = sidesOf(teams);
  // Undefined between rounds, and also when the active id matches no round. In both cases the draw
  // deck takes the place of the live round, unless the battle is over.
  const round = activeRound(state);
  const over = isOver(state);
  // What the setup board and the roster tools have in common. Only one of them is ever shown.
  const board = { state, players, onManageRoster };
  // An operator sees the setup board until the first round exists and the roster tools afterwards,
  // and neither once the battle is over. Before the first draw, the draw deck stands below the
  // setup board. The history gets its void action only for an operator, and undefined for
  // everybody else.
  return (
    <Column gap="m">
      <BattleScoreboard state={state} />
      <SetTracker state={state} />
      {sides.map((side) => (
        <RosterStrip
          key={side.team.id}
          side={side}
          teamSize={rules.team_size}
          hidden={roster_hidden}
        />
      ))}
      {!!viewer.is_admin && !over && rounds.length === 0 && (
        <SetupBoard
          {...board}
          busy={actions.isBusy}
          onAssign={actions.assign}
          onRemove={actions.remove}
          onAppoint={actions.appoint}
        />
      )}
      {!round && !over && <DrawDeck state={state} actions={actions} />}
      {round && <LiveRound state={state} round={round} actions={actions} />}
      {!!viewer.is_admin && !over && rounds.length > 0 && (
        <RosterTools {...board} actions={actions} />
      )}
      {over && <FinalResult state={state} />}
      <RoundHistory
        rounds={rounds}
        sides={sides}
        onVoid={viewer.is_admin ? actions.discardCompleted : undefined}
      />
    </Column>
  );
}
