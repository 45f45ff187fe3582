/*
 * Describes how tournaments, phases and matches are stored, and turns them into the shapes the API
 * answers with. Stored matches point directly at the matches that follow them, so the conversions
 * leave those links and other bookkeeping out. Wins, losses and points aren't stored with a player
 * but counted from the matches whenever they are asked for.
 */
import type {
  Advancement,
  DealtChart,
  MatchScores,
  PhaseConfig,
  PlayedChart,
  Tournament,
  TournamentMatch,
  TournamentMatchDetail,
  TournamentPhase,
  TournamentPlacing,
  TournamentPlayer,
} from "@/api/records/tournaments";
import { parseConfig } from "@/kit/tournament/parseConfig";
import type { Account } from "../accounts.ts";
import { pumbilityOf } from "../users.ts";
import type { World } from "../world.ts";

/** A player on a roster. */
export type Entry = { id: number; account: Account; seed: number | null };

/**
 * These are the names of the match's own fields, so that a player can be seated with match[side].
 */
export type Side = "player1_id" | "player2_id";

/** Where a player goes after a match. */
export type Way = { match: StoredMatch; side: Side };

export type StoredMatch = Pick<
  TournamentMatch,
  | "match_type"
  | "round_number"
  | "schedule_order"
  | "pool_id"
  | "bracket"
  | "bracket_round"
  | "bracket_position"
  | "gauntlet_order"
> & {
  id: number;
  phase_id: number;
  /**
   * Goes from WAITING through PENDING, VETOING and READY to COMPLETED. A match that lacks a player
   * once both sides are decided becomes a BYE instead. Timed sessions begin as READY and end as
   * BYE.
   */
  status: "WAITING" | "PENDING" | "VETOING" | "READY" | "COMPLETED" | "BYE";
  is_bye: boolean;
  /**
   * The id of a roster entry, not of an account. It is null while undecided, and stays null if
   * nobody comes.
   */
  player1_id: number | null;
  player2_id: number | null;
  winner_id: number | null;
  difficulty_min: number;
  difficulty_max: number;
  best_of: 1 | 3;
  drawn_songs: DealtChart[];
  /**
   * In the order they were struck: the first one tells who makes the remaining strikes.
   */
  vetoed_songs: { song_id: number; player_id: number }[];
  played_songs: PlayedChart[];
  scores: MatchScores | null;
  /** How many of its players aren't decided yet. */
  awaited: number;
  /**
   * Refers to the stored match itself, so seating someone changes that very object. A copy put in
   * its place wouldn't get the player.
   */
  winnerTo?: Way;
  loserTo?: Way;
  /** When it moves on by itself. */
  settlesAt?: number;
};

export type StoredPhase = {
  id: number;
  phase_order: number;
  format: string;
  name: string;
  status: "PENDING" | "ACTIVE" | "COMPLETED";
  config: PhaseConfig;
  advancement: Advancement;
  /** Who plays in it, the best first. Known once it starts. */
  entries: Entry[];
  matches: StoredMatch[];
  /**
   * Empty until the phase is completed, then the best first.
   */
  placings: TournamentPlacing[];
};

export type StoredTournament = {
  id: number;
  name: string | null;
  avatar: string | null;
  poster_bg: string | null;
  date: string | null;
  location: string | null;
  phase: string;
  format_summary?: string;
  config: Tournament["config"];
  current_round?: number;
  total_rounds: number;
  isArchived: boolean;
  /** Who added it, and when. Seeded ones were always there. */
  opened?: { by: string; at: number };
  entries: Entry[];
  phases: StoredPhase[];
};

/** The settings of the whole tournament. */
export const settingsOf = ({ config }: StoredTournament) => parseConfig(config) ?? {};

/** Whether only administrators may know yet who plays. */
export const isSealed = (tournament: StoredTournament) =>
  tournament.phase === "SETUP" && !!settingsOf(tournament).hide_rosters_until_start;

/**
 * Sorts a copy, so the stored list keeps the order in which phases were added.
 */
export const phasesOf = ({ phases }: StoredTournament) =>
  phases.toSorted((a, b) => a.phase_order - b.phase_order);

export const allMatchesOf = (tournament: StoredTournament) =>
  phasesOf(tournament).flatMap(({ matches }) => matches);

