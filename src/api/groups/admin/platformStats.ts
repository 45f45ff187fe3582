/*
 * Fetches the platform's statistics report, with up to four optional query values.
 */
import { ifSet, withQuery } from "../../address";
import type { ApiClient } from "../../client";
import type { PlatformStatsReport } from "../../records/platformStats";

export const platformStatsAdmin = (client: ApiClient) => ({
  // The values are independent of each other, and the `{}` default keeps `get()` without arguments
  // from failing.
  get: ({ top, from, to, era }: { top?: number; from?: string; to?: string; era?: string } = {}) =>
    client.request<PlatformStatsReport>(
      withQuery("/api/auth/admin/platform-stats", {
        top: ifSet(top),
        from: ifSet(from),
        to: ifSet(to),
        era: ifSet(era),
      }),
    ),
});
