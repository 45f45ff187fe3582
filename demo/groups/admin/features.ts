/*
 * Lists the features that can be given to single accounts, shows who has one, and grants or
 * withdraws it. Both changes go through `set`, which writes 1 or 0 on the account and then calls
 * `inherit`, just as a change to a group's features does.
 */
import type {
  FeatureHoldersAnswer,
  FeaturesAnswer,
  GrantAnswer,
} from "@/api/records/adminFeatures";
import { administrator, type Call, type Endpoints, refuse } from "../../call.ts";
import { inherit, isOwnFeature } from "../../world/groups.ts";

const features = [
  { key: "optimise", label: "Optimise" },
  { key: "checkin", label: "Check In" },
  { key: "dojo_admin", label: "Dojo Admin" },
];

/** What single users may do beside the members of their groups. */
export const endpoints: Endpoints = (app, world) => {
  const place = "/api/auth/admin/features";
  const asked = (c: Call) => {
    administrator(c);
    const known = features.find(({ key }) => key === c.req.param("feature"));
    // Only keys from the list above get through, so `set` never writes an unknown feature.
    return known?.key ?? refuse(404, "No such feature");
  };
  const set = (feature: string, userId: unknown, value: 0 | 1) => {
    const account = world().account(userId) ?? refuse(404, "No such user");
    // Read before the write, as it would otherwise describe the new state. Granting twice answers
    // `added: true`, then `added: false`.
    const had = isOwnFeature(account, feature);
    // Copies the other features into a new object. Withdrawing stores a 0 and doesn't remove the
    // key.
    account.feature_access = { ...account.feature_access, [feature]: value };
    inherit(world(), account);
    return had;
  };

  app.get(place, (c) => {
    administrator(c);
    return c.json({ features } satisfies FeaturesAnswer);
  });

  app.get(`${place}/:feature/users`, (c) => {
    const feature = asked(c);
    const holders = world().accounts.filter((account) => isOwnFeature(account, feature));
    return c.json({
      users: holders.map(({ id, username, avatar, email }) => ({ id, username, avatar, email })),
    } satisfies FeatureHoldersAnswer);
  });

  app.post(`${place}/:feature/users`, async (c) => {
    const feature = asked(c);
    const { user_id } = await c.req.json<{ user_id: unknown }>();
    return c.json({ added: !set(feature, user_id, 1) } satisfies GrantAnswer);
  });

  app.delete(`${place}/:feature/users/:user`, (c) => {
    set(asked(c), c.req.param("user"), 0);
    return c.json({ ok: true });
  });
};
