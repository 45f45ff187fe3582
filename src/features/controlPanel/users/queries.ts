/*
 * Reads the accounts, and the signed waivers of one account, from the admin API and passes each
 * record through a reader before it is cached. fetchAccounts is separate from accountsQuery so
 * that a write can read the server's list directly, without being answered from the cache.
 */
import { queryOptions } from "@tanstack/react-query";
import type { AdminUserSummary, SignedWaiver } from "@/api/records/adminUsers";
import { adminApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { listFrom, recordFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "admin-users": [];
    "admin-user-waivers": [userId: string];
  }
}

const readAccount = recordReader<AdminUserSummary>({
  id: text,
  username: text,
  email: text,
  location_city: text,
  location_country: text,
  timezone: text,
  last_login_ip: text,
  piugame_name: text,
});

export const fetchAccounts = async () =>
  listFrom(recordFrom(await adminApi.users.list()).users).map(readAccount);

/**
 * For 30 seconds the list counts as fresh, so opening another view of it within that time needs no
 * new request.
 */
export const accountsQuery = queryOptions({
  queryKey: ["admin-users"],
  queryFn: fetchAccounts,
  staleTime: 30_000,
});

const readWaiver = recordReader<SignedWaiver>({ id: text });

/**
 * The user id belongs to the key, which keeps the waivers of different accounts in separate cache
 * entries.
 */
export const waiversQuery = (userId: string) =>
  queryOptions({
    queryKey: ["admin-user-waivers", userId],
    queryFn: async () =>
      listFrom(recordFrom(await adminApi.users.waivers(userId)).waivers).map(readWaiver),
    staleTime: 60_000,
  });
