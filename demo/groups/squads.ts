/*
 * Manages squads, which are conversations that have a title. Requests find the conversation first,
 * then check the caller's rights from their own member record, and then change the stored title,
 * members or roles in place. Most answers are built from the squad after the change, as the caller
 * sees it. The checks depend on refuse throwing, since some calls don't return its result.
 */
import { type Call, caller, type Endpoints, refuse, writer } from "../call.ts";
import { askedConversation } from "../conversation.ts";
import { asMember, type Member, permissionsOf } from "../world/messages/members.ts";
import { conversationsOf } from "../world/messages/messages.ts";
import { asConversation, asSquad } from "../world/messages/records.ts";

const place = "/api/messages/conversations/:id/squad";

/**
 * Accepts unknown input, as the body comes from the client. A title that isn't text counts as
 * empty. The name is trimmed before it is measured, so 60 characters pass and 61 are refused.
 */
function nameFrom({ title }: { title?: unknown }) {
  const name = typeof title === "string" ? title.trim() : "";
  return name && name.length <= 60 ? name : refuse(400, "A squad needs a name");
}

/** Squads: who is in them, and what each one may do there. */
export const endpoints: Endpoints = (app, world) => {
  // The title is what tells a squad from a plain conversation, so a squad must never be left with
  // an empty one.
  function asked(c: Call) {
    const squad = askedConversation(c, world());
    return squad.title ? squad : refuse(404, "This isn't a squad");
  }

  function refuseWithout(c: Call, right: keyof ReturnType<typeof permissionsOf>) {
    // The cast assumes that the caller is a member, which askedConversation has to have made sure
    // of.
    const own = asked(c).members.get(caller(c)) as Member;
    // Nothing is returned to the route, so refuse must throw to stop it; otherwise the change
    // would go ahead.
    if (!permissionsOf(own)[right]) refuse(403, "You may not do this here");
  }

  function askedMember(c: Call) {
    const user = world().account(c.req.param("user"));
    const member = user && asked(c).members.get(user);
    return member ? { user, member } : refuse(404, "They aren't in this squad");
  }

  app.post("/api/messages/squads", async (c) => {
    const user = writer(c);
    const body = await c.req.json<{ title?: string; member_ids?: string[] }>();
    // Unknown ids are dropped without an error.
    const others = (body.member_ids ?? []).flatMap((id) => world().account(id) ?? []);
    // The set removes repeats, including a creator who lists themselves, and keeps the creator
    // first: for A with ids B, B and A, the squad starts with A and B.
    const squad = conversationsOf(world()).start([...new Set([user, ...others])], {
      title: nameFrom(body),
    });
    return c.json({ conversation: asConversation(squad, user) }, 201);
  });

  app.get(place, (c) => c.json(asSquad(asked(c), caller(c))));

  app.put(place, async (c) => {
    writer(c);
    refuseWithout(c, "can_edit_identity");
    const squad = asked(c);
    // The new name is checked before it is assigned, so a refused one leaves the old title in
    // place.
    squad.title = nameFrom(await c.req.json());
    return c.json(asSquad(squad, caller(c)));
  });

  app.post(`${place}/members`, async (c) => {
    refuseWithout(c, "can_manage_members");
    const { members, messages } = asked(c);
    const { user_id } = await c.req.json<{ user_id?: string }>();
    const user = world().account(user_id) ?? refuse(404, "No such player");
    if (members.has(user)) return refuse(409, "They are already in this squad");
    // Messages sent before now count as seen, so the newcomer doesn't start with the whole history
    // unread.
    members.set(user, asMember({ seen: messages.length }));
    return c.json(asSquad(asked(c), caller(c)));
  });

  app.delete(`${place}/members/:user`, (c) => {
    const { user, member } = askedMember(c);
    // Leaving by oneself needs no right. The right, and the protection of the creator, matter when
    // removing somebody else.
    if (user !== caller(c)) {
      refuseWithout(c, "can_manage_members");
      if (member.role === "creator") return refuse(403, "The squad's creator can't be removed");
    }
    conversationsOf(world()).leave(asked(c), user);
    return c.json({ ok: true });
  });

  app.put(`${place}/members/:user/role`, async (c) => {
    refuseWithout(c, "can_manage_roles");
    const { member } = askedMember(c);
    const { role } = await c.req.json<{ role?: string }>();
    if (member.role === "creator") return refuse(403, "The squad's creator stays its creator");
    // "creator" isn't among the accepted values, so nobody can be made creator here, just as the
    // creator can't be given another role.
    if (role !== "moderator" && role !== "member") return refuse(400, "No such role");
    member.role = role;
    return c.json(asSquad(asked(c), caller(c)));
  });

  app.put(`${place}/notifications`, async (c) => {
    const squad = asked(c);
    const own = squad.members.get(caller(c)) as Member;
    // A setting that is left out keeps its current value, while an explicit false is kept as
    // false, because defaults apply only to undefined.
    const { notifications_enabled = own.notifications, notify_mentions = own.mentions } =
      await c.req.json<{ notifications_enabled?: boolean; notify_mentions?: boolean }>();
    Object.assign(own, { notifications: notifications_enabled, mentions: notify_mentions });
    return c.json(asSquad(squad, caller(c)));
  });
};
