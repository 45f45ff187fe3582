import type { ApiClient } from "../client";

/** The home screen's figures. */
export const createDashboardApi = (client: ApiClient) => ({
  get: () => client.request("/api/dashboard"),
});
