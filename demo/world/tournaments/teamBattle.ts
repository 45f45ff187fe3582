import type { DealtChart } from "@/api/records/tournaments";
import { dealCharts } from "../charts/dealt.ts";
import { createIds } from "../ids.ts";
import type { Dealer } from "./matches.ts";
import { type Entry, type StoredTournament, settingsOf } from "./records.ts";

export type Team = {
  id: number;
  team_key: string;
  name: string;
  members: Entry[];
  captain?: Entry;
};

type Pick = { players: Entry[]; isLocked: boolean; score: number | null };

export type Round = {
  id: number;
  set: number;
  game: number;
  status: "PICKING" | "REVEALED" | "COMPLETED";
  chart: DealtChart;
  /** By team id. */
  picks: Map<number, Pick>;
  winner: Team | null;
};

/** All else follows from its teams and rounds, so that a void has nothing to take back. */
export type Battle = {
  tournament: StoredTournament;
  teams: [Team, Team];
  rounds: Round[];
  nextRound: () => number;
};

const battles = new WeakMap<StoredTournament, Battle>();

export function battleOf(tournament: StoredTournament): Battle {
  const known = battles.get(tournament);
  if (known) return known;
  const nextTeam = createIds("battle team");
  const team = (team_key: string, name: string): Team => ({
    id: nextTeam(),
    team_key,
    name,
    members: [],
  });
  const battle: Battle = {
    tournament,
    teams: [team("hbr", "Harbour side"), team("hil", "Hill side")],
    rounds: [],
    nextRound: createIds("battle round"),
  };
  battles.set(tournament, battle);
  return battle;
}

export function rulesOf({ tournament }: Battle) {
  const { team_size, set_count, difficulty_min = 18, difficulty_max = 22 } = settingsOf(tournament);
  const size = team_size || 4;
  return {
    team_size: size,
    // Everybody once, then the closer.
    games_per_set: size + 1,
    set_count: set_count || 5,
    draw: { level_min: difficulty_min, level_max: difficulty_max, coop_players: 2 },
  };
}

/** Without those who have left the tournament since. */
export const membersOf = ({ tournament }: Battle, { members }: Team) =>
  members.filter((member) => tournament.entries.includes(member));

/** The captaincy ends when the captain leaves, even if the same player comes back on the other side. */
export const captainOf = (battle: Battle, team: Team) =>
  membersOf(battle, team).find((member) => member === team.captain);

export const isFull = (battle: Battle, team: Team) =>
  membersOf(battle, team).length >= rulesOf(battle).team_size;

export const isCloser = (battle: Battle, { game }: Round) => game === rulesOf(battle).games_per_set;

export const activeRound = ({ rounds }: Battle) =>
  rounds.find(({ status }) => status !== "COMPLETED");

const winsIn = (rounds: readonly Round[], team: Team) =>
  rounds.filter(({ winner }) => winner === team).length;

function readSet(battle: Battle, number: number) {
  const [left, right] = battle.teams;
  const rounds = battle.rounds
    .filter(({ set }) => set === number)
    .toSorted((a, b) => a.game - b.game);
  const leadIn = (games: readonly Round[]) => winsIn(games, left) - winsIn(games, right);
  const { games_per_set } = rulesOf(battle);
  const regular = rounds.filter(({ game }) => game <= games_per_set);
  const played = regular.filter(({ status }) => status === "COMPLETED");
  const isPlayed = played.length === games_per_set;
  // A regular game that was voided and played anew may decide a set that had gone to sudden death.
  const lead = leadIn(regular) || leadIn(rounds);
  return {
    number,
    rounds,
    wins: { [left.id]: winsIn(rounds, left), [right.id]: winsIn(rounds, right) },
    winner: isPlayed && lead !== 0 ? (lead > 0 ? left : right) : null,
    isLevel: isPlayed && lead === 0,
  };
}

export const setsOf = (battle: Battle) =>
  Array.from({ length: rulesOf(battle).set_count }, (_, index) => readSet(battle, index + 1));

/** The set in play. None once the battle is over. */
export function currentSet(battle: Battle) {
  const active = activeRound(battle);
  return setsOf(battle).find(({ number, winner }) => (active ? number === active.set : !winner));
}

