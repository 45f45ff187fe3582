/*
 * Keeps the caller's block list, takes reports and records that the guidelines were accepted. Each
 * change to the block list answers with the full list, built by the same function as the plain
 * request, so a client can replace what it has.
 */
import type { ReportRequest } from "@/api/groups/moderation";
import type { BlocksAnswer } from "@/api/records/moderation";
import { caller, type Endpoints, refuse } from "../call.ts";
import { type Account, asPerson, hiddenFrom } from "../world/accounts.ts";
import { reportsOf } from "../world/reports.ts";
import { serverTime } from "../world/time.ts";

/** Reports, blocked users and the community guidelines. */
export const endpoints: Endpoints = (app, world) => {
  app.post("/api/moderation/guidelines/accept", (c) => {
    caller(c).guidelines_accepted = true;
    return c.json({ ok: true });
  });

  const blocksOf = (user: Account): BlocksAnswer => ({
    hidden_user_ids: hiddenFrom(user, world().accounts),
    blocked: user.blocked.flatMap(({ id, at }) => {
      // Blocks store only an id and a time. If the account no longer exists, the empty array makes
      // flatMap skip the entry.
      const account = world().account(id);
      return account ? { ...asPerson(account), blocked_at: serverTime(at) } : [];
    }),
  });

  app.get("/api/moderation/blocks", (c) => c.json(blocksOf(caller(c))));

  app.put("/api/moderation/blocks/:id", (c) => {
    const user = caller(c);
    const other = world().account(c.req.param("id")) ?? refuse(404, "No such account");
    if (other === user) return refuse(400, "You can't block yourself");
    // Blocking someone twice keeps the first entry with its time and place. New ones go to the
    // front.
    if (!user.blocked.some(({ id }) => id === other.id)) {
      user.blocked.unshift({ id: other.id, at: Date.now() });
    }
    // A block ends following in both directions, and lifting it doesn't bring the follows back.
    user.follows.delete(other.id);
    other.follows.delete(user.id);
    return c.json(blocksOf(user));
  });

  app.delete("/api/moderation/blocks/:id", (c) => {
    const user = caller(c);
    // The account isn't looked up, so an unknown id changes nothing and still gets the list.
    user.blocked = user.blocked.filter(({ id }) => id !== c.req.param("id"));
    return c.json(blocksOf(user));
  });

  app.post("/api/moderation/reports", async (c) => {
    const reporter = caller(c);
    reportsOf(world()).add(reporter, await c.req.json<ReportRequest>());
    return c.json({ ok: true }, 201);
  });
};
