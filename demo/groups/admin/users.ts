/*
 * Answers the administrators' requests about accounts: who there is, what waivers they have
 * signed, a new email address, a temporary password and a forced import of recent plays. Handlers
 * first check that the caller is an administrator, and those for one account then find it among
 * everybody rather than among the world's own accounts. Changes are written straight onto the
 * account object, so later requests see them. Details that an account lacks are filled in from
 * generators and hashes seeded with its name or an event's title.
 */
import type { AdminUserSummary, ForcedSync, SignedWaiver } from "@/api/records/adminUsers";
import { administrator, type Call, type Endpoints, refuse } from "../../call.ts";
import type { Account } from "../../world/accounts.ts";
import { eventsOf } from "../../world/events.ts";
import { everybody } from "../../world/idle.ts";
import { withId } from "../../world/ids.ts";
import { pass } from "../../world/pace.ts";
import { piugameOf } from "../../world/piugame.ts";
import { createRandom, hash } from "../../world/random.ts";
import { signaturesOf } from "../../world/signatures.ts";
import { signInsOf } from "../../world/signIns.ts";
import { day, serverTime } from "../../world/time.ts";
import type { World } from "../../world/world.ts";
import { begin, end, importRecent } from "../piugame.ts";

/**
 * City and country pairs, some with one or both parts blank, so that the list also has people
 * whose location is partly or wholly unknown.
 */
const places = [
  ["London", "United Kingdom"],
  ["Busan", "South Korea"],
  ["", "Spain"],
  ["Yogyakarta", "Indonesia"],
  ["Santa Cruz de Tenerife", "Spain"],
  ["Leeds", ""],
  ["", ""],
] as const;

const waiversOf = (world: World, account: Account): SignedWaiver[] =>
  eventsOf(world).flatMap(({ title, requirements }) =>
    requirements
      .filter(({ signature_kind, signed }) => signature_kind === "waiver" && signed.has(account))
      .map((document): SignedWaiver => {
        // An account can be among the signers without a stored signature. The sample values then
        // stand, and the signing time falls back to a day before the world's start. Stored fields
        // are spread after the samples to replace them, but before the id and titles, which they
        // can't override.
        const signature = signaturesOf(world).find(document, account);
        return {
          signed_name: account.username,
          date_of_birth: account.date_of_birth || "1997-03-21",
          address: "12 Harbour Yard, London",
          email: account.email,
          emergency_name: "Sam Okonkwo",
          emergency_relationship: "Sister",
          emergency_phone: "07700 900123",
          ...signature?.fields,
          id: `${document.id}-${account.id}`,
          event_title: title,
          requirement_title: document.title,
          requirement_version: 1 + (hash(title) % 2),
          signed_at: serverTime(signature?.at ?? world.start - day),
        };
      }),
  );

function asSummary(world: World, account: Account): AdminUserSummary {
  // Seeding with the username gives an account the same place on each request. The draws depend on
  // their order: one added between them would change the values that follow.
  const random = createRandom(`place ${account.username}`);
  const [city, country] = random.pick(places);
  const signedIn = signInsOf(world).get(account);
  const login = piugameOf(world).loginOf(account);
  return {
    id: account.id,
    username: account.username,
    email: account.email,
    is_admin: account.is_admin,
    last_login_at: signedIn ? serverTime(signedIn) : null,
    location_city: account.location_city || (signedIn ? city : ""),
    location_country: account.location_country || (signedIn ? country : ""),
    timezone: signedIn && random.chance(0.5) ? "Europe/London" : "",
    last_login_ip: signedIn ? `203.0.113.${random.int(1, 254)}` : "",
    piugame_linked: !!login,
    piugame_name: login?.active.name ?? "",
    waiver_count: waiversOf(world, account).length,
  };
}

export const endpoints: Endpoints = (app, world) => {
  // The role is checked before the lookup, so a caller without it doesn't learn which ids exist.
  const asked = (c: Call) => {
    administrator(c);
    return withId(everybody(world()), c.req.param("user")) ?? refuse(404, "No such account");
  };

  app.get("/api/auth/admin/users", (c) => {
    administrator(c);
    return c.json({ users: everybody(world()).map((account) => asSummary(world(), account)) });
  });

  app.get("/api/auth/admin/users/:user/waivers", (c) =>
    c.json({ waivers: waiversOf(world(), asked(c)) }),
  );

  app.put("/api/auth/admin/users/:user/email", async (c) => {
    const account = asked(c);
    const email = String((await c.req.json<{ email?: unknown }>()).email ?? "").trim();
    if (!/^\S+@\S+\.\S+$/.test(email)) return refuse(400, "That is not an email address");
    // The account itself is skipped, so saving an unchanged address is no conflict.
    const isTaken = everybody(world()).some((other) => other !== account && other.email === email);
    if (isTaken) return refuse(409, "Another account has this email address");
    account.email = email;
    return c.json({ email });
  });

  app.post("/api/auth/admin/users/:user/password", (c) => {
    const account = asked(c);
    // The new password replaces the old one at once and goes back in the answer for the
    // administrator to pass on.
    account.password = world().random.uuid().slice(0, 8);
    // From now on they can sign in.
    if (!world().account(account.id)) world().addAccount(account);
    return c.json({ username: account.username, temp_password: account.password });
  });

  app.post("/api/piugame/admin/users/:user/sync-recent", async (c) => {
    const account = asked(c);
    const login =
      piugameOf(world()).loginOf(account) ?? refuse(400, "No PIUGame account is linked");
    const { isOver } = begin(login, "recently-played");
    // The world is taken before the wait, so the import goes to the one that the account and login
    // came from, even if world() has moved on in the meantime.
    const current = world();
    await pass(12_000);
    // A sync that is over by now is neither ended nor imported here. Otherwise it is ended first,
    // then its plays are imported.
    if (isOver()) return refuse(409, "Their PIUGame account has changed meanwhile");
    end(login, "recently-played");
    const { username } = account;
    return c.json({ username, ...importRecent(current, account, login) } satisfies ForcedSync);
  });
};
