import type { ReportRequest, ReportResolution } from "@/api/groups/moderation";
import type { BlocksAnswer } from "@/api/records/moderation";
import { administrator, caller, type Endpoints, refuse } from "../call.ts";
import { type Account, asPerson, hiddenFrom } from "../world/accounts.ts";
import { commentsOf } from "../world/comments.ts";
import { feedOf } from "../world/feed/feed.ts";
import { type Report, reasonLabel, reportsOf } from "../world/reports.ts";
import { serverTime } from "../world/time.ts";
import type { World } from "../world/world.ts";

const isComment = ({ target_type }: Report) => target_type.endsWith("_comment");

/** Other content has no page of its own, or goes by itself. */
const isRemovable = (report: Report) =>
  isComment(report) || ["post", "upscore", "clear"].includes(report.target_type);

/** Says whether there was anything left to remove. */
function removeReported(world: World, report: Report) {
  const { target_type, target_id } = report;
  const comment = isComment(report) && commentsOf(world).find(target_id);
  const item = feedOf(world).find(target_type, target_id);
  if (comment) commentsOf(world).remove(comment);
  if (item) feedOf(world).remove(item);
  return !!(comment || item);
}

const asReport = (report: Report, world: World) => ({
  id: report.id,
  status: report.status,
  reason_label: reasonLabel(report),
  target_type: report.target_type,
  target_id: report.target_id,
  target_user_id: report.target_user_id,
  target_username: world.account(report.target_user_id)?.username,
  reporter_user_id: report.reporter.id,
  reporter_username: report.reporter.username,
  details: report.details,
  created_at: serverTime(report.at),
  resolution_action: report.resolution?.action,
  resolution_note: report.resolution?.note,
  resolved_by_username: report.resolution?.by.username,
  removable: isRemovable(report),
  context: report.context,
});

/** Reports, blocked users and the community guidelines. */
export const endpoints: Endpoints = (app, world) => {
  app.post("/api/moderation/guidelines/accept", (c) => {
    caller(c).guidelines_accepted = true;
    return c.json({ ok: true });
  });

  const blocksOf = (user: Account): BlocksAnswer => ({
    hidden_user_ids: hiddenFrom(user, world().accounts),
    blocked: user.blocked.flatMap(({ id, at }) => {
      const account = world().account(id);
      return account ? { ...asPerson(account), blocked_at: serverTime(at) } : [];
    }),
  });

  app.get("/api/moderation/blocks", (c) => c.json(blocksOf(caller(c))));

  app.put("/api/moderation/blocks/:id", (c) => {
    const user = caller(c);
    const other = world().account(c.req.param("id")) ?? refuse(404, "No such account");
    if (other === user) return refuse(400, "You can't block yourself");
    if (!user.blocked.some(({ id }) => id === other.id)) {
      user.blocked.unshift({ id: other.id, at: Date.now() });
    }
    user.follows.delete(other.id);
    other.follows.delete(user.id);
    return c.json(blocksOf(user));
  });

  app.delete("/api/moderation/blocks/:id", (c) => {
    const user = caller(c);
    user.blocked = user.blocked.filter(({ id }) => id !== c.req.param("id"));
    return c.json(blocksOf(user));
  });

  app.post("/api/moderation/reports", async (c) => {
    const reporter = caller(c);
    reportsOf(world()).add(reporter, await c.req.json<ReportRequest>());
    return c.json({ ok: true }, 201);
  });

  app.get("/api/moderation/reports", (c) => {
    administrator(c);
    const reports = reportsOf(world()).all;
    const asked = reports.filter(({ status }) => status === (c.req.query("status") ?? "open"));
    return c.json({
      reports: asked.reverse().map((report) => asReport(report, world())),
      open_count: reports.filter(({ status }) => status === "open").length,
    });
  });

  app.patch("/api/moderation/reports/:id", async (c) => {
    const by = administrator(c);
    const { all } = reportsOf(world());
    const report = all.find(({ id }) => String(id) === c.req.param("id"));
    if (!report) return refuse(404, "No such report");
    const resolution = await c.req.json<ReportResolution>();
    const isUnwanted = resolution.action === "content_removed";
    const removed = isUnwanted && removeReported(world(), report);
    // Once the content is gone, nothing is left to decide about the others' reports of it.
    const isSettled = ({ status, target_type, target_id }: Report) =>
      removed &&
      status === "open" &&
      target_type === report.target_type &&
      String(target_id) === String(report.target_id);
    for (const each of all.filter((other) => other === report || isSettled(other))) {
      Object.assign(each, { status: resolution.status, resolution: { ...resolution, by } });
    }
    return c.json({ removed, report: asReport(report, world()) });
  });
};
