import { type Id, path } from "../../address";
import type { ApiClient } from "../../client";

export const featuresAdmin = (client: ApiClient) => ({
  list: () => client.request("/api/auth/admin/features"),
  users: (feature: string) => client.request(path`/api/auth/admin/features/${feature}/users`),
  grant: (feature: string, userId: Id) =>
    client.request(path`/api/auth/admin/features/${feature}/users`, {
      method: "POST",
      body: { user_id: userId },
    }),
  revoke: (feature: string, userId: Id) =>
    client.request(path`/api/auth/admin/features/${feature}/users/${userId}`, {
      method: "DELETE",
    }),
});
