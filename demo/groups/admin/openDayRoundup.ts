/*
 * Gives venue administrators the round-up between two days; a bound that the query leaves out is
 * taken from the open day, each on its own.
 */
import type { OpenDayRoundup } from "@/api/records/openDay";
import { type Endpoints, venueAdministrator } from "../../call.ts";
import { openDay } from "../../world/openDay.ts";
import { roundupOf } from "../../world/platform/roundup.ts";

/** What the venue's open day has come to. */
export const endpoints: Endpoints = (app, world) =>
  app.get("/api/auth/admin/open-day-roundup", (c) => {
    venueAdministrator(c);
    const { from = openDay.from, to = openDay.to } = c.req.query();
    return c.json(roundupOf(world(), from, to) satisfies OpenDayRoundup);
  });
