/*
 * Fetches the dashboard in a single request that takes no parameters.
 */
import type { ApiClient } from "../client";
import type { Dashboard } from "../records/contests";

/** The home screen's figures. */
export const createDashboardApi = (client: ApiClient) => ({
  get: () => client.request<Dashboard>("/api/dashboard"),
});
