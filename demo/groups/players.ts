/*
 * Shows players' profiles, achievements and recent activity, and keeps what each caller wants to
 * be told about another player. Profiles are built from accounts on each request, whether found by
 * id or by name. Notification choices live in a map kept with the world, and anything not chosen
 * falls back to the shared defaults.
 */
import type { PlayerProfile, ProfileActivityItem } from "@/api/records/profile";
import type { ActivityNotificationPrefs } from "@/api/records/social";
import { type Call, caller, type Endpoints, refuse } from "../call.ts";
import type { Account } from "../world/accounts.ts";
import { achievementsOf } from "../world/achievements.ts";
import { deedsBy } from "../world/activity.ts";
import { badgesOf } from "../world/groups.ts";
import { kept } from "../world/kept.ts";
import { serverTime } from "../world/time.ts";
import { pumbilityOf } from "../world/users.ts";

/**
 * Everything starts switched off. The object is shared as the default for everybody, so copy it
 * and never change it in place.
 */
const switches = { notify_posts: false, notify_upscores: false, notify_new_clears: false };

/** What each user is told about others. */
const settingsOf = kept(() => new Map<string, typeof switches>());

/**
 * Types that are not listed here, too, are shown under "competitions".
 */
const categories = new Map([
  ["new_post", "posts"],
  ["upscore", "scores"],
  ["new_clear", "scores"],
  ["weekly_challenge", "competitions"],
]);

/** Players, as their profiles show them. */
export const endpoints: Endpoints = (app, world) => {
  // The id is lower-cased before the lookup, so its case in the path doesn't matter.
  const asked = (c: Call) =>
    world().account(c.req.param("user")?.toLowerCase()) ?? refuse(404, "Player not found");

  // Fields are picked one by one, so a new field on the account stays out of the answer until it
  // is added here. The date of birth is sent only if the player shows their age, and is null
  // otherwise.
  const asProfile = (player: Account): PlayerProfile => {
    const { id, username, avatar, profile_hero, description, gender, nationality } = player;
    const { show_age, date_of_birth, location_city, location_country, skill_title } = player;
    return {
      id,
      username,
      avatar,
      profile_hero,
      description,
      gender,
      nationality,
      show_age,
      date_of_birth: show_age ? date_of_birth : null,
      location_city,
      location_country,
      skill_title,
      pumbility: pumbilityOf(world(), player),
      created_at: serverTime(player.created_at),
      group_badges: badgesOf(world(), player).map(({ id, name, image }) => ({ id, name, image })),
    };
  };

  app.get("/api/auth/user/username/:name", (c) => {
    caller(c);
    const name = c.req.param("name").toLowerCase();
    // Both sides are lower-cased, so names match whatever their case.
    const player = world().accounts.find(({ username }) => username.toLowerCase() === name);
    return c.json(asProfile(player ?? refuse(404, "Player not found")));
  });

  app.get("/api/auth/user/:user", (c) => {
    caller(c);
    return c.json(asProfile(asked(c)));
  });

  app.get("/api/auth/user/:user/achievements", (c) =>
    c.json({ achievements: achievementsOf(world(), asked(c)) }),
  );

  app.get("/api/auth/user/:user/activity", (c) =>
    c.json(
      deedsBy(world(), asked(c)).map(
        ({ type, deed, at }): ProfileActivityItem => ({
          type,
          category: categories.get(type) ?? "competitions",
          message: deed.charAt(0).toUpperCase() + deed.slice(1),
          created_at: serverTime(at),
        }),
      ),
    ),
  );

  // The order of the ids matters: the caller comes first, so what one player wants to hear of
  // another is kept apart from the reverse.
  const settings = (c: Call) => `${caller(c).id} ${asked(c).id}`;
  // A pair without an entry gets the defaults. Being subscribed is worked out here: one switch
  // that is on is enough.
  const answer = (choice = switches): ActivityNotificationPrefs => ({
    ...choice,
    subscribed: Object.values(choice).some(Boolean),
  });

  app.get("/api/social/activity-notifications/:user", (c) =>
    c.json(answer(settingsOf(world()).get(settings(c)))),
  );

  app.put("/api/social/activity-notifications/:user", async (c) => {
    const known = settingsOf(world());
    const change = await c.req.json<Partial<typeof switches>>();
    // Later spreads win: defaults, then earlier choices, then the change. A first change of only
    // notify_posts to true leaves the other two off. Reading and writing happen with no await
    // between them, so no other request can slip in and lose its change.
    known.set(settings(c), { ...switches, ...known.get(settings(c)), ...change });
    return c.json(answer(known.get(settings(c))));
  });
};
