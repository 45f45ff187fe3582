/*
 * Gives the expected create, read, update and delete requests for notices.
 */
import type { Requests } from "./types";

/**
 * The false pinned flag must be sent, not skipped.
 */
const notice = { title: "Closed", content: "On Monday", pinned: false };

export const noticesApi: Requests = [
  ["list", [], "GET /api/notices"],
  ["create", [notice], "POST /api/notices", { body: notice }],
  ["update", ["a/b", { pinned: false }], "PUT /api/notices/a%2Fb", { body: { pinned: false } }],
  ["delete", ["a/b"], "DELETE /api/notices/a%2Fb"],
];
