import { ifSet, withQuery } from "../../address";
import type { ApiClient } from "../../client";

export const openDayRoundupAdmin = (client: ApiClient) => ({
  get: ({ from, to, event }: { from?: string; to?: string; event?: string } = {}) =>
    client.request(
      withQuery("/api/auth/admin/open-day-roundup", {
        from: ifSet(from),
        to: ifSet(to),
        event: ifSet(event),
      }),
    ),
});
