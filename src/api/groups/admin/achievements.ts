/*
 * Manages achievement series and the tiers nested under them. Series are sent as plain objects,
 * tiers as a `FormData` body with a timeout of 30 seconds. A tier is addressed through its series,
 * so changing or deleting one takes both ids.
 */
import { type Id, path } from "../../address";
import type { ApiClient } from "../../client";
import type { AchievementSeries } from "../../records/adminAchievements";

type Naming = { name: string; description: string };
/**
 * Both the answer and its id may be missing, so a caller that needs the id has to check for it.
 */
type Saved = { id?: Id } | null;

export const achievementsAdmin = (client: ApiClient) => ({
  list: () => client.request<{ series?: AchievementSeries[] }>("/api/auth/admin/achievements"),
  // The key is given on creation only: `updateSeries` accepts just the name and the description.
  createSeries: (series: Naming & { key: string }) =>
    client.request<Saved>("/api/auth/admin/achievements", { method: "POST", body: series }),
  updateSeries: (seriesId: Id, series: Naming) =>
    client.request<Saved>(path`/api/auth/admin/achievements/${seriesId}`, {
      method: "PUT",
      body: series,
    }),
  deleteSeries: (seriesId: Id) =>
    client.request(path`/api/auth/admin/achievements/${seriesId}`, { method: "DELETE" }),
  createTier: (seriesId: Id, form: FormData) =>
    client.request(path`/api/auth/admin/achievements/${seriesId}/tiers`, {
      method: "POST",
      body: form,
      timeoutMs: 30_000,
    }),
  updateTier: (seriesId: Id, tierId: Id, form: FormData) =>
    client.request(path`/api/auth/admin/achievements/${seriesId}/tiers/${tierId}`, {
      method: "PUT",
      body: form,
      timeoutMs: 30_000,
    }),
  deleteTier: (seriesId: Id, tierId: Id) =>
    client.request(path`/api/auth/admin/achievements/${seriesId}/tiers/${tierId}`, {
      method: "DELETE",
    }),
  // Takes the `key` given to `createSeries`, not the `seriesId` of the methods above.
  evaluate: (seriesKey: string) =>
    client.request<{ awarded?: number } | null>(
      path`/api/auth/admin/achievements/evaluate/${seriesKey}`,
      { method: "POST" },
    ),
});
