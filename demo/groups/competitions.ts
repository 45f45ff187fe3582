/*
 * Gives a player's competition record and their history of weekly challenges, both for the player
 * named in the path.
 */
import { askedPlayer, type Call, caller, type Endpoints } from "../call.ts";
import { challengeHistoryOf, competitionRecordOf } from "../world/competitions.ts";

/** What a player's profile tells of their competitions. */
export const endpoints: Endpoints = (app, world) => {
  const asked = (c: Call) => askedPlayer(c, world());

  // The record also depends on who is looking, so this route needs a caller.
  app.get("/api/auth/user/:user/stats", (c) =>
    c.json(competitionRecordOf(world(), asked(c), caller(c))),
  );

  app.get("/api/weekly-challenges/users/:user/history", (c) =>
    c.json(challengeHistoryOf(world(), asked(c))),
  );
};
