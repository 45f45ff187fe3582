/*
 * Turns calls about tournaments into HTTP requests sent through the client that is handed in, one
 * request for each call. Ids go into the address, while longer input goes into the body just as
 * the caller built it, so nothing is checked or worked out on the way. A tournament is addressed
 * directly, but its phases, matches and player entries have routes and ids of their own. A team
 * battle has no id: it is reached by its tournament's id, and its rounds by a further round id.
 * Each team battle call answers with the same state type, so a caller can show the answer instead
 * of reading the battle again.
 */
import { type Id, oneIf, path, withQuery } from "../address";
import type { ApiClient } from "../client";
import type { PumpAnswer } from "../records/moderation";
import type { TeamBattleState } from "../records/teamBattle";
import type {
  Advancement,
  DealtChart,
  PhaseConfig,
  Tournament,
  TournamentConfig,
  TournamentDiscussion,
  TournamentDiscussionMessage,
  TournamentMatch,
  TournamentMatchDetail,
  TournamentPhase,
  TournamentPlayer,
} from "../records/tournaments";

/**
 * The body for both creating and updating. No field is optional, so an update has to carry the
 * unchanged values as well.
 */
export type TournamentSetup = {
  name: string;
  location: string;
  date: string;
  total_rounds: number;
  config: TournamentConfig;
};

/**
 * Shared by `createPhase` and `updatePhase`. The tournament isn't part of it: creating adds
 * `tournament_id`, while updating finds the phase by its own id.
 */
export type PhaseSetup = {
  /** Counted from 1. */
  phase_order: number;
  format: string;
  name: string;
  config: PhaseConfig;
  advancement: Advancement;
};

export type PlayedSong = {
  song_id: Id;
  song: DealtChart;
  title: string;
  mode: string;
  level: number;
  p1_score: number;
  p2_score: number;
  /**
   * Null stands for a song that neither player has won.
   */
  song_winner_id: Id | null;
  /**
   * Can only be true or absent, so an ordinary song leaves the field out instead of setting it to
   * false.
   */
  is_tiebreak?: true;
};

/**
 * The songs and their summary travel side by side. `submitResult` neither derives one from the
 * other nor compares them, so whoever builds this has to keep `scores` in step with
 * `played_songs`.
 */
export type MatchResult = {
  winner_id: Id | null;
  played_songs: PlayedSong[];
  scores: {
    player1_wins: number;
    player2_wins: number;
    p1_total: number;
    p2_total: number;
    tiebreak_count: number;
  };
};

/**
 * `is_draw` and `winner_team_id` are separate fields which the type doesn't tie together, so the
 * caller sets both.
 */
export type TeamBattleResult = {
  winner_team_id: Id | null;
  is_draw: boolean;
  /** By team id. Null if no score was entered. */
  scores: Record<string, number | null>;
};

