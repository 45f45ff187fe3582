/*
 * Fetches the groups and, for one group, its permissions, members and badges, and wraps each fetch
 * in query options with a cache key. The fetchers take the list out of the answer, with an empty
 * one in place of a missing one, and pass groups, members and badges through a reader for their
 * fields. They are exported on their own too, so a list can be read without going through the
 * cache.
 */
import { queryOptions } from "@tanstack/react-query";
import { type Id, isSameId } from "@/api/address";
import type { AdminGroupBadge, GroupMember, UserGroup } from "@/api/records/adminGroups";
import { adminApi } from "@/api/registry";
import { recordReader, text, untouched } from "@/lib/recordReader";
import { listFrom, recordFrom } from "@/lib/records";

/**
 * Adds this feature's keys to the shared type. The per-group keys hold the id as a string, which
 * is why the queries below convert it.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "admin-groups": [];
    "admin-group-permissions": [group: string];
    "admin-group-members": [group: string];
    "admin-group-badges": [group: string];
  }
}

/** For groups and their badges. */
export const nameOf = ({ name }: { name?: string | null }) => name || "Unnamed";

const readGroup = recordReader<UserGroup>({ name: text, description: text });
export const fetchGroups = async () =>
  listFrom(recordFrom(await adminApi.groups.list()).groups ?? []).map(readGroup);

/**
 * A `staleTime` of 0 makes cached data count as old at once, so it can be shown while a new fetch
 * runs.
 */
export const groupsQuery = queryOptions({
  queryKey: ["admin-groups"],
  queryFn: fetchGroups,
  staleTime: 0,
});

/** The keys of the features that all members have. */
export async function fetchPermissions(group: Id) {
  const { features } = recordFrom(await adminApi.groups.permissions(group));
  // Features that are off are dropped: `optimise` enabled and `checkin` not gives `["optimise"]`.
  return listFrom(features ?? []).flatMap(({ key, enabled }) => (enabled ? [key] : []));
}

/**
 * `String` makes the ids 7 and "7" share one cache entry.
 */
export const permissionsQuery = (group: Id) =>
  queryOptions({
    queryKey: ["admin-group-permissions", String(group)],
    queryFn: () => fetchPermissions(group),
    staleTime: 0,
  });

const readMember = recordReader<GroupMember>({ username: text, avatar: text, joined_at: text });

export const fetchMembers = async (group: Id) =>
  listFrom(recordFrom(await adminApi.groups.members(group)).members ?? []).map(readMember);

export const membersQuery = (group: Id) =>
  queryOptions({
    queryKey: ["admin-group-members", String(group)],
    queryFn: () => fetchMembers(group),
    staleTime: 0,
  });

const readBadge = recordReader<AdminGroupBadge>({
  name: text,
  description: text,
  image: text,
  assigned_user_ids: untouched,
});

export const fetchBadges = async (group: Id) =>
  listFrom(recordFrom(await adminApi.groups.badges(group)).badges ?? []).map(readBadge);

export const badgesQuery = (group: Id) =>
  queryOptions({
    queryKey: ["admin-group-badges", String(group)],
    queryFn: () => fetchBadges(group),
    staleTime: 0,
  });

/**
 * Anything but an array counts as no holders, so callers can loop over the result without a check.
 */
export const holdersOf = ({ assigned_user_ids: ids }: AdminGroupBadge): readonly Id[] =>
  Array.isArray(ids) ? ids : [];

/** Whether a member wears the badge on their own account, whatever the whole group does. */
export const isHolder = (badge: AdminGroupBadge | undefined, member: Id | undefined) =>
  !!badge && holdersOf(badge).some((id) => isSameId(id, member));
