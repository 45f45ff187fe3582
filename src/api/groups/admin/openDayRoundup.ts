/*
 * Fetches the open day roundup, with the range and the event as optional query values.
 */
import { ifSet, withQuery } from "../../address";
import type { ApiClient } from "../../client";
import type { OpenDayRoundup } from "../../records/openDay";

export const openDayRoundupAdmin = (client: ApiClient) => ({
  // The `{}` default allows a bare `get()`, as destructuring undefined would throw.
  get: ({ from, to, event }: { from?: string; to?: string; event?: string } = {}) =>
    client.request<OpenDayRoundup>(
      withQuery("/api/auth/admin/open-day-roundup", {
        from: ifSet(from),
        to: ifSet(to),
        event: ifSet(event),
      }),
    ),
});
