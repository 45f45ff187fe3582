/*
 * Lists the accounts and acts on one of them by its user id: reading waivers, setting the email,
 * resetting the password and forcing a sync.
 */
import { type Id, path } from "../../address";
import type { ApiClient } from "../../client";
import type {
  AdminUserSummary,
  ForcedSync,
  SignedWaiver,
  TemporaryPassword,
} from "../../records/adminUsers";

export const usersAdmin = (client: ApiClient) => ({
  list: () => client.request<{ users?: AdminUserSummary[] }>("/api/auth/admin/users"),
  waivers: (userId: Id) =>
    client.request<{ waivers?: SignedWaiver[] }>(path`/api/auth/admin/users/${userId}/waivers`),
  setEmail: (userId: Id, email: string) =>
    client.request<{ email?: string }>(path`/api/auth/admin/users/${userId}/email`, {
      method: "PUT",
      body: { email },
    }),
  // Takes no new password: the temporary one comes with the answer, so the caller has to show or
  // keep it.
  resetPassword: (userId: Id) =>
    client.request<TemporaryPassword>(path`/api/auth/admin/users/${userId}/password`, {
      method: "POST",
    }),
  // Waits up to two minutes (120,000 ms), so the screen should show that work is going on.
  forceRecentSync: (userId: Id) =>
    client.request<ForcedSync>(path`/api/piugame/admin/users/${userId}/sync-recent`, {
      method: "POST",
      timeoutMs: 120_000,
    }),
});
