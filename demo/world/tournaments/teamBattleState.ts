/*
 * Builds the picture of a team battle that one viewer receives, computed afresh from its teams and
 * rounds on each call. What the viewer may see is settled first, then applied while rounds, teams
 * and sets are mapped to plain records. Nothing here changes the battle.
 */
import type { TeamBattleMember, TeamBattleRound, TeamBattleState } from "@/api/records/teamBattle";
import { isAdmin } from "@/shell/access";
import type { Account } from "../accounts.ts";
import type { World } from "../world.ts";
import { type Entry, isSealed } from "./records.ts";
import {
  activeRound,
  type Battle,
  captainOf,
  currentSet,
  isCloser,
  membersOf,
  type Round,
  rulesOf,
  setsOf,
  type Team,
  usedIn,
} from "./teamBattle.ts";

/**
 * The id is that of the tournament entry, not of the account.
 */
const asMember = ({ id, account }: Entry): TeamBattleMember => ({
  id,
  name: account.username,
  avatar: account.avatar,
  skill_title: account.skill_title,
});

/**
 * Goes through captainOf, so a captain who has left the tournament no longer counts.
 */
export const isCaptain = (battle: Battle, team: Team, account: Account) =>
  captainOf(battle, team)?.account === account;

/** The battle as this account may see it: picks stay sealed from the other side until both are confirmed. */
export function stateFor(world: World, battle: Battle, viewer: Account): TeamBattleState {
  // Operators see hidden rosters and sealed picks alike. A viewer on neither team has no own side
  // and gets a null team_id.
  const { tournament, teams, rounds } = battle;
  const isOperator = isAdmin(viewer);
  const isHidden = !isOperator && isSealed(tournament);
  const own = teams.find((team) =>
    membersOf(battle, team).some(({ account }) => account === viewer),
  );
  const sets = setsOf(battle);
  const wonBy = (team: Team) => sets.filter(({ winner }) => winner === team).length;

  const selectionsIn = (round: Round) =>
    teams.map((team) => {
      const { players = [], isLocked = false, score = null } = round.picks.get(team.id) ?? {};
      // While picking, a team's choice shows only to its captain and operators, not to its other
      // members. The lock and score below are sent regardless.
      const mayKnow = isOperator || round.status !== "PICKING" || isCaptain(battle, team, viewer);
      // Players whose account is gone are dropped before the two are taken apart, so a remaining
      // partner moves up into the first place.
      const [player, partner] = players
        .filter(({ account }) => mayKnow && world.account(account.id))
        .map(asMember);
      return { team_id: team.id, player, partner, locked: isLocked, score };
    });
  // The round number is the position in the list, so it closes up after a void. If game 1 of three
  // is voided and replayed, it returns as round 3, still with game number 1.
  const asRound = (round: Round, index: number): TeamBattleRound => ({
    id: round.id,
    round_number: index + 1,
    set_number: round.set,
    game_number: round.game,
    is_coop_closer: isCloser(battle, round),
    status: round.status,
    chart: round.chart,
    selections: selectionsIn(round),
    winner_team_id: round.winner?.id ?? null,
    result_type: round.status !== "COMPLETED" ? null : round.winner ? "win" : "draw",
  });
  // Sets won and single games won are counted separately; drawn games add to neither.
  const asTeam = (team: Team) => {
    const used = usedIn(battle, team);
    return {
      id: team.id,
      team_key: team.team_key,
      name: team.name,
      wins: wonBy(team),
      game_wins: rounds.filter(({ winner }) => winner === team).length,
      members: (isHidden ? [] : membersOf(battle, team)).map((member) => ({
        ...asMember(member),
        is_captain: member === team.captain,
        used: used.has(member),
      })),
    };
  };
  // Draws are counted among these only, since an unfinished round has no winner either.
  const completed = rounds.filter(({ status }) => status === "COMPLETED");
  // Sets without rounds are left out. Sudden death is needed once all regular games are completed
  // with equal wins, such as 2–2 and a draw in five; a sixth game with a winner then decides the
  // set.
  return {
    tournament: { phase: tournament.phase },
    rules: rulesOf(battle),
    teams: teams.map(asTeam),
    sets: sets
      .filter((set) => set.rounds.length > 0)
      .map((set) => ({
        set_number: set.number,
        wins: set.wins,
        winner_team_id: set.winner?.id ?? null,
        game_round_ids: set.rounds.map(({ id }) => id),
        needs_sudden_death: set.isLevel,
      })),
    rounds: rounds.map(asRound),
    active_round_id: activeRound(battle)?.id ?? null,
    active_set_number: currentSet(battle)?.number ?? null,
    completed_rounds: completed.length,
    draws: completed.filter(({ winner }) => !winner).length,
    roster_hidden: isHidden,
    viewer: {
      is_admin: isOperator,
      is_captain: !!own && isCaptain(battle, own, viewer),
      team_id: own?.id ?? null,
    },
  };
}
