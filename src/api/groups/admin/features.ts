/*
 * Lists the features, and shows, adds and removes the users who hold one. Granting posts the
 * user's id in the body, while revoking puts it in the address.
 */
import { type Id, path } from "../../address";
import type { ApiClient } from "../../client";
import type {
  FeatureHoldersAnswer,
  FeaturesAnswer,
  GrantAnswer,
} from "../../records/adminFeatures";

export const featuresAdmin = (client: ApiClient) => ({
  list: () => client.request<FeaturesAnswer>("/api/auth/admin/features"),
  users: (feature: string) =>
    client.request<FeatureHoldersAnswer>(path`/api/auth/admin/features/${feature}/users`),
  grant: (feature: string, userId: Id) =>
    client.request<GrantAnswer>(path`/api/auth/admin/features/${feature}/users`, {
      method: "POST",
      body: { user_id: userId },
    }),
  // Needs the same two values as `grant`, so the caller doesn't have to keep an id from the
  // grant's answer.
  revoke: (feature: string, userId: Id) =>
    client.request(path`/api/auth/admin/features/${feature}/users/${userId}`, {
      method: "DELETE",
    }),
});
