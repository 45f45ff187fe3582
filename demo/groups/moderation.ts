import {
  REPORT_REASONS,
  type ReportRequest,
  type ReportResolution,
  type ReportStatus,
} from "@/api/groups/moderation";
import type { BlocksAnswer } from "@/api/records/moderation";
import { type AddGroup, type Call, caller, refuse } from "../service.ts";
import { asPerson, hiddenFrom } from "../world/accounts.ts";
import { commentsOf } from "../world/comments.ts";
import { serverTime } from "../world/time.ts";
import type { Account, World } from "../world/world.ts";

/** The caller, who has agreed to the community guidelines: nobody else's words reach others. */
export function writer(c: Call) {
  const user = caller(c);
  if (user.guidelines_accepted !== false) return user;
  return refuse(403, "Please agree to the Community Guidelines first", "guidelines_required");
}

type Report = ReportRequest & {
  id: number;
  status: ReportStatus;
  at: number;
  reporter: Account;
  resolution?: ReportResolution & { by: Account };
};

const kept = new WeakMap<World, Report[]>();

function reportsOf(world: World) {
  const reports = kept.get(world) ?? [];
  kept.set(world, reports);
  return reports;
}

const isComment = ({ target_type }: Report) => target_type.endsWith("_comment");

const asReport = (report: Report, world: World) => ({
  id: report.id,
  status: report.status,
  reason_label: REPORT_REASONS.find(({ key }) => key === report.reason)?.label,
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
  removable: isComment(report),
  context: report.context,
});

const administrator = (c: Call) => {
  const user = caller(c);
  return user.is_admin ? user : refuse(403, "Administrators only");
};

/** Reports, blocked users and the community guidelines. */
export const addModeration: AddGroup = (app, world) => {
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
    const report = await c.req.json<ReportRequest>();
    const reports = reportsOf(world());
    reports.push({ ...report, id: reports.length + 1, status: "open", at: Date.now(), reporter });
    return c.json({ ok: true }, 201);
  });

  app.get("/api/moderation/reports", (c) => {
    administrator(c);
    const reports = reportsOf(world());
    const asked = reports.filter(({ status }) => status === (c.req.query("status") ?? "open"));
    return c.json({
      reports: asked.reverse().map((report) => asReport(report, world())),
      open_count: reports.filter(({ status }) => status === "open").length,
    });
  });

  app.patch("/api/moderation/reports/:id", async (c) => {
    const by = administrator(c);
    const report = reportsOf(world()).find(({ id }) => String(id) === c.req.param("id"));
    if (!report) return refuse(404, "No such report");
    const resolution = await c.req.json<ReportResolution>();
    Object.assign(report, { status: resolution.status, resolution: { ...resolution, by } });
    const unwanted = resolution.action === "content_removed" && isComment(report);
    const comment = unwanted && commentsOf(world()).find(String(report.target_id));
    if (comment) commentsOf(world()).remove(comment);
    return c.json({ removed: !!comment, report: asReport(report, world()) });
  });
};
