/*
 * Fetches the admin's alert settings and brings them into the shape that the panel draws.
 */
import { queryOptions } from "@tanstack/react-query";
import type { EmailAlertCategory, EmailAlertSettings } from "@/api/groups/admin/emailAlerts";
import { adminApi } from "@/api/registry";
import { plainRecord, recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "admin-email-alerts": [];
  }
}

const readCategory = recordReader<EmailAlertCategory>({
  label: text,
  description: text,
  enabled: Boolean,
});

/**
 * Splits the categories from the other fields and cleans each part by itself. `AlertSwitch` reads
 * the answers to its writes through this too, so that cache and answers are compared in one shape.
 */
export const readSettings = (answer: EmailAlertSettings) => {
  const { categories, ...address } = recordFrom(answer);
  return { ...plainRecord(address), categories: recordsIn(categories).map(readCategory) };
};

export const emailAlertsQuery = queryOptions({
  queryKey: ["admin-email-alerts"],
  queryFn: async () => readSettings(await adminApi.emailAlerts.get()),
  staleTime: 0,
});
