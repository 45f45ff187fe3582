/*
 * Reads the alert settings and switches one category at a time. Both calls are typed to answer
 * with the settings as a whole, so a caller can replace what it holds with the answer of `set`.
 */
import type { ApiClient } from "../../client";

export type EmailAlertCategory = {
  key: string;
  label: string;
  description?: string | null;
  enabled: boolean;
};

export type EmailAlertSettings = {
  email?: string | null;
  /** Whether the account has an address. */
  deliverable: boolean;
  categories: readonly EmailAlertCategory[];
};

/** The signed-in administrator's own. */
export const emailAlertsAdmin = (client: ApiClient) => ({
  get: () => client.request<EmailAlertSettings>("/api/auth/admin/email-alerts"),
  set: (category: string, enabled: boolean) =>
    client.request<EmailAlertSettings>("/api/auth/admin/email-alerts", {
      method: "PUT",
      body: { category, enabled },
    }),
});
