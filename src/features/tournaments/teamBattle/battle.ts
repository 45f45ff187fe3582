/*
 * Pure functions that work out what a team battle page shows from the state it is given: the
 * running round, a team's pick, wins, the winner, the label of the next draw and who may pick.
 * They neither fetch nor change anything. Missing win counts read as 0, while a lookup without a
 * match gives undefined, which callers have to handle.
 */
import { isSameId } from "@/api/address";
import type {
  TeamBattleMember,
  TeamBattleRound,
  TeamBattleSelection,
  TeamBattleSet,
  TeamBattleState,
  TeamBattleTeam,
} from "@/api/records/teamBattle";

type State = TeamBattleState;

/**
 * With a team_size of 3, teams of 3 and 3 are full and 3 and 2 are not. Without a size the first
 * team sets the measure; if it is empty the measure is 1, so two empty teams don't pass.
 */
export const areTeamsFull = ({ teams, rules }: Pick<State, "teams" | "rules">) =>
  // Without a known size, two teams of the same size are taken for full. The service has the last word.
  teams.length === 2 &&
  teams.every(
    ({ members }) => members.length === (rules.team_size ?? (teams[0]?.members.length || 1)),
  );

export const isOver = ({ tournament }: Pick<State, "tournament">) =>
  tournament.phase === "COMPLETED";

export const activeRound = ({ rounds, active_round_id }: State) =>
  rounds.find(({ id }) => isSameId(id, active_round_id));

export const selectionOf = (
  { selections }: Pick<TeamBattleRound, "selections">,
  team: TeamBattleTeam,
): TeamBattleSelection | undefined => selections.find(({ team_id }) => isSameId(team_id, team.id));

export const winsOf = (team: Pick<TeamBattleTeam, "wins">) => team.wins ?? 0;

/**
 * The wins are keyed by team id as text, hence the String().
 */
export const gamesOf = ({ wins }: Pick<TeamBattleSet, "wins">, team: TeamBattleTeam) =>
  wins?.[String(team.id)] ?? 0;

/** Who has won a battle that is over: nobody if it ended level. */
export function winnerOf({ teams }: Pick<State, "teams">) {
  const [left, right] = teams;
  // With a single team that team is returned, and with none, undefined.
  if (!left || !right) return left;
  // The phase isn't looked at here, so a lead in a running battle would count as a win; ask isOver
  // first.
  if (winsOf(left) === winsOf(right)) return undefined;
  return winsOf(left) > winsOf(right) ? left : right;
}

const setInPlay = ({ sets, active_set_number }: State) =>
  sets.find(({ set_number }) => set_number === active_set_number);

/** The first game without a round, as a void may have left a gap. */
function nextGameNumber(state: State) {
  const ids = setInPlay(state)?.game_round_ids ?? [];
  // A listed round that can't be found, or has no game number, counts by its place in the list.
  const numbers = ids.map(
    (id, index) => state.rounds.find((round) => isSameId(round.id, id))?.game_number ?? index + 1,
  );
  // Games 1 and 3 give 2, games 1 to 3 give 4, and an empty set gives 1.
  let next = 1;
  while (numbers.includes(next)) next++;
  return next;
}

export function drawLabel(state: State) {
  // By default game 5 is the closer and game 6 is sudden death. A setting of 0 also falls back to
  // 5.
  const closer = state.rules.games_per_set || 5;
  const game = nextGameNumber(state);
  const what =
    game === closer ? "THE CO-OP CLOSER" : game > closer ? "SUDDEN DEATH" : `GAME ${game}`;
  return `DRAW ${what} · SET ${state.active_set_number ?? 1}`;
}

type ViewerRole = "operator" | "captain" | "member" | "spectator";

export function viewerRole({ viewer }: Pick<State, "viewer">): ViewerRole {
  // The order matters: an admin who is also a captain counts as operator.
  if (viewer.is_admin) return "operator";
  if (viewer.is_captain) return "captain";
  return viewer.team_id == null ? "spectator" : "member";
}

export function pickingTeams(state: Pick<State, "viewer" | "teams">) {
  const role = viewerRole(state);
  if (role === "operator") return state.teams;
  return role === "captain"
    ? state.teams.filter(({ id }) => isSameId(id, state.viewer.team_id))
    : [];
}

export const nameOf = ({ name }: Pick<TeamBattleMember, "name">) => name || "Player";

/** A captain's name has a star. */
export const starredName = (member: TeamBattleMember) =>
  `${member.is_captain ? "★ " : ""}${nameOf(member)}`;

const modeLetters: Record<string, string> = { CoOp: "CO-OP ", Double: "D" };

/** "S2·G5 · CO-OP 2P". */
export function roundLabel({ set_number, game_number, chart }: TeamBattleRound) {
  // A Double chart of level 18 reads "D18"; a mode that isn't in the table gets "S".
  const { mode = "", level = "" } = chart ?? {};
  const played = `${modeLetters[mode] ?? "S"}${level}${mode === "CoOp" ? "P" : ""}`;
  return set_number && game_number ? `S${set_number}·G${game_number} · ${played}` : played;
}
