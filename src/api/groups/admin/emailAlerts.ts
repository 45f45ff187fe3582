import type { ApiClient } from "../../client";

export const emailAlertsAdmin = (client: ApiClient) => ({
  get: () => client.request("/api/auth/admin/email-alerts"),
  set: (category: string, enabled: boolean) =>
    client.request("/api/auth/admin/email-alerts", {
      method: "PUT",
      body: { category, enabled },
    }),
});
