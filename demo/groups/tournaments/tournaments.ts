/*
 * Answers the requests that list, show, create, edit, archive and delete tournaments, and those
 * that add or remove their players. A handler checks who is calling, finds the record in the
 * world, changes it in place and answers with a view built from it. `refuse` doesn't return, so
 * whatever follows it can count on the check having passed.
 */
import type { TournamentSetup } from "@/api/groups/tournaments";
import { isAdmin } from "@/shell/access";
import { administrator, type Call, caller, type Endpoints, refuse } from "../../call.ts";
import { asListed, asTournament, isSealed, rosterOf } from "../../world/tournaments/records.ts";
import {
  findTournament,
  listedTournaments,
  tournamentsOf,
} from "../../world/tournaments/tournaments.ts";

/** Tournaments and their players. */
export const endpoints: Endpoints = (app, world) => {
  // The id comes from the path unless a handler passes its own, as adding a player does with the
  // body's `tournament_id`.
  const asked = (c: Call, id: unknown = c.req.param("id")) => {
    caller(c);
    return findTournament(world(), id) ?? refuse(404, "Tournament not found");
  };
  const setupIn = async (c: Call) => {
    // Naming the fields keeps anything else in the body off the record, since the result is spread
    // into or assigned to it.
    const { name, location, date, total_rounds, config } = await c.req.json<TournamentSetup>();
    if (!name?.trim()) return refuse(400, "Tournament name is required");
    return { name, location, date, total_rounds, config };
  };

  app.get("/api/tournaments", (c) => {
    caller(c);
    return c.json(listedTournaments(world()).map(asListed));
  });
  // Registered ahead of the `:id` route, whose pattern would match "archived" as an id too.
  app.get("/api/tournaments/archived", (c) => {
    administrator(c);
    return c.json(listedTournaments(world(), true).map(asListed));
  });
  app.get("/api/tournaments/:id", (c) => c.json(asTournament(asked(c))));

  app.post("/api/tournaments", async (c) => {
    const opened = { by: administrator(c).id, at: Date.now() };
    const setup = await setupIn(c);
    return c.json(asTournament(tournamentsOf(world()).add({ ...setup, opened })), 201);
  });
  app.put("/api/tournaments/:id", async (c) => {
    administrator(c);
    // All five keys are present in the setup, so a field left out of the body overwrites the
    // former value with undefined.
    return c.json(asTournament(Object.assign(asked(c), await setupIn(c))));
  });
  app.put("/api/tournaments/:id/archive", async (c) => {
    administrator(c);
    const { archived } = await c.req.json<{ archived: number }>();
    return c.json(asTournament(Object.assign(asked(c), { isArchived: !!archived })));
  });
  app.delete("/api/tournaments/:id", (c) => {
    administrator(c);
    tournamentsOf(world()).remove(asked(c));
    return c.json({ ok: true });
  });

  app.get("/api/players/tournament/:id", (c) => {
    const tournament = asked(c);
    // A sealed roster reaches others as an empty list, not as an error.
    const mayKnow = isAdmin(c.get("user")) || !isSealed(tournament);
    return c.json(mayKnow ? rosterOf(world(), tournament) : []);
  });

  app.post("/api/players", async (c) => {
    administrator(c);
    const { tournament_id, user_id } = await c.req.json<Record<string, unknown>>();
    const tournament = asked(c, tournament_id);
    const account = world().account(user_id) ?? refuse(404, "Player not found");
    if (tournament.entries.some((entry) => entry.account === account)) {
      return refuse(409, `${account.username} is already in this tournament`);
    }
    tournamentsOf(world()).enter(tournament, account);
    // Takes the last row for the new player, so `enter` has to append and `rosterOf` has to keep
    // that order.
    return c.json(rosterOf(world(), tournament).at(-1), 201);
  });

  app.delete("/api/players/:id", (c) => {
    administrator(c);
    // This is the id of an entry, not of an account, so every tournament is searched for it. Text
    // that is no number becomes NaN, equals nothing and ends in the 404.
    const id = Number(c.req.param("id"));
    const tournament = tournamentsOf(world())
      .all()
      .find(({ entries }) => entries.some((entry) => entry.id === id));
    if (!tournament) return refuse(404, "Player not found");
    tournament.entries = tournament.entries.filter((entry) => entry.id !== id);
    return c.json({ ok: true });
  });
};
