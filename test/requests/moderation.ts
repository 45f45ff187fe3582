/*
 * Sets out the requests expected for reporting content, handling reports, blocking users and
 * accepting guidelines.
 */
import type { Requests } from "./types";

/**
 * The null user and empty details must stay in the body.
 */
const report = {
  target_type: "post",
  target_id: 7,
  target_user_id: null,
  reason: "spam",
  details: "",
  context: { source: "feed", platform: "android" },
};

/**
 * listReports defaults to open and 100. An undefined note is absent from the expected body, as
 * JSON has no undefined value.
 */
export const moderationApi: Requests = [
  ["report", [report], "POST /api/moderation/reports", { body: report }],
  ["listReports", [], "GET /api/moderation/reports?status=open&limit=100"],
  ["listReports", ["a b", 200], "GET /api/moderation/reports?status=a%20b&limit=200"],
  [
    "resolveReport",
    ["a/b", { status: "dismissed", action: "none", note: undefined }],
    "PATCH /api/moderation/reports/a%2Fb",
    { body: { status: "dismissed", action: "none" } },
  ],

  ["blocks", [], "GET /api/moderation/blocks"],
  ["block", ["a/b"], "PUT /api/moderation/blocks/a%2Fb"],
  ["unblock", ["a/b"], "DELETE /api/moderation/blocks/a%2Fb"],

  ["acceptGuidelines", [], "POST /api/moderation/guidelines/accept"],
];
