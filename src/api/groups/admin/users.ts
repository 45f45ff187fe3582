import { type Id, path } from "../../address";
import type { ApiClient } from "../../client";

export const usersAdmin = (client: ApiClient) => ({
  list: () => client.request("/api/auth/admin/users"),
  waivers: (userId: Id) => client.request(path`/api/auth/admin/users/${userId}/waivers`),
  setEmail: (userId: Id, email: string) =>
    client.request(path`/api/auth/admin/users/${userId}/email`, {
      method: "PUT",
      body: { email },
    }),
  resetPassword: (userId: Id) =>
    client.request(path`/api/auth/admin/users/${userId}/password`, { method: "POST" }),
  forceRecentSync: (userId: Id) =>
    client.request(path`/api/piugame/admin/users/${userId}/sync-recent`, {
      method: "POST",
      timeoutMs: 120_000,
    }),
});