export const isIn = (match: StoredMatch, { id }: Entry) =>
  [match.player1_id, match.player2_id].includes(id);

/** What a player has won and lost in these matches. Points are those of timed sessions. */
export function recordIn(matches: readonly StoredMatch[], entry: Entry) {
  const own = matches.filter((match) => isIn(match, entry));
  const over = own.filter(({ status }) => status === "COMPLETED");
  // A shared win counts for both players and is a loss for neither. Of three completed matches,
  // one won, one shared and one lost make 2 wins and 1 loss.
  const wins = over.filter(({ winner_id, scores }) => scores?.shared_win || winner_id === entry.id);
  // Taken from all own matches and not just completed ones, because a timed session ends as a bye.
  const points = own
    .filter(({ match_type }) => match_type === "hour_of_power")
    .reduce((sum, { scores }) => sum + Number(scores?.p1_total ?? 0), 0);
  return { wins: wins.length, losses: over.length - wins.length, points };
}

/**
 * Here id is the roster entry and user_id the account. Without a record, the fields for wins,
 * losses and points are left out.
 */
export const asPlayer = (
  world: World,
  { id, account, seed }: Entry,
  record?: ReturnType<typeof recordIn>,
): TournamentPlayer => ({
  id,
  user_id: account.id,
  name: account.username,
  avatar: account.avatar,
  nationality: account.nationality,
  skill_title: account.skill_title,
  pumbility: Math.round(pumbilityOf(world, account)),
  seed_rank: seed,
  ...record,
});

export const rosterOf = (world: World, tournament: StoredTournament) =>
  tournament.entries.map((entry) =>
    asPlayer(world, entry, recordIn(allMatchesOf(tournament), entry)),
  );

/** By format, and "final". Stored once it is over. */
function snapshotsOf(tournament: StoredTournament) {
  const phases = phasesOf(tournament);
  const final = phases.at(-1)?.placings;
  if (tournament.phase !== "COMPLETED" || !final) return null;
  // Phases of the same format share a key, and the later one's placings remain.
  return { ...Object.fromEntries(phases.map(({ format, placings }) => [format, placings])), final };
}

export function asTournament(tournament: StoredTournament): Tournament {
  // Takes out what isn't told as it is stored; everything else passes through, so a new stored
  // field shows up in answers unless it is named here.
  const { isArchived, opened, entries, phases, ...told } = tournament;
  return {
    ...told,
    primary_format: phasesOf(tournament)[0]?.format,
    placement_snapshots: snapshotsOf(tournament),
  };
}

/**
 * While the roster is sealed the preview is empty, but the number of participants is still told.
 */
export const asListed = (tournament: StoredTournament): Tournament => ({
  ...asTournament(tournament),
  phase_count: tournament.phases.length,
  participant_count: tournament.entries.length,
  participant_preview: (isSealed(tournament) ? [] : tournament.entries)
    .slice(0, 6)
    .map(({ account }) => ({ name: account.username, avatar: account.avatar })),
});

export const asPhase = (
  { id }: StoredTournament,
  { entries, matches, placings, ...told }: StoredPhase,
): TournamentPhase => ({
  ...told,
  tournament_id: id,
  placement_snapshots: placings.length > 0 ? { placings } : null,
});

export function asMatch({ id }: StoredTournament, match: StoredMatch): TournamentMatch {
  // The links have to go, as each would bring along the stored matches after it. Cards and strikes
  // are added back for the detailed view only.
  const { best_of, drawn_songs, vetoed_songs, awaited, winnerTo, loserTo, settlesAt, ...told } =
    match;
  return { ...told, tournament_id: id };
}

export function asDetailedMatch(
  world: World,
  tournament: StoredTournament,
  match: StoredMatch,
): TournamentMatchDetail {
  // Gives null for a side without a player, and for an entry that is no longer on the roster. The
  // record spans all phases, not just the one of this match.
  const find = (id: number | null) => {
    const entry = tournament.entries.find((each) => each.id === id);
    return entry ? asPlayer(world, entry, recordIn(allMatchesOf(tournament), entry)) : null;
  };
  return {
    ...asMatch(tournament, match),
    player1: find(match.player1_id),
    player2: find(match.player2_id),
    drawn_songs: match.drawn_songs,
    vetoed_songs: match.vetoed_songs,
    match_rules: { best_of: match.best_of },
  };
}
