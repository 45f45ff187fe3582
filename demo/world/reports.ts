import {
  REPORT_REASONS,
  type ReportRequest,
  type ReportResolution,
  type ReportStatus,
} from "@/api/groups/moderation";
import { isAdmin } from "@/shell/access";
import type { Account } from "./accounts.ts";
import { commentsOf } from "./comments.ts";
import { feedOf } from "./feed/feed.ts";
import { createIds } from "./ids.ts";
import { kept } from "./kept.ts";
import { notify } from "./notify.ts";
import { hour } from "./time.ts";

export type Report = ReportRequest & {
  id: number;
  status: ReportStatus;
  at: number;
  reporter: Account;
  resolution?: ReportResolution & { by: Account };
};

export const reasonLabel = ({ reason }: ReportRequest) =>
  REPORT_REASONS.find(({ key }) => key === reason)?.label;

/** Reports, latest last. At the start there are two open ones, about rude comments. */
export const reportsOf = kept((world) => {
  const all: Report[] = [];
  const nextId = createIds("report");

  function add(reporter: Account, request: ReportRequest, at = Date.now()) {
    all.push({ ...request, id: nextId(), status: "open", at, reporter });
    for (const administrator of world.accounts.filter(isAdmin)) {
      notify(world, administrator, {
        from: reporter,
        title: `New report: ${reasonLabel(request)}`,
        message: request.details || request.context?.excerpt,
        link: "/control-panel?section=reports",
        at,
      });
    }
  }

  const rude = feedOf(world)
    .recent()
    .filter(({ type, owner }) => type === "post" && owner)
    .flatMap((post) => commentsOf(world).on(post))
    .filter(({ author }) => author.username === "grumble");
  for (const [index, { id, author, content, topic }] of rude.slice(0, 2).entries()) {
    const request: ReportRequest = {
      target_type: "post_comment",
      target_id: id,
      target_user_id: author.id,
      reason: index ? "other" : "harassment",
      details: index ? "" : "He writes this under everything.",
      context: { excerpt: content, source: "comments", platform: "android" },
    };
    add(topic.owner as Account, request, world.start - (5 - 4 * index) * hour);
  }
  return { all, add };
});
