/*
 * Reads and edits release notes, with listing and creation on the collection's address and changes
 * and deletion on the address of one note.
 */
import { type Id, path } from "../../address";
import type { ApiClient } from "../../client";
import type { ReleaseNote } from "../../records/announcements";

type ReleaseNoteInput = { title: string; content: string; pinned: boolean };

export const changelogAdmin = (client: ApiClient) => ({
  list: () => client.request<ReleaseNote[]>("/api/changelog"),
  create: (entry: ReleaseNoteInput) =>
    client.request("/api/changelog", { method: "POST", body: entry }),
  // Partial, so `{ pinned: true }` can pin a note without sending its title and content again.
  update: (entryId: Id, changes: Partial<ReleaseNoteInput>) =>
    client.request(path`/api/changelog/${entryId}`, { method: "PUT", body: changes }),
  delete: (entryId: Id) => client.request(path`/api/changelog/${entryId}`, { method: "DELETE" }),
});
