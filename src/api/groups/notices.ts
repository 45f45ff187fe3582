/*
 * Lists, creates, changes and deletes the notices through the given client. Creating requires all
 * three fields, while an update takes any part of them: `{ pinned: false }` alone is enough to
 * unpin a notice.
 */
import { type Id, path } from "../address";
import type { ApiClient } from "../client";
import type { Notice } from "../records/announcements";

export type NoticeInput = { title: string; content: string; pinned: boolean };

/** The notices on the home screen. */
export const createNoticesApi = (client: ApiClient) => ({
  list: () => client.request<Notice[]>("/api/notices"),
  create: (notice: NoticeInput) => client.request("/api/notices", { method: "POST", body: notice }),
  update: (id: Id, changes: Partial<NoticeInput>) =>
    client.request(path`/api/notices/${id}`, { method: "PUT", body: changes }),
  delete: (id: Id) => client.request(path`/api/notices/${id}`, { method: "DELETE" }),
});