/** Tournaments with their players, phases, matches, team battles and discussion. */
export const createTournamentsApi = (client: ApiClient) => ({
  list: () => client.request<Tournament[]>("/api/tournaments"),
  archived: () => client.request<Tournament[]>("/api/tournaments/archived"),
  get: (tournamentId: Id) => client.request<Tournament>(path`/api/tournaments/${tournamentId}`),
  create: (tournament: TournamentSetup) =>
    client.request<Tournament>("/api/tournaments", { method: "POST", body: tournament }),
  update: (tournamentId: Id, tournament: TournamentSetup) =>
    client.request<Tournament>(path`/api/tournaments/${tournamentId}`, {
      method: "PUT",
      body: tournament,
    }),
  // Works in both directions: `archive(7)` sends `archived: 1`, and `archive(7, false)` sends 0 to
  // the same route. The flag travels as a number, not as a boolean.
  archive: (tournamentId: Id, archived = true) =>
    client.request(path`/api/tournaments/${tournamentId}/archive`, {
      method: "PUT",
      body: { archived: archived ? 1 : 0 },
    }),
  delete: (tournamentId: Id) =>
    client.request(path`/api/tournaments/${tournamentId}`, { method: "DELETE" }),
  players: (tournamentId: Id) =>
    client.request<TournamentPlayer[]>(path`/api/players/tournament/${tournamentId}`),
  // The route isn't nested under a tournament, so the body has to name both the tournament and the
  // user.
  addPlayer: (player: { tournament_id: Id; user_id: Id }) =>
    client.request<TournamentPlayer>("/api/players", { method: "POST", body: player }),
  // No tournament is sent, so `playerId` alone has to tell which entry goes.
  removePlayer: (playerId: Id) =>
    client.request(path`/api/players/${playerId}`, { method: "DELETE" }),

  phases: (tournamentId: Id) =>
    client.request<TournamentPhase[]>(path`/api/phases/tournament/${tournamentId}`),
  createPhase: (phase: PhaseSetup & { tournament_id: Id }) =>
    client.request<TournamentPhase>("/api/phases", { method: "POST", body: phase }),
  // The answer has no type here, unlike that of `createPhase`. A caller that needs the changed
  // phase reads `phases` again.
  updatePhase: (phaseId: Id, phase: PhaseSetup) =>
    client.request(path`/api/phases/${phaseId}`, { method: "PUT", body: phase }),
  deletePhase: (phaseId: Id) => client.request(path`/api/phases/${phaseId}`, { method: "DELETE" }),
  activatePhase: (phaseId: Id) =>
    client.request(path`/api/phases/${phaseId}/activate`, { method: "POST" }),
  completePhase: (phaseId: Id) =>
    client.request(path`/api/phases/${phaseId}/complete`, { method: "POST" }),
  // `regenerate` travels in the query, not in a body. The options default to an empty object, so a
  // first generation needs nothing but the phase id.
  generatePhaseMatches: (phaseId: Id, { regenerate }: { regenerate?: boolean } = {}) =>
    client.request(
      withQuery(path`/api/matches/phase/${phaseId}/generate`, { regenerate: oneIf(regenerate) }),
      { method: "POST" },
    ),
  createThirdPlaceMatch: (phaseId: Id) =>
    client.request(path`/api/matches/phase/${phaseId}/third-place`, { method: "POST" }),

  matches: (tournamentId: Id) =>
    client.request<TournamentMatch[]>(path`/api/matches/tournament/${tournamentId}`),
  // Answers with the detailed type, whereas `matches` lists the plainer `TournamentMatch`.
  match: (matchId: Id) => client.request<TournamentMatchDetail>(path`/api/matches/${matchId}`),
  drawCards: (matchId: Id) =>
    client.request(path`/api/matches/${matchId}/draw`, { method: "POST" }),
  // The two ids are typed more narrowly than `Id`: the song's must be a number and the player's a
  // string. A caller that holds either as an `Id` has to convert it first.
  vetoSong: (matchId: Id, veto: { song_id: number; player_id: string }) =>
    client.request(path`/api/matches/${matchId}/veto`, { method: "POST", body: veto }),
  tiebreak: (matchId: Id) =>
    client.request(path`/api/matches/${matchId}/tiebreak`, { method: "POST" }),
  submitResult: (matchId: Id, result: MatchResult) =>
    client.request(path`/api/matches/${matchId}/result`, { method: "POST", body: result }),

  // Takes the tournament's id, as the calls below do. The round ids that some of them need are
  // separate from it.
  teamBattle: (tournamentId: Id) =>
    client.request<TeamBattleState>(path`/api/team-battles/${tournamentId}`),
  /** Changing the teams of a running battle requires `force`. */
  assignTeamBattlePlayer: (tournamentId: Id, teamId: Id, playerId: Id, force = false) =>
    client.request<TeamBattleState>(
      withQuery(path`/api/team-battles/${tournamentId}/teams/${teamId}/members`, {
        force: oneIf(force),
      }),
      { method: "POST", body: { player_id: playerId } },
    ),
  // The player is part of the address here, while assigning sends `player_id` in the body. `force`
  // is in the query for both.
  removeTeamBattlePlayer: (tournamentId: Id, teamId: Id, playerId: Id, force = false) =>
    client.request<TeamBattleState>(
      withQuery(path`/api/team-battles/${tournamentId}/teams/${teamId}/members/${playerId}`, {
        force: oneIf(force),
      }),
      { method: "DELETE" },
    ),
  // Has no `force`, unlike the two calls that change who is in a team.
  appointTeamBattleCaptain: (tournamentId: Id, teamId: Id, playerId: Id) =>
    client.request<TeamBattleState>(
      path`/api/team-battles/${tournamentId}/teams/${teamId}/captain`,
      {
        method: "POST",
        body: { player_id: playerId },
      },
    ),
  // The one call on rounds without a round id, as the round is only about to be drawn.
  drawTeamBattleRound: (tournamentId: Id) =>
    client.request<TeamBattleState>(path`/api/team-battles/${tournamentId}/rounds/draw`, {
      method: "POST",
    }),
  // Mind the order: the player comes before the team here, but after it in the calls for members
  // and captains. Both are an `Id`, so the compiler doesn't notice if they are swapped. Without a
  // partner, `partner_player_id` is undefined.
  selectTeamBattlePlayer: (
    tournamentId: Id,
    roundId: Id,
    playerId: Id,
    teamId: Id,
    partnerId?: Id,
  ) =>
    client.request<TeamBattleState>(
      path`/api/team-battles/${tournamentId}/rounds/${roundId}/selection`,
      {
        method: "PUT",
        body: { player_id: playerId, team_id: teamId, partner_player_id: partnerId },
      },
    ),
  // Sends the team but no player, in spite of the name. The player is named beforehand by
  // `selectTeamBattlePlayer`.
  lockTeamBattlePlayer: (tournamentId: Id, roundId: Id, teamId: Id) =>
    client.request<TeamBattleState>(
      path`/api/team-battles/${tournamentId}/rounds/${roundId}/lock`,
      {
        method: "POST",
        body: { team_id: teamId },
      },
    ),
  // Takes the same three ids as the lock, and again no player.
  unlockTeamBattleSelection: (tournamentId: Id, roundId: Id, teamId: Id) =>
    client.request<TeamBattleState>(
      path`/api/team-battles/${tournamentId}/rounds/${roundId}/unlock`,
      {
        method: "POST",
        body: { team_id: teamId },
      },
    ),
  // Concerns the round as a whole, so no team is named. The round's address stays the same,
  // whereas `voidTeamBattleRound` sends a DELETE to that address itself.
  resetTeamBattleRound: (tournamentId: Id, roundId: Id) =>
    client.request<TeamBattleState>(
      path`/api/team-battles/${tournamentId}/rounds/${roundId}/reset`,
      {
        method: "POST",
      },
    ),
  recordTeamBattleResult: (tournamentId: Id, roundId: Id, result: TeamBattleResult) =>
    client.request<TeamBattleState>(
      path`/api/team-battles/${tournamentId}/rounds/${roundId}/result`,
      {
        method: "PUT",
        body: result,
      },
    ),
  voidTeamBattleRound: (tournamentId: Id, roundId: Id) =>
    client.request<TeamBattleState>(path`/api/team-battles/${tournamentId}/rounds/${roundId}`, {
      method: "DELETE",
    }),

  discussion: (tournamentId: Id) =>
    client.request<TournamentDiscussion>(path`/api/tournaments/${tournamentId}/discussion`),
  // `parentId` is the message being replied to. Without one, null is sent explicitly as
  // `parent_id`.
  postDiscussion: (tournamentId: Id, message: string, parentId: Id | null = null) =>
    client.request<TournamentDiscussionMessage>(path`/api/tournaments/${tournamentId}/discussion`, {
      method: "POST",
      body: { message, parent_id: parentId },
    }),
  // The answer may be undefined or lack any of its fields, so a caller needs a fallback for each
  // value it reads from it.
  pumpDiscussion: (tournamentId: Id, commentId: Id) =>
    client.request<Partial<PumpAnswer> | undefined>(
      path`/api/tournaments/${tournamentId}/discussion/${commentId}/pump`,
      {
        method: "POST",
      },
    ),
  deleteDiscussion: (tournamentId: Id, commentId: Id) =>
    client.request(path`/api/tournaments/${tournamentId}/discussion/${commentId}`, {
      method: "DELETE",
    }),
});
