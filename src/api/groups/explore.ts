/*
 * Finds players and reads their daily activity through the given client. Nothing is stored here:
 * every function turns its options into a query string and hands back what the client answers.
 */
import { type Id, ifNotEmpty, withQuery } from "../address";
import type { ApiClient } from "../client";
import type { ActivityPage, PeoplePage, PlayerDay } from "../records/explore";

export type PeopleSort = "active" | "pumbility" | "name" | "newest";

type Page = { limit?: number; offset?: number };

/** Player search and daily digests. */
export const createExploreApi = (client: ApiClient) => ({
  // The whole argument may be left out, as may each option in it.
  people: ({ q, limit, offset, sort }: Page & { q?: string; sort?: PeopleSort } = {}) =>
    client.request<PeoplePage>(
      withQuery("/api/explore/people", {
        q: ifNotEmpty(q),
        limit: ifNotEmpty(limit),
        offset: ifNotEmpty(offset),
        sort: ifNotEmpty(sort),
      }),
    ),
  activity: ({ limit, offset }: Page = {}) =>
    client.request<ActivityPage>(
      withQuery("/api/explore/activity", {
        limit: ifNotEmpty(limit),
        offset: ifNotEmpty(offset),
      }),
    ),
  // Both values are required, so they skip ifNotEmpty. The answer's `day` can be absent or null,
  // so check it before reading.
  day: ({ userId, date }: { userId: Id; date: string }) =>
    client.request<{ day?: PlayerDay | null }>(
      withQuery("/api/explore/day", { user_id: userId, date }),
    ),
});
