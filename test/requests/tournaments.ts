/*
 * Pairs calls of the tournament methods with the requests they should send, from tournaments and
 * phases through matches and team battles to the discussion. The objects declared first serve both
 * as an argument and as the expected `body`, so such a row says that the method hands its input on
 * unchanged. Ids such as "a/b" check the encoding: the slash must arrive as `%2F`, or it would
 * split one path segment into two.
 */
import type { Requests } from "./types";

const tournament = { name: "Cup", location: "", date: "2030-01-02", total_rounds: 1, config: {} };
/**
 * Has no tournament id, because `updatePhase` names the phase in the address; the `createPhase`
 * row adds `tournament_id` by spreading this into a new object.
 */
const phase = { phase_order: 1, format: "pools", name: "", config: {}, advancement: {} };
/**
 * Holds the wins of one player, and the body must not gain an entry for the other.
 */
const matchResult = { winner_id: "p", played_songs: [], scores: { player1_wins: 2 } };
/**
 * A draw has `null` for the winner, and a score may be `null` beside a 0. JSON keeps the two
 * apart, whereas an `undefined` would vanish from the body. The numeric keys become the strings
 * "1" and "2" there.
 */
const battleResult = { winner_team_id: null, is_draw: true, scores: { 1: 0, 2: null } };

/**
 * Optional arguments have a row with and a row without them. `archive` sends 1 unless told
 * `false`, which becomes 0. `regenerate` and the final `true` of the two member methods turn into
 * `?regenerate=1` and `?force=1`, and leave no query otherwise. A missing parent is sent as
 * `parent_id: null`, but a missing partner is left out of the body. Mind the order in
 * `selectTeamBattlePlayer`: battle, round, player, team, then partner, so [1, 2, "p", "t", "q"]
 * ends with partner "q".
 */
