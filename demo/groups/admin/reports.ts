/*
 * Lists members' reports for administrators and records what was decided about them. A report
 * holds just the type and id of its target, so asReport looks the target up anew for each answer.
 * A decision may also remove the content, and then it settles the other open reports of the same
 * target too.
 */
import type { ReportResolution } from "@/api/groups/moderation";
import type { ModerationReport } from "@/api/records/moderation";
import { administrator, type Endpoints, refuse } from "../../call.ts";
import { withId } from "../../world/ids.ts";
import { findReported } from "../../world/reported.ts";
import { type Report, reasonLabel, reportsOf } from "../../world/reports.ts";
import { serverTime } from "../../world/time.ts";
import type { World } from "../../world/world.ts";

function asReport(report: Report, world: World): ModerationReport {
  // Undefined when the target can't be found. The report is still shown then, without a link, with
  // target_exists false and removable true.
  const found = findReported(world, report);
  return {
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
    link: found?.link,
    removable: !found || !!found.remove,
    context: { excerpt: report.context?.excerpt, target_exists: !!found },
  };
}

/** What members have reported, for the moderators. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/moderation/reports", (c) => {
    administrator(c);
    const { status = "open", limit = 100 } = c.req.query();
    const { all } = reportsOf(world());
    // Reversed before the limit cuts the list, so the reports at the end of the store come first.
    const asked = all.filter((report) => report.status === status).toReversed();
    // The open count ignores both the status asked for and the limit: a page of 10 resolved
    // reports can still say that 30 are open.
    return c.json({
      reports: asked.slice(0, Number(limit)).map((report) => asReport(report, world())),
      open_count: all.filter((report) => report.status === "open").length,
    });
  });

  app.patch("/api/moderation/reports/:id", async (c) => {
    const by = administrator(c);
    const { all } = reportsOf(world());
    const report = withId(all, c.req.param("id")) ?? refuse(404, "No such report");
    const resolution = await c.req.json<ReportResolution>();
    // Stays undefined for other actions, and for content that is gone or can't be removed. It then
    // also keeps isSettled from matching, so that just this report changes.
    const remove =
      resolution.action === "content_removed" ? findReported(world(), report)?.remove : undefined;
    remove?.();
    // Once the content is gone, nothing is left to decide about the others' reports of it.
    const isSettled = ({ status, target_type, target_id }: Report) =>
      remove &&
      status === "open" &&
      target_type === report.target_type &&
      String(target_id) === String(report.target_id);
    // The report itself is taken whatever its status, so an earlier decision can be replaced; the
    // others must still be open.
    for (const each of all.filter((other) => other === report || isSettled(other))) {
      Object.assign(each, { status: resolution.status, resolution: { ...resolution, by } });
    }
    // The target is looked up again here, after the removal, so the answer shows the state that
    // the decision left.
    return c.json({ removed: !!remove, report: asReport(report, world()) });
  });
};