/** The first game without a round, as a void may have left a gap. */
function nextGame(rounds: readonly Round[]) {
  const gap = rounds.findIndex(({ game }, index) => game !== index + 1);
  return (gap < 0 ? rounds.length : gap) + 1;
}

/** Who has been fielded in the set in play. Everybody may enter again for sudden death. */
export function usedIn(battle: Battle, team: Team) {
  const used = new Set<Entry>();
  const set = currentSet(battle);
  if (!set) return used;
  const closer = rulesOf(battle).games_per_set;
  const isSudden = (activeRound(battle)?.game ?? nextGame(set.rounds)) > closer;
  const members = membersOf(battle, team);
  for (const { game, status, picks } of set.rounds) {
    // A sealed pick must not show here either.
    if (status === "PICKING" || game === closer || game > closer !== isSudden) continue;
    for (const player of picks.get(team.id)?.players ?? []) used.add(player);
    if (isSudden && members.every((member) => used.has(member))) used.clear();
  }
  return used;
}

/** Starts the next game. False if there is no chart left. */
export function drawRound(dealer: Dealer, battle: Battle) {
  const set = currentSet(battle);
  if (!set) return false;
  const { games_per_set, draw } = rulesOf(battle);
  const game = nextGame(set.rounds);
  const deck =
    game === games_per_set
      ? { lowest: draw.coop_players, highest: draw.coop_players, modes: ["CoOp"] }
      : { lowest: draw.level_min, highest: draw.level_max };
  const without = battle.rounds.map(({ chart }) => chart.id);
  const [chart] = dealCharts(dealer, 1, { ...deck, without });
  if (!chart) return false;
  battle.rounds.push({
    id: battle.nextRound(),
    set: set.number,
    game,
    status: "PICKING",
    chart,
    picks: new Map(),
    winner: null,
  });
  battle.tournament.phase = "ACTIVE";
  return true;
}

/** Why a team can't field these players. */
export function faultInPick(battle: Battle, round: Round, team: Team, players: readonly Entry[]) {
  const members = membersOf(battle, team);
  const used = usedIn(battle, team);
  const isPair = isCloser(battle, round);
  if (round.status !== "PICKING") return "Both picks are revealed already";
  if (round.picks.get(team.id)?.isLocked) return "This pick is confirmed already";
  if (new Set(players).size !== (isPair ? 2 : 1)) {
    return isPair ? "The closer takes two players" : "Only one player enters this game";
  }
  if (!players.every((player) => members.includes(player))) return "They aren’t on this team";
  const spent = !isPair && players.find((player) => used.has(player));
  return spent ? `${spent.account.username} has already played in this set` : undefined;
}

export const field = ({ picks }: Round, team: Team, players: Entry[]) =>
  void picks.set(team.id, { players, isLocked: false, score: null });

/** Confirms a pick. The second one reveals both. False if there is none to confirm. */
export function lock(battle: Battle, round: Round, team: Team) {
  const pick = round.picks.get(team.id);
  if (!pick || pick.isLocked || round.status !== "PICKING") return false;
  const members = membersOf(battle, team);
  if (!pick.players.every((player) => members.includes(player))) return false;
  pick.isLocked = true;
  if (battle.teams.every(({ id }) => round.picks.get(id)?.isLocked)) round.status = "REVEALED";
  return true;
}

/** Ends the battle with its last set, or takes it up again after a void. */
const settle = (battle: Battle) => {
  battle.tournament.phase = currentSet(battle) ? "ACTIVE" : "COMPLETED";
};

export function record(
  battle: Battle,
  round: Round,
  winner: Team | null,
  scores: Readonly<Record<string, number | null>>,
) {
  round.status = "COMPLETED";
  round.winner = winner;
  for (const [team, pick] of round.picks) pick.score = scores[team] ?? null;
  settle(battle);
}

export function voidRound(battle: Battle, round: Round) {
  battle.rounds = battle.rounds.filter((each) => each !== round);
  settle(battle);
}

/** Takes a player off a team. What they have played stands. */
export function leave(battle: Battle, team: Team, player: Entry) {
  team.members = team.members.filter((member) => member !== player);
  if (team.captain === player) team.captain = undefined;
  const round = activeRound(battle);
  const isPicked = round?.picks.get(team.id)?.players.includes(player);
  if (isPicked && round?.status === "PICKING") round.picks.delete(team.id);
}