export const tournamentsApi: Requests = [
  ["list", [], "GET /api/tournaments"],
  ["archived", [], "GET /api/tournaments/archived"],
  ["get", ["a/b"], "GET /api/tournaments/a%2Fb"],
  ["create", [tournament], "POST /api/tournaments", { body: tournament }],
  ["update", ["a/b", tournament], "PUT /api/tournaments/a%2Fb", { body: tournament }],
  ["archive", ["a/b"], "PUT /api/tournaments/a%2Fb/archive", { body: { archived: 1 } }],
  ["archive", [1, false], "PUT /api/tournaments/1/archive", { body: { archived: 0 } }],
  ["delete", ["a/b"], "DELETE /api/tournaments/a%2Fb"],
  ["players", ["a/b"], "GET /api/players/tournament/a%2Fb"],
  [
    "addPlayer",
    [{ tournament_id: "t", user_id: "u" }],
    "POST /api/players",
    { body: { tournament_id: "t", user_id: "u" } },
  ],
  ["removePlayer", ["a/b"], "DELETE /api/players/a%2Fb"],

  ["phases", ["a/b"], "GET /api/phases/tournament/a%2Fb"],
  [
    "createPhase",
    [{ tournament_id: "t", ...phase }],
    "POST /api/phases",
    { body: { tournament_id: "t", ...phase } },
  ],
  ["updatePhase", ["a/b", phase], "PUT /api/phases/a%2Fb", { body: phase }],
  ["deletePhase", ["a/b"], "DELETE /api/phases/a%2Fb"],
  ["activatePhase", ["a/b"], "POST /api/phases/a%2Fb/activate"],
  ["completePhase", ["a/b"], "POST /api/phases/a%2Fb/complete"],
  ["generatePhaseMatches", ["a/b"], "POST /api/matches/phase/a%2Fb/generate"],
  ["generatePhaseMatches", [1, { regenerate: false }], "POST /api/matches/phase/1/generate"],
  [
    "generatePhaseMatches",
    [1, { regenerate: true }],
    "POST /api/matches/phase/1/generate?regenerate=1",
  ],
  ["createThirdPlaceMatch", ["a/b"], "POST /api/matches/phase/a%2Fb/third-place"],

  ["matches", ["a/b"], "GET /api/matches/tournament/a%2Fb"],
  ["match", ["a/b"], "GET /api/matches/a%2Fb"],
  ["drawCards", ["a/b"], "POST /api/matches/a%2Fb/draw"],
  [
    "vetoSong",
    ["a/b", { song_id: 5, player_id: "p" }],
    "POST /api/matches/a%2Fb/veto",
    { body: { song_id: 5, player_id: "p" } },
  ],
  ["tiebreak", ["a/b"], "POST /api/matches/a%2Fb/tiebreak"],
  ["submitResult", ["a/b", matchResult], "POST /api/matches/a%2Fb/result", { body: matchResult }],

  ["teamBattle", ["a/b"], "GET /api/team-battles/a%2Fb"],
  [
    "assignTeamBattlePlayer",
    ["a/b", "c/d", "p"],
    "POST /api/team-battles/a%2Fb/teams/c%2Fd/members",
    { body: { player_id: "p" } },
  ],
  [
    "assignTeamBattlePlayer",
    [1, 2, "p", true],
    "POST /api/team-battles/1/teams/2/members?force=1",
    { body: { player_id: "p" } },
  ],
  [
    "removeTeamBattlePlayer",
    ["a/b", "c/d", "e/f"],
    "DELETE /api/team-battles/a%2Fb/teams/c%2Fd/members/e%2Ff",
  ],
  [
    "removeTeamBattlePlayer",
    [1, 2, 3, true],
    "DELETE /api/team-battles/1/teams/2/members/3?force=1",
  ],
  [
    "appointTeamBattleCaptain",
    ["a/b", "c/d", "p"],
    "POST /api/team-battles/a%2Fb/teams/c%2Fd/captain",
    { body: { player_id: "p" } },
  ],
  ["drawTeamBattleRound", ["a/b"], "POST /api/team-battles/a%2Fb/rounds/draw"],
  [
    "selectTeamBattlePlayer",
    ["a/b", "c/d", "p", "t"],
    "PUT /api/team-battles/a%2Fb/rounds/c%2Fd/selection",
    { body: { player_id: "p", team_id: "t" } },
  ],
  [
    "selectTeamBattlePlayer",
    [1, 2, "p", "t", "q"],
    "PUT /api/team-battles/1/rounds/2/selection",
    { body: { player_id: "p", team_id: "t", partner_player_id: "q" } },
  ],
  [
    "lockTeamBattlePlayer",
    ["a/b", "c/d", "t"],
    "POST /api/team-battles/a%2Fb/rounds/c%2Fd/lock",
    { body: { team_id: "t" } },
  ],
  [
    "unlockTeamBattleSelection",
    ["a/b", "c/d", "t"],
    "POST /api/team-battles/a%2Fb/rounds/c%2Fd/unlock",
    { body: { team_id: "t" } },
  ],
  ["resetTeamBattleRound", ["a/b", "c/d"], "POST /api/team-battles/a%2Fb/rounds/c%2Fd/reset"],
  [
    "recordTeamBattleResult",
    ["a/b", "c/d", battleResult],
    "PUT /api/team-battles/a%2Fb/rounds/c%2Fd/result",
    { body: battleResult },
  ],
  ["voidTeamBattleRound", ["a/b", "c/d"], "DELETE /api/team-battles/a%2Fb/rounds/c%2Fd"],

  ["discussion", ["a/b"], "GET /api/tournaments/a%2Fb/discussion"],
  [
    "postDiscussion",
    ["a/b", "Hi"],
    "POST /api/tournaments/a%2Fb/discussion",
    { body: { message: "Hi", parent_id: null } },
  ],
  [
    "postDiscussion",
    [1, "Hi", 7],
    "POST /api/tournaments/1/discussion",
    { body: { message: "Hi", parent_id: 7 } },
  ],
  ["pumpDiscussion", ["a/b", "c/d"], "POST /api/tournaments/a%2Fb/discussion/c%2Fd/pump"],
  ["deleteDiscussion", ["a/b", "c/d"], "DELETE /api/tournaments/a%2Fb/discussion/c%2Fd"],
];
