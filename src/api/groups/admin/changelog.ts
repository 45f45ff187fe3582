import { type Id, path } from "../../address";
import type { ApiClient } from "../../client";

type ReleaseNote = { title: string; content: string; pinned: boolean };

export const changelogAdmin = (client: ApiClient) => ({
  list: () => client.request("/api/changelog"),
  create: (entry: ReleaseNote) => client.request("/api/changelog", { method: "POST", body: entry }),
  update: (entryId: Id, changes: Partial<ReleaseNote>) =>
    client.request(path`/api/changelog/${entryId}`, { method: "PUT", body: changes }),
  delete: (entryId: Id) => client.request(path`/api/changelog/${entryId}`, { method: "DELETE" }),
});
