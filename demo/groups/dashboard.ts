/*
 * Gathers what the home page lists: the tournaments and the battles still running.
 */
import type { Dashboard } from "@/api/records/contests";
import { caller, type Endpoints } from "../call.ts";
import { asDuel, battlesOf, isOver, isShownTo } from "../world/battles.ts";
import { asTournament } from "../world/tournaments/records.ts";
import { listedTournaments } from "../world/tournaments/tournaments.ts";

/** The figures of the home page. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/dashboard", (c) => {
    const viewer = caller(c);
    const tournaments = listedTournaments(world()).map(asTournament);
    // Battles are filtered before asDuel, while they are still the stored records that isOver and
    // isShownTo expect.
    const duels = battlesOf(world())
      .filter((battle) => !isOver(battle) && isShownTo(battle, viewer))
      .map(asDuel);
    return c.json({ tournaments, duels } satisfies Dashboard);
  });
};
