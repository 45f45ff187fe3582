/*
 * Runs a battle between two teams: filling the line-ups, drawing rounds, picking players, locking
 * the picks and recording results. Small lookups find the battle, team, player or round of a
 * request and refuse it if there is none. Handlers change the found objects in place, and the
 * answer then looks the battle up again, so battleOf must return the same battle each time.
 * Administrators run it; captains may only pick and lock for their own team.
 */
import type { TeamBattleResult } from "@/api/groups/tournaments";
import { isAdmin } from "@/shell/access";
import { administrator, type Call, caller, type Endpoints, refuse } from "../../call.ts";
import { settingsOf } from "../../world/tournaments/records.ts";
import {
  activeRound,
  battleOf,
  currentSet,
  drawRound,
  faultInPick,
  field,
  isFull,
  leave,
  lock,
  record,
  voidRound,
} from "../../world/tournaments/teamBattle.ts";
import { isCaptain, stateFor } from "../../world/tournaments/teamBattleState.ts";
import { findTournament } from "../../world/tournaments/tournaments.ts";

const root = "/api/team-battles/:id";

/** Battles of two teams. Each call answers with the whole battle. */
export const endpoints: Endpoints = (app, world) => {
  const asked = (c: Call) => {
    caller(c);
    const tournament = findTournament(world(), c.req.param("id"));
    // A tournament that uses another engine is refused just like one that doesn't exist.
    return tournament && settingsOf(tournament).engine === "team_battle"
      ? battleOf(tournament)
      : refuse(404, "Team battle not found");
  };
  const answer = (c: Call) => c.json(stateFor(world(), asked(c), caller(c)));

  // The id comes from the path unless a handler passes one from the body. Ids are compared as
  // text, since path values are strings while JSON may hold numbers.
  const teamIn = (c: Call, id: unknown = c.req.param("team")) =>
    asked(c).teams.find((team) => String(team.id) === String(id)) ?? refuse(404, "Team not found");
  // Searches all entries of the tournament, not just the members of a team, so callers check
  // membership themselves.
  const playerIn = (c: Call, id: unknown) =>
    asked(c).tournament.entries.find((entry) => String(entry.id) === String(id)) ??
    refuse(404, "Player not found");
  const roundIn = (c: Call) =>
    asked(c).rounds.find(({ id }) => String(id) === c.req.param("round")) ??
    refuse(404, "This round was voided");

  /** Line-ups are fixed from the first draw on, unless the operator insists. */
  const mayChange = (c: Call) => {
    administrator(c);
    if (asked(c).rounds.length > 0 && !c.req.query("force")) {
      // The result isn't returned, so this relies on refuse to throw. Otherwise the handlers would
      // go on and change a locked line-up.
      refuse(409, "The first draw has locked both line-ups");
    }
  };
  const pickingFor = (c: Call, id: unknown) => {
    const team = teamIn(c, id);
    const user = caller(c);
    // An administrator may pick for either team, a captain for their own only.
    return isAdmin(user) || isCaptain(asked(c), team, user)
      ? team
      : refuse(403, "Only the captain picks for this team");
  };

  app.get(root, answer);

  app.post(`${root}/teams/:team/members`, async (c) => {
    mayChange(c);
    const { player_id } = await c.req.json<{ player_id: unknown }>();
    const battle = asked(c);
    const team = teamIn(c);
    const player = playerIn(c, player_id);
    // Checks both teams, so a player can't be on two sides or twice on one.
    if (battle.teams.some(({ members }) => members.includes(player))) {
      return refuse(409, `${player.account.username} already has a side`);
    }
    if (isFull(battle, team)) return refuse(409, `${team.name} is full`);
    team.members.push(player);
    return answer(c);
  });
  app.delete(`${root}/teams/:team/members/:player`, (c) => {
    mayChange(c);
    leave(asked(c), teamIn(c), playerIn(c, c.req.param("player")));
    return answer(c);
  });
  app.post(`${root}/teams/:team/captain`, async (c) => {
    administrator(c);
    const { player_id } = await c.req.json<{ player_id: unknown }>();
    const team = teamIn(c);
    const player = playerIn(c, player_id);
    // The captain has to be a member already, so the player is added first and appointed
    // afterwards.
    if (!team.members.includes(player)) return refuse(409, "They aren’t on this team");
    team.captain = player;
    return answer(c);
  });

  app.post(`${root}/rounds/draw`, (c) => {
    administrator(c);
    const battle = asked(c);
    // A draw needs three things: no round in play, a set still to be played, and two full teams.
    // Only then is drawRound asked, which can still fail for lack of charts.
    if (activeRound(battle)) return refuse(409, "Finish the round in play first");
    if (!currentSet(battle)) return refuse(409, "This battle is over");
    if (!battle.teams.every((team) => isFull(battle, team))) {
      return refuse(409, "Two full teams are required");
    }
    return drawRound(world(), battle) ? answer(c) : refuse(409, "No chart is left at these levels");
  });
  app.put(`${root}/rounds/:round/selection`, async (c) => {
    const { team_id, player_id, partner_player_id } = await c.req.json<Record<string, unknown>>();
    const team = pickingFor(c, team_id);
    const players = [player_id, partner_player_id]
      .filter((id) => id !== undefined)
      .map((id) => playerIn(c, id));
    // The pick is checked as a whole before field stores it, so a refused pick changes nothing in
    // the round.
    const fault = faultInPick(asked(c), roundIn(c), team, players);
    if (fault) return refuse(409, fault);
    field(roundIn(c), team, players);
    return answer(c);
  });
  app.post(`${root}/rounds/:round/lock`, async (c) => {
    const { team_id } = await c.req.json<{ team_id: unknown }>();
    const team = pickingFor(c, team_id);
    return lock(asked(c), roundIn(c), team)
      ? answer(c)
      : refuse(409, "There is no pick to confirm");
  });

  app.post(`${root}/rounds/:round/unlock`, async (c) => {
    administrator(c);
    const { team_id } = await c.req.json<{ team_id: unknown }>();
    const round = roundIn(c);
    const pick = round.picks.get(teamIn(c, team_id).id);
    // Covers a team without any pick as well as one that isn't locked. A completed round stays
    // closed, but a revealed one can be reopened this way.
    if (!pick?.isLocked || round.status === "COMPLETED") {
      return refuse(409, "There is no pick to unlock");
    }
    pick.isLocked = false;
    // Only this team's pick is unlocked; the other team's pick stays as it is while the round goes
    // back to picking.
    round.status = "PICKING";
    return answer(c);
  });
  app.post(`${root}/rounds/:round/reset`, (c) => {
    administrator(c);
    const round = roundIn(c);
    if (round.status !== "REVEALED") return refuse(409, "There are no picks to reset");
    // Unlike unlocking, this discards the picks of both teams.
    round.picks.clear();
    round.status = "PICKING";
    return answer(c);
  });
  app.put(`${root}/rounds/:round/result`, async (c) => {
    administrator(c);
    const { winner_team_id, is_draw, scores } = await c.req.json<TeamBattleResult>();
    const round = roundIn(c);
    if (round.status !== "REVEALED") return refuse(409, "This round can’t take a result now");
    // For a draw the winner is null, and winner_team_id isn't even looked up. Otherwise it must
    // name one of the two teams, or the call ends with a 404 before anything is recorded.
    record(asked(c), round, is_draw ? null : teamIn(c, winner_team_id), scores);
    return answer(c);
  });
  app.delete(`${root}/rounds/:round`, (c) => {
    administrator(c);
    voidRound(asked(c), roundIn(c));
    return answer(c);
  });
};
