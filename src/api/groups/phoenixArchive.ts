/*
 * Fetches the archived summary of one player, chosen by user id, through the given client.
 */
import { type Id, path } from "../address";
import type { ApiClient } from "../client";
import type { Phoenix1ArchiveSummary } from "../records/plays";

/** Players' results in the game's earlier release. */
export const createPhoenixArchiveApi = (client: ApiClient) => ({
  getUserSummary: (userId: Id) =>
    client.request<Phoenix1ArchiveSummary>(path`/api/phoenix-1-archive/users/${userId}/summary`),
});
