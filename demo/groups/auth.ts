import { type AddGroup, caller, refuse } from "../service.ts";
import { asPerson, asUser } from "../world/accounts.ts";
import { serverTime } from "../world/time.ts";
import type { Account, World } from "../world/world.ts";

const session = (account: Account, world: World) => ({
  user: asUser(account, world.accounts),
  token: `demo-${account.id}`,
});

/** Sign-in, the own account, other players and the notification tray. */
export const addAuth: AddGroup = (app, world) => {
  app.post("/api/auth/login", async (c) => {
    const { username = "", password } = await c.req.json<Partial<Account>>();
    const account = world().byName(username);
    if (!account || account.password !== password) {
      return refuse(400, "That username and password don't match");
    }
    return c.json(session(account, world()));
  });

  app.post("/api/auth/register", async (c) => {
    const { username, password, email } = await c.req.json<Account>();
    if (world().byName(username)) return refuse(409, "That username is taken");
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

  app.get("/api/auth/me", (c) => c.json(asUser(caller(c), world().accounts)));

  app.put("/api/auth/me", async (c) => {
    const account = Object.assign(caller(c), await c.req.json());
    return c.json(asUser(account, world().accounts));
  });

  app.post("/api/auth/activity/heartbeat", (c) => c.body(null, 204));

  app.post("/api/auth/forgot-password", async (c) => {
    const { email } = await c.req.json<Account>();
    const account = world().accounts.find((each) => each.email && each.email === email);
    if (account) {
      const token = world().random.uuid();
      world().resetTokens.set(token, { account, expires: Date.now() + 3_600_000 });
      // There is no mail here, so the link is told where the stand-in was started.
      console.log(`Reset link for ${account.username}: /reset-password?token=${token}`);
    }
    return c.json({ ok: true });
  });

  const resetLink = (token: string) => {
    const link = world().resetTokens.get(token);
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
    link.used = true;
    link.account.password = password;
    return c.json(session(link.account, world()));
  });

  app.get("/api/auth/search", (c) => {
    const text = (c.req.query("q") ?? "").trim().toLowerCase();
    const found = world().accounts.filter(({ username }) => username.toLowerCase().includes(text));
    return c.json(text ? found.slice(0, 20).map(asPerson) : []);
  });

  const notificationsOf = (user: Account) =>
    world()
      .notifications.filter(({ userId }) => userId === user.id)
      .sort((a, b) => b.at - a.at);

  app.get("/api/auth/notifications", (c) => {
    const user = caller(c);
    const own = notificationsOf(user);
    return c.json({
      notifications: own.map(({ userId, at, ...entry }) => ({
        ...entry,
        created_at: serverTime(at),
      })),
      unread_count: own.filter(({ read }) => !read).length,
      invitation_count: world().invitations.get(user.id) ?? 0,
    });
  });

  app.put("/api/auth/notifications/read-all", (c) => {
    for (const entry of notificationsOf(caller(c))) entry.read = true;
    return c.json({ ok: true });
  });

  app.put("/api/auth/notifications/:id/read", (c) => {
    const entry = notificationsOf(caller(c)).find(({ id }) => String(id) === c.req.param("id"));
    if (!entry) return refuse(404, "No such notification");
    entry.read = true;
    return c.json({ ok: true });
  });

  app.delete("/api/auth/notifications/:id", (c) => {
    const own = notificationsOf(caller(c));
    const entry = own.find(({ id }) => String(id) === c.req.param("id"));
    if (!entry) return refuse(404, "No such notification");
    world().notifications.splice(world().notifications.indexOf(entry), 1);
    return c.json({ ok: true });
  });
};
