/*
 * Turns a report record into the texts, link and permissions that a card shows, leaving out most
 * facts that are missing.
 */
import type { Id } from "@/api/address";
import type { ModerationReport } from "@/api/records/moderation";
import { formatAdminDate } from "@/kit/admin/formatAdminDate";
import { links } from "@/shell/links";

const inWords = (name: string | null | undefined) => (name ?? "").replaceAll("_", " ");

const person = (action: string, username?: string | null, id?: Id | null) =>
  username ? `${action} @${username}` : id ? `${action} ${id}` : "";

/** How it was closed, by whom and why. */
function outcomeOf(report: ModerationReport) {
  const { status, resolution_action: action, resolution_note: note } = report;
  if (status === "open") return undefined;
  const done = action && action !== "none" ? ` · ${inWords(action)}` : "";
  const by = person(" by", report.resolved_by_username);
  return `${status}${done}${by}${note ? ` — ${note}` : ""}`;
}

/** What a card tells of a report, and what can be done with it. */
export function describeReport(report: ModerationReport) {
  const { target_type, target_id, target_user_id, target_username, context } = report;
  const kind = inWords(target_type);
  // Only an explicit false counts as gone: without context the existence is unknown, and a
  // removable report keeps its removal button.
  const isGone = context?.target_exists === false;
  return {
    kind,
    title: [report.reason_label, `${kind} #${target_id}`].filter(Boolean).join(" · "),
    detail: [
      person("Content by", target_username, target_user_id) || "Author unknown",
      person("reported by", report.reporter_username, report.reporter_user_id),
      formatAdminDate(report.created_at),
    ]
      .filter(Boolean)
      .join(" · "),
    outcome: outcomeOf(report),
    link: report.link || (target_user_id ? links.profile({ id: target_user_id }) : undefined),
    excerpt: context?.excerpt?.trim(),
    isGone,
    canRemove: report.removable === true && !isGone,
  };
}
