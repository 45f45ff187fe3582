/*
 * Answers the requests for checking in and out, for who is at the venue now and for who has been
 * approved. The handlers that need the world call world() at the time of the request and leave the
 * work to visitsOf or accessOf; what remains here is to settle who is meant, to refuse, and to
 * shape the answer. Checking in and checking out both pass through memberIn, so an administrator
 * can act for somebody else with the same two requests.
 */
import type { Checkin } from "@/api/records/venue";
import { toServerTime } from "@/lib/time/instants";
import { canSeeControlPanel } from "@/shell/access";
import { administrator, type Call, caller, type Endpoints, refuse } from "../../call.ts";
import { bylineOf } from "../../world/accounts.ts";
import { accessOf } from "../../world/venue/access.ts";
import { standingAfter } from "../../world/venue/belts.ts";
import { cabinetById, venues, whereabouts } from "../../world/venue/venue.ts";
import { type Visit, visitsOf } from "../../world/venue/visits.ts";

/**
 * With no venues this is undefined. That is why its slug is read with "?." below, and then no slug
 * in an address can match it.
 */
const membersVenue = venues[0];

const openCheckin = ({ id, cabinet, at, clientId }: Visit): Checkin => ({
  id: String(id),
  machine_id: cabinet.id,
  machine_name: cabinet.name,
  venue_slug: membersVenue?.slug,
  checked_in_at: toServerTime(at),
  client_session_id: clientId,
  ...whereabouts,
});

/** Checking in and out, and who is at the venue. */
export const endpoints: Endpoints = (app, world) => {
  /** The caller, or whom an administrator names. */
  function memberIn(c: Call, userId: unknown) {
    // A missing or empty id means the caller, and so does the caller's own id, so neither needs an
    // administrator's rights.
    if (!userId || userId === caller(c).id) return caller(c);
    administrator(c);
    return (
      world().accounts.find(({ id }) => id === String(userId)) ?? refuse(404, "Nobody has this id")
    );
  }

  app.get("/api/checkins/venues", (c) => {
    caller(c);
    return c.json(venues);
  });

  app.get("/api/checkins/my-status", (c) => {
    const visit = visitsOf(world()).openOf(caller(c));
    return c.json({ checked_in: !!visit, checkin: visit ? openCheckin(visit) : null });
  });

  app.get("/api/checkins/active/:slug", (c) => {
    caller(c);
    // Another slug gets an empty list, not a 404.
    const isHere = c.req.param("slug") === membersVenue?.slug;
    const visits = isHere ? visitsOf(world()).present() : [];
    return c.json({
      activeCheckins: visits.map(({ member, cabinet, at }) => ({
        ...bylineOf(member),
        machine_id: cabinet.id,
        checked_in_at: toServerTime(at),
      })),
    });
  });

  app.post("/api/checkins/checkin", async (c) => {
    const { machine_id, client_session_id, user_id } = await c.req.json<Record<string, string>>();
    const member = memberIn(c, user_id);
    const cabinet = cabinetById(machine_id) ?? refuse(404, "This machine isn't at the venue");
    // The right is looked up for the member, not for the caller: an administrator cannot check in
    // somebody who has no right of their own. The refusal below is not returned, so it has to
    // throw to keep the visit from being opened.
    if (!accessOf(world()).rightOf(member)) {
      // Comparing the objects works because memberIn hands back the caller's own account when
      // nobody else is named.
      const [who, needs] =
        member === caller(c) ? ["You", "need"] : [`@${member.username}`, "needs"];
      refuse(403, `${who} ${needs} a day pass or a membership to check in.`);
    }
    const visit = visitsOf(world()).checkIn(member, cabinet, client_session_id);
    // Only one's own visit brings one's own standing.
    return c.json({ loyalty: member === caller(c) ? standingAfter(world(), visit) : undefined });
  });

  app.post("/api/checkins/checkout", async (c) => {
    const { user_id } = await c.req.json<Record<string, string>>();
    visitsOf(world()).checkOut(memberIn(c, user_id));
    return c.json({});
  });

  app.get("/api/venue-access/admin/approved-users/:slug", (c) => {
    if (!canSeeControlPanel(caller(c))) refuse(403, "Administrators only");
    const { approved, of } = accessOf(world());
    return c.json({
      approved_users: approved().map((account) => {
        // An account without an approval on record counts as approved at the start of the world,
        // and its note and approver stay undefined, which leaves them out of the JSON.
        const { at = world().start, by, note } = of(account).approval ?? {};
        return {
          ...bylineOf(account),
          note,
          created_at: toServerTime(at),
          approved_by_username: by,
        };
      }),
    });
  });
};
