/*
 * Takes members' applications for a first visit and lets the venue's staff list and decide them. A
 * member's latest application settles whether a new one may be sent, and a decision is possible
 * only while the status is "pending". Both sides get their answers through `recordOf`, which turns
 * the stored application into the shape the client expects.
 */
import type { VisitApplication } from "@/api/records/venueAccess";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { canSeeControlPanel } from "@/shell/access";
import { type Call, caller, type Endpoints, refuse } from "../../call.ts";
import { serverTime } from "../../world/time.ts";
import { type Application, applicationsOf } from "../../world/venue/applications.ts";

const recordOf = (told: Application): VisitApplication => {
  // The account, the raw times and the decision are taken out so that the rest can be spread as it
  // is; they go back in under the client's names.
  const { by, note, at, decidedBy, decidedAt, ...application } = told;
  return {
    ...application,
    venue_slug: VENUE_SLUG,
    username: by.username,
    avatar: by.avatar,
    email: by.email,
    admin_note: note ?? null,
    created_at: serverTime(at),
    decided_by_username: decidedBy ?? null,
    decided_at: decidedAt ? serverTime(decidedAt) : null,
  };
};

function staff(c: Call) {
  // Works as a guard without a return value, because `refuse` doesn't come back.
  if (!canSeeControlPanel(caller(c))) refuse(403, "Only for the venue's staff");
}

/** Applications for a first visit. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/venue-access/applications/mine", (c) => {
    const latest = applicationsOf(world()).latestOf(caller(c));
    return c.json({ application: latest ? recordOf(latest) : null });
  });

  app.post("/api/venue-access/applications", async (c) => {
    const user = caller(c);
    const applications = applicationsOf(world());
    const { experience, preferred_date, message } = await c.req.json<VisitApplication>();
    // Read after the body has arrived. With no await from here to `apply`, no other request can
    // slip in between the check and the new application. Any status but these two, or no
    // application yet, lets the member apply.
    const status = applications.latestOf(user)?.status;
    if (status === "pending") refuse(409, "Your application is already with us.");
    if (status === "approved") refuse(409, "You are approved already. Come on down!");
    const application = applications.apply(user, { experience, preferred_date, message });
    return c.json({ application: recordOf(application) }, 201);
  });

  app.get("/api/venue-access/admin/applications/:slug", (c) => {
    staff(c);
    const wanted = c.req.query("status");
    // A missing or empty status lists them all.
    const found = applicationsOf(world()).all.filter(({ status }) => !wanted || status === wanted);
    // Another venue's slug gets an empty list, not a 404.
    const isOurs = c.req.param("slug") === VENUE_SLUG;
    return c.json({ applications: isOurs ? found.map(recordOf) : [] });
  });

  app.post("/api/venue-access/admin/applications/:id/decide", async (c) => {
    staff(c);
    const { all, decide } = applicationsOf(world());
    const application = all.find(({ id }) => String(id) === c.req.param("id"));
    if (!application) return c.json({ error: "There is no such application" }, 404);
    if (application.status !== "pending") refuse(409, "Somebody has decided this already");
    const { approve, note } = await c.req.json<{ approve: boolean; note?: string }>();
    decide(application, approve, note, caller(c).username);
    return c.json({ application: recordOf(application) });
  });
};
