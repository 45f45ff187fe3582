/*
 * Sends reports, lets moderators list and resolve them, and manages the viewer's blocked users.
 * REPORT_REASONS is the single source for the reasons: the labels are for display, and the keys
 * form the type that a ReportRequest accepts. A report starts as open and leaves that state
 * through resolveReport.
 */
import { type Id, path } from "../address";
import type { ApiClient } from "../client";
import type { BlocksAnswer, ReportsPage, ReportUpdate } from "../records/moderation";

/** In display order. */
export const REPORT_REASONS = [
  { key: "spam", label: "Spam or scam" },
  { key: "harassment", label: "Harassment or bullying" },
  { key: "hate", label: "Hate speech or discrimination" },
  { key: "sexual", label: "Sexual or explicit content" },
  { key: "violence", label: "Violence or threats" },
  { key: "self_harm", label: "Self-harm or dangerous behaviour" },
  { key: "impersonation", label: "Impersonation or fake account" },
  { key: "cheating", label: "Fake scores or cheating" },
  { key: "privacy", label: "Shares private information" },
  { key: "other", label: "Something else" },
] as const;

/**
 * Taken from the list, so a new entry there extends this type as well. Without `as const` the keys
 * would widen to plain strings and any text would pass.
 */
export type ReportReason = (typeof REPORT_REASONS)[number]["key"];

export type ReportRequest = {
  target_type: string;
  target_id: Id;
  /** Null if the owner is unknown. */
  target_user_id: string | null;
  reason: ReportReason;
  details: string;
  context: { excerpt?: string; source: string; platform: "android" };
};

export type ReportStatus = "open" | "resolved" | "dismissed";

/**
 * Exclude removes "open", which leaves "resolved" and "dismissed": a resolution can't reopen a
 * report.
 */
export type ReportResolution = {
  status: Exclude<ReportStatus, "open">;
  action: "content_removed" | "none";
  note?: string;
};

/** Reports, blocked users and the community guidelines. */
export const createModerationApi = (client: ApiClient) => ({
  report: (report: ReportRequest) =>
    client.request("/api/moderation/reports", { method: "POST", body: report }),
  // `listReports()` asks for `?status=open&limit=100`.
  listReports: (status: ReportStatus = "open", limit = 100) =>
    client.request<ReportsPage>(path`/api/moderation/reports?status=${status}&limit=${limit}`),
  resolveReport: (id: Id, resolution: ReportResolution) =>
    client.request<ReportUpdate>(path`/api/moderation/reports/${id}`, {
      method: "PATCH",
      body: resolution,
    }),

  blocks: () => client.request<BlocksAnswer>("/api/moderation/blocks"),
  // Answers with the same type as blocks, so the caller can take over the result without loading
  // the list again.
  block: (userId: Id) =>
    client.request<BlocksAnswer>(path`/api/moderation/blocks/${userId}`, { method: "PUT" }),
  unblock: (userId: Id) =>
    client.request<BlocksAnswer>(path`/api/moderation/blocks/${userId}`, { method: "DELETE" }),

  acceptGuidelines: () => client.request("/api/moderation/guidelines/accept", { method: "POST" }),
});
