/*
 * Signs people in, registers them, resets forgotten passwords and finds users by name. Login,
 * registration and a finished reset all end in session, which notes the time and hands out the
 * user with a token. A reset runs over several requests that share the stored link: asking creates
 * it, verifying reads it and setting the password uses it up.
 */
import type { PlayerSummary } from "@/api/records/social";
import { caller, type Endpoints, refuse } from "../call.ts";
import { type Account, asPerson } from "../world/accounts.ts";
import { resetLinksOf } from "../world/resetLinks.ts";
import { signInsOf } from "../world/signIns.ts";
import { asUser, pumbilityOf } from "../world/users.ts";
import type { World } from "../world/world.ts";

/**
 * The time noted here is what the administrators' user list shows as the last login.
 */
function session(account: Account, world: World) {
  signInsOf(world).set(account, Date.now());
  return { user: asUser(account, world), token: `demo-${account.id}` };
}

/** Sign-in, the user's own account and user search. */
export const endpoints: Endpoints = (app, world) => {
  app.post("/api/auth/login", async (c) => {
    const { username = "", password } = await c.req.json<Partial<Account>>();
    const account = world().byName(username);
    // An unknown name and a wrong password get the same answer, so it doesn't tell which of them
    // was wrong.
    if (!account || account.password !== password) {
      return refuse(400, "That username and password don't match");
    }
    return c.json(session(account, world()));
  });

  app.post("/api/auth/register", async (c) => {
    const { username, password, email } = await c.req.json<Account>();
    if (world().byName(username)) return refuse(409, "That username is taken");
    // A new account starts as a copy of this one. The copy is shallow, so the follows and blocked
    // lists have to be new ones, or both accounts would share them.
    const model = world().byName("newcomer") as Account;
    const account: Account = {
      ...model,
      id: world().random.uuid(),
      username,
      password,
      email,
      guidelines_accepted: false,
      created_at: Date.now(),
      follows: new Set(),
      blocked: [],
    };
    world().addAccount(account);
    return c.json(session(account, world()));
  });

  app.get("/api/auth/me", (c) => c.json(asUser(caller(c), world())));

  app.post("/api/auth/activity/heartbeat", (c) => c.body(null, 204));

  app.post("/api/auth/forgot-password", async (c) => {
    const { email } = await c.req.json<Account>();
    // Accounts without an email are skipped, or an empty one in the request would match them.
    const account = world().accounts.find((each) => each.email && each.email === email);
    if (account) {
      const token = world().random.uuid();
      // The link is valid for an hour, 3,600,000 milliseconds.
      resetLinksOf(world()).set(token, { account, expires: Date.now() + 3_600_000 });
      // There is no mail here, so the link is printed to the console.
      console.log(`Reset link for ${account.username}: /reset-password?token=${token}`);
    }
    return c.json({ ok: true });
  });

  const resetLink = (token: string) => {
    // Used links are kept and marked, so they can be told from unknown ones. One that is both used
    // and expired is reported as used.
    const link = resetLinksOf(world()).get(token);
    if (!link) return { reason: "unknown" };
    if (link.used) return { reason: "used" };
    return link.expires < Date.now() ? { reason: "expired" } : { link };
  };

  app.post("/api/auth/reset-password/verify", async (c) => {
    const { link, reason } = resetLink((await c.req.json<{ token: string }>()).token);
    return c.json(
      link ? { valid: true, username: link.account.username } : { valid: false, reason },
    );
  });

  app.post("/api/auth/reset-password", async (c) => {
    const { token, password } = await c.req.json<{ token: string; password: string }>();
    const { link } = resetLink(token);
    if (!link) return refuse(400, "That reset link is not valid.");
    // Marked before the password is set, so the same link can't set another.
    link.used = true;
    link.account.password = password;
    return c.json(session(link.account, world()));
  });

  app.get("/api/auth/search", (c) => {
    const text = (c.req.query("q") ?? "").trim().toLowerCase();
    const found = world().accounts.filter(({ username }) => username.toLowerCase().includes(text));
    const asFound = (account: Account): PlayerSummary => ({
      ...asPerson(account),
      skill_level: account.skill_level,
      pumbility: pumbilityOf(world(), account),
    });
    // An empty search would match every name, so it returns nothing instead. Otherwise the first
    // 20 matches are sent.
    return c.json(text ? found.slice(0, 20).map(asFound) : []);
  });
};
