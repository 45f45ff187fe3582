/*
 * Takes a match through its stages: dealing charts, striking cards in turns, perhaps a tiebreak,
 * and the result. Each step demands a certain status, leaves the change to the tournament world,
 * and then answers with the match as it stands. Reading needs a caller, changing an administrator.
 */
import type { MatchResult } from "@/api/groups/tournaments";
import { administrator, type Call, caller, type Endpoints, refuse } from "../../call.ts";
import {
  addTiebreak,
  deal,
  faultIn,
  finish,
  handOf,
  strike,
  strikerOf,
} from "../../world/tournaments/matches.ts";
import { allMatchesOf, asDetailedMatch, asMatch } from "../../world/tournaments/records.ts";
import { findMatch, findTournament } from "../../world/tournaments/tournaments.ts";

/** Matches, from the deal of their charts to the result. */
export const endpoints: Endpoints = (app, world) => {
  const asked = (c: Call) => {
    caller(c);
    return findMatch(world(), c.req.param("id")) ?? refuse(404, "Match not found");
  };
  const run = (c: Call, status: string, otherwise: string) => {
    // The administrator check comes first, so others are refused before they learn whether the
    // match exists or what status it has.
    administrator(c);
    const found = asked(c);
    return found.match.status === status ? found : refuse(409, otherwise);
  };
  const answer = (c: Call) => {
    // Looks the match up again, so the answer shows it after the change.
    const { tournament, match } = asked(c);
    return c.json(asDetailedMatch(world(), tournament, match));
  };

  app.get("/api/matches/tournament/:id", (c) => {
    caller(c);
    const tournament =
      findTournament(world(), c.req.param("id")) ?? refuse(404, "Tournament not found");
    return c.json(allMatchesOf(tournament).map((match) => asMatch(tournament, match)));
  });
  app.get("/api/matches/:id", answer);

  app.post("/api/matches/:id/draw", (c) => {
    const { tournament, match } = run(c, "PENDING", "The charts can’t be dealt now");
    deal(world(), tournament, match);
    return answer(c);
  });
  app.post("/api/matches/:id/veto", async (c) => {
    const { tournament, match } = run(c, "VETOING", "There are no cards to strike now");
    const { song_id, player_id } = await c.req.json<Record<string, unknown>>();
    const striker = strikerOf(tournament, match) ?? refuse(409, "All strikes are made");
    // The turn is decided by the match, not by the request: player_id only confirms whom the
    // client believes to be next.
    if (String(striker) !== String(player_id)) return refuse(409, "It’s the other player’s turn");
    // Compared strictly, so the id must arrive as a number: "12" doesn't match card 12 and gets a
    // 409.
    if (!handOf(match).some(({ id }) => id === song_id)) {
      return refuse(409, "This card is no longer in the hand");
    }
    strike(match, Number(song_id), striker);
    return answer(c);
  });
  app.post("/api/matches/:id/tiebreak", (c) => {
    const { tournament, match } = run(c, "READY", "This match needs no tiebreaker now");
    if (!addTiebreak(world(), tournament, match)) return refuse(409, "There is no chart left");
    return answer(c);
  });
  app.post("/api/matches/:id/result", async (c) => {
    const { match } = run(c, "READY", "This match can’t take a result now");
    const result = await c.req.json<MatchResult>();
    // A fault is the text of the reason. It has to be checked before finish, which gets the result
    // as sent, apart from the winner's id made a number.
    const fault = faultIn(match, result);
    if (fault) return refuse(400, fault);
    finish(match, { ...result, winner_id: Number(result.winner_id) });
    return answer(c);
  });
};
