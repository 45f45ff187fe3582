/*
 * Manages the phases of a tournament and the matches in them. A phase is set up, activated, given
 * its matches, played and completed, and each step is refused with a reason while the one before
 * is missing. Changes are made on the shared phase objects, and everything but the list needs an
 * administrator.
 */
import type { PhaseSetup } from "@/api/groups/tournaments";
import { administrator, type Call, caller, type Endpoints, refuse } from "../../call.ts";
import {
  activate,
  addThirdPlace,
  complete,
  endIfOver,
  generate,
  isPlayed,
  reasonToWait,
} from "../../world/tournaments/phases.ts";
import { asPhase, phasesOf } from "../../world/tournaments/records.ts";
import { findPhase, findTournament, tournamentsOf } from "../../world/tournaments/tournaments.ts";

/** The phases of tournaments, from their setup to their placings. */
export const endpoints: Endpoints = (app, world) => {
  const asked = (c: Call) => {
    administrator(c);
    return findPhase(world(), c.req.param("id")) ?? refuse(404, "Stage not found");
  };
  const setupIn = async (c: Call) => {
    // Only these five fields are taken from the body, so a request can't overwrite others, such as
    // the status or the matches, when the setup is assigned to a phase.
    const { phase_order, format, name, config, advancement } = await c.req.json<PhaseSetup>();
    return { phase_order, format, name, config, advancement };
  };

  app.get("/api/phases/tournament/:id", (c) => {
    caller(c);
    const tournament =
      findTournament(world(), c.req.param("id")) ?? refuse(404, "Tournament not found");
    return c.json(phasesOf(tournament).map((phase) => asPhase(tournament, phase)));
  });

  app.post("/api/phases", async (c) => {
    administrator(c);
    const { tournament_id } = await c.req.json<{ tournament_id: unknown }>();
    const tournament =
      findTournament(world(), tournament_id) ?? refuse(404, "Tournament not found");
    // The body is read a second time in setupIn, which works because Hono keeps it after the first
    // read.
    const phase = tournamentsOf(world()).addPhase(tournament, await setupIn(c));
    return c.json(asPhase(tournament, phase), 201);
  });
  app.put("/api/phases/:id", async (c) => {
    const { tournament, phase } = asked(c);
    // Replaces the whole setup: a field that the body leaves out becomes undefined instead of
    // keeping its old value.
    return c.json(asPhase(tournament, Object.assign(phase, await setupIn(c))));
  });
  app.delete("/api/phases/:id", (c) => {
    const { tournament, phase } = asked(c);
    // The phase has to be gone before endIfOver looks at the tournament, or it would still be
    // counted.
    tournament.phases = tournament.phases.filter((each) => each !== phase);
    endIfOver(tournament);
    return c.json({ ok: true });
  });

  app.post("/api/phases/:id/activate", (c) => {
    const { tournament, phase } = asked(c);
    const reason = reasonToWait(world(), tournament, phase);
    if (reason) return refuse(409, reason);
    activate(world(), tournament, phase);
    return c.json(asPhase(tournament, phase));
  });
  app.post("/api/phases/:id/complete", (c) => {
    const { tournament, phase } = asked(c);
    // Both conditions matter: a phase must be running, and have no match left to play, before its
    // placings can be settled.
    if (phase.status !== "ACTIVE") return refuse(409, "This stage isn’t running");
    if (!isPlayed(phase)) return refuse(409, "There are matches left to play");
    complete(world(), tournament, phase);
    return c.json(asPhase(tournament, phase));
  });

  app.post("/api/matches/phase/:id/generate", (c) => {
    const { phase } = asked(c);
    if (phase.status !== "ACTIVE") return refuse(409, "This stage isn’t running");
    // Any text that isn't empty turns this on, even "false" or "0".
    generate(world(), phase, !!c.req.query("regenerate"));
    // Counts all matches that the phase has now, including those from before this call.
    return c.json({ created: phase.matches.length });
  });
  app.post("/api/matches/phase/:id/third-place", (c) =>
    addThirdPlace(world(), asked(c).phase)
      ? c.json({ created: 1 }, 201)
      : refuse(409, "There can’t be a match for third place now"),
  );
};
