/*
 * Manages groups with their members, features and badges, and sends news to the members. Routes
 * check for an administrator first, either directly or through `asked`, and then change the group
 * that the world holds. Accounts carry the names of their groups, and `membersOf` tells who
 * belongs to one, so renaming, deleting or changing features has to be carried over to the
 * accounts as well. In those steps the order matters: refusals come first, and members are
 * collected before the group changes.
 */
import type { AdminGroupBadge } from "@/api/records/adminGroups";
import { administrator, type Call, type Endpoints, refuse } from "../../call.ts";
import { fieldsIn, pictureIn } from "../../world/files.ts";
import {
  createBadge,
  createGroup,
  type Group,
  groupsOf,
  inherit,
  join,
  joinedAt,
  leave,
  membersOf,
} from "../../world/groups.ts";
import { withId } from "../../world/ids.ts";
import { notify } from "../../world/notify.ts";
import { serverTime } from "../../world/time.ts";

const base = "/api/auth/admin/groups";

type Naming = { name?: string; description?: string };

/** Groups of users, with what their members may use, wear and are told. */
export const endpoints: Endpoints = (app, world) => {
  // Doesn't check the caller, so use it only after `asked` has done so.
  const groupWith = (id: unknown) =>
    withId(groupsOf(world()).all, id) ?? refuse(404, "This group is gone");
  const asked = (c: Call) => {
    administrator(c);
    return groupWith(c.req.param("group"));
  };
  const member = (c: Call, group: Group) =>
    withId(membersOf(world(), group), c.req.param("user")) ??
    refuse(404, "They aren't in this group");
  const badgeIn = (c: Call, { badges }: Group) =>
    withId(badges, c.req.param("badge")) ?? refuse(404, "This group has no such badge");
  // Names are compared without regard to case. Passing the item's own `id` leaves it out of the
  // comparison, so "Staff" may become "staff", but not the name of another group. Without an `id`
  // all items are compared.
  const refuseDouble = (items: readonly { id: number; name: string }[], name = "", id?: number) => {
    const isSame = (item: (typeof items)[number]) =>
      item.id !== id && item.name.toLowerCase() === name.toLowerCase();
    if (items.some(isSame)) refuse(409, `There is already one called “${name}”`);
  };

  app.get(base, (c) => {
    administrator(c);
    return c.json({
      groups: groupsOf(world()).all.map((group) => ({
        id: group.id,
        name: group.name,
        description: group.description,
        member_count: membersOf(world(), group).length,
        badge_count: group.badges.length,
      })),
    });
  });

  app.post(base, async (c) => {
    administrator(c);
    const { name = "", description = "" } = await c.req.json<Naming>();
    const { all, nextId } = groupsOf(world());
    refuseDouble(all, name);
    const group = createGroup(nextId(), name, description);
    all.push(group);
    return c.json({ id: group.id });
  });

  app.put(`${base}/:group`, async (c) => {
    const group = asked(c);
    const { name = group.name, description = group.description } = await c.req.json<Naming>();
    refuseDouble(groupsOf(world()).all, name, group.id);
    const members = membersOf(world(), group);
    // An account may hold a group as a plain name or as an object with a name; the matching entry
    // becomes the new name. This must run before `Object.assign`, since the match needs the old
    // name.
    for (const each of members) {
      each.groups = each.groups?.map((known) =>
        (typeof known === "string" ? known : known.name) === group.name ? name : known,
      );
    }
    Object.assign(group, { name, description });
    return c.json({ id: group.id });
  });

  app.delete(`${base}/:group`, (c) => {
    const group = asked(c);
    const state = groupsOf(world());
    const members = membersOf(world(), group);
    // Assigns a new array, so it has to go through `state`; a destructured `all` would leave the
    // world's list as it was. The members were collected above, while the group was still listed.
    state.all = state.all.filter((each) => each !== group);
    for (const each of members) leave(world(), group, each);
    return c.json({ ok: true });
  });

  app.get(`${base}/:group/members`, (c) => {
    const group = asked(c);
    return c.json({
      members: membersOf(world(), group).map((account) => ({
        id: account.id,
        username: account.username,
        avatar: account.avatar,
        joined_at: serverTime(joinedAt(world(), group, account)),
      })),
    });
  });

  app.post(`${base}/:group/members`, async (c) => {
    const group = asked(c);
    const { user_id } = await c.req.json<{ user_id: string }>();
    join(world(), group, world().account(user_id) ?? refuse(404, "No such user"));
    return c.json({ ok: true });
  });

  app.delete(`${base}/:group/members/:user`, (c) => {
    const group = asked(c);
    leave(world(), group, member(c, group));
    return c.json({ ok: true });
  });

  app.post(`${base}/:group/members/:user/move`, async (c) => {
    const group = asked(c);
    const account = member(c, group);
    // The target is looked up before the member leaves, so a group that is gone gives a 404 and
    // they stay where they are.
    const target = groupWith((await c.req.json<{ target_group_id: number }>()).target_group_id);
    leave(world(), group, account);
    join(world(), target, account);
    return c.json({ ok: true });
  });

  app.get(`${base}/:group/permissions`, (c) => {
    const { features } = asked(c);
    // Only features that are on are stored, so whatever is missing from the answer is off.
    return c.json({ features: [...features].map((key) => ({ key, enabled: true })) });
  });

  app.put(`${base}/:group/permissions/:feature`, async (c) => {
    const group = asked(c);
    const { enabled } = await c.req.json<{ enabled: boolean }>();
    // Picks the set's method by name. Repeating a request changes nothing, as a set holds each key
    // once.
    group.features[enabled ? "add" : "delete"](c.req.param("feature"));
    // Passes the change on to the accounts of everybody in the group.
    for (const each of membersOf(world(), group)) inherit(world(), each);
    return c.json({ ok: true });
  });

  app.post(`${base}/:group/notify`, async (c) => {
    const members = membersOf(world(), asked(c));
    const news = await c.req.json<{ title: string; message: string; link?: string }>();
    for (const each of members) notify(world(), each, news);
    return c.json({ notified_count: members.length });
  });

  // The app shows them nowhere.
  app.post(`${base}/:group/popup`, (c) =>
    c.json({ recipient_count: membersOf(world(), asked(c)).length }),
  );

  app.get(`${base}/:group/badges`, (c) => {
    // `holders` is a set, which JSON would write as an empty object, so it is spread into an
    // array.
    const badges = asked(c).badges.map(
      ({ isForAll, holders, ...badge }): AdminGroupBadge => ({
        ...badge,
        group_assigned: isForAll,
        assigned_user_ids: [...holders],
      }),
    );
    return c.json({ badges });
  });

  const badgeForm = async (c: Call) => {
    const form = await c.req.formData();
    return { ...fieldsIn(form, ["name", "description"], String), ...pictureIn(world(), form) };
  };

  app.post(`${base}/:group/badges`, async (c) => {
    const { badges } = asked(c);
    const { name = "", description = "", image } = await badgeForm(c);
    // Only other badges of this group count as doubles; another group may use the same name.
    refuseDouble(badges, name);
    if (!image) return refuse(400, "A badge needs a picture");
    badges.push(createBadge(groupsOf(world()).nextBadgeId(), name, description, image));
    return c.json({ ok: true });
  });

  app.put(`${base}/:group/badges/:badge`, async (c) => {
    const group = asked(c);
    const badge = badgeIn(c, group);
    const changes = await badgeForm(c);
    refuseDouble(group.badges, changes.name, badge.id);
    // For a partial edit, `badgeForm` has to leave out absent fields, since a key holding
    // `undefined` would overwrite the badge's value.
    Object.assign(badge, changes);
    return c.json({ ok: true });
  });

  app.delete(`${base}/:group/badges/:badge`, (c) => {
    const group = asked(c);
    group.badges.splice(group.badges.indexOf(badgeIn(c, group)), 1);
    return c.json({ ok: true });
  });

  // Registers giving and taking back together: `post` sets the flag or adds the user, and `delete`
  // undoes it.
  for (const method of ["post", "delete"] as const) {
    const isGiven = method === "post";
    app[method](`${base}/:group/badges/:badge/assign-all`, (c) => {
      // The flag is separate from `holders`, so taking a badge back from all leaves those it was
      // given to singly.
      badgeIn(c, asked(c)).isForAll = isGiven;
      return c.json({ ok: true });
    });
    app[method](`${base}/:group/badges/:badge/assign/:user`, (c) => {
      const group = asked(c);
      // `member` answers with 404 for anybody outside the group, so only current members can be
      // added or removed here.
      badgeIn(c, group).holders[isGiven ? "add" : "delete"](member(c, group).id);
      return c.json({ ok: true });
    });
  }
};
