/*
 * Serves the people list, an activity list and single player days from the world's data. The
 * people route filters accounts, turns them into records, sorts them and only then cuts out a
 * page. The activity route shares the reading of offset and limit but leaves the paging to
 * digestsOf.
 */
import type { PeopleSort } from "@/api/groups/explore";
import type { ActivityPage, ExplorePerson, PeoplePage } from "@/api/records/explore";
import { isSystemUsername } from "@/kit/people/systemAccount";
import { type Call, caller, type Endpoints, refuse } from "../call.ts";
import { type Account, hiddenFrom } from "../world/accounts.ts";
import { digestsOf, playerDayOf } from "../world/explore.ts";
import { playDays } from "../world/training/playDays.ts";
import { pumbilityOf } from "../world/users.ts";

type Found = { account: Account; person: ExplorePerson };

const byName = (a: Found, b: Found) => a.person.username.localeCompare(b.person.username);

/**
 * Each order puts the highest or latest first, except name, which runs from A to Z.
 */
const orders: Record<PeopleSort, (a: Found, b: Found) => number> = {
  // Days are compared as text. A missing day counts as empty text, so people who have never played
  // come last.
  active: ({ person: a }, { person: b }) =>
    (b.last_played_day ?? "").localeCompare(a.last_played_day ?? ""),
  pumbility: ({ person: a }, { person: b }) => (b.pumbility ?? 0) - (a.pumbility ?? 0),
  name: byName,
  newest: ({ account: a }, { account: b }) => b.created_at - a.created_at,
};

/**
 * Missing, zero or unreadable numbers fall back: limit=0 gives the usual size, and offset=abc
 * gives 0.
 */
const readPage = (c: Call, usual: number) => ({
  offset: Number(c.req.query("offset")) || 0,
  limit: Number(c.req.query("limit")) || usual,
});

/** Who plays, and what they played on each day. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/explore/people", (c) => {
    const viewer = caller(c);
    const { q = "", sort = "active" } = c.req.query();
    const { offset, limit } = readPage(c, 30);
    const hidden = hiddenFrom(viewer, world().accounts);
    const found = world()
      .accounts.filter(
        ({ id, username }) =>
          !isSystemUsername(username) &&
          !hidden.includes(id) &&
          username.toLowerCase().includes(q.trim().toLowerCase()),
      )
      .map((account): Found => {
        const { id, username, avatar, location_city, location_country } = account;
        // The last key is taken as the latest day, so playDays has to list its days in ascending
        // order.
        const person = {
          id,
          username,
          avatar,
          is_viewer: account === viewer,
          last_played_day: [...playDays(world(), account, "UTC").keys()].at(-1) ?? null,
          location: [location_city, location_country].filter(Boolean).join(", ") || null,
          pumbility: pumbilityOf(world(), account),
        };
        return { account, person };
      })
      .sort(byName)
      .sort(orders[sort as PeopleSort] ?? orders.active);
    // The total counts everyone found, not the page. With 65 found and a limit of 30, offset 30
    // has more (65 > 60), and offset 60 doesn't (65 < 90).
    return c.json({
      people: found.slice(offset, offset + limit).map(({ person }) => person),
      total: found.length,
      has_more: found.length > offset + limit,
    } satisfies PeoplePage);
  });

  app.get("/api/explore/activity", (c) => {
    const viewer = caller(c);
    const { offset, limit } = readPage(c, 12);
    return c.json(digestsOf(world(), viewer, offset, limit) satisfies ActivityPage);
  });

  app.get("/api/explore/day", (c) => {
    caller(c);
    const { user_id, date = "" } = c.req.query();
    const player = world().account(user_id) ?? refuse(404, "No such player");
    return c.json({ day: playerDayOf(world(), player, date) ?? null });
  });
};
