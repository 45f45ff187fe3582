/*
 * Puts together one report for venue administrators from play figures, the footprint, activity and
 * syncs. Only the play figures depend on the window and the top count in the query; the rest
 * covers the world as it is.
 */
import type { PlatformStatsReport } from "@/api/records/platformStats";
import { type Endpoints, venueAdministrator } from "../../call.ts";
import { pass } from "../../world/pace.ts";
import { activityOf } from "../../world/platform/activity.ts";
import { footprintOf } from "../../world/platform/footprint.ts";
import { playFigures } from "../../world/platform/playFigures.ts";
import { syncFigures } from "../../world/platform/syncs.ts";
import { serverTime } from "../../world/time.ts";

/** What the whole service has come to, over any days. */
export const endpoints: Endpoints = (app, world) =>
  app.get("/api/auth/admin/platform-stats", async (c) => {
    venueAdministrator(c);
    const { top, ...window } = c.req.query();
    if (!window.from && !window.to) await pass(3_000);
    // A top that is missing, zero or not a number becomes 25. From here and the footprint, span
    // and totals are taken out so that first_signup and registered_users can join them.
    const { span, totals, ...figures } = playFigures(world(), window, Number(top) || 25);
    const { first_signup, registered_users, ...footprint } = footprintOf(world());
    return c.json({
      generated_at: serverTime(Date.now()),
      span: { ...span, first_signup },
      totals: { ...totals, registered_users },
      ...figures,
      ...footprint,
      activity: activityOf(world()),
      syncs: syncFigures(world()),
    } satisfies PlatformStatsReport);
  });
