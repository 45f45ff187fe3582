/*
 * Reads the venue's vouchers of one status and offers them as a query with one cache entry per
 * status. readVouchers is exported as well, so that a check on a write can go past the cache.
 */
import { queryOptions } from "@tanstack/react-query";
import type { StaffGrant } from "@/api/records/loyalty";
import { checkinsApi } from "@/api/registry";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "admin-vouchers": [status: VoucherStatus];
  }
}

export type VoucherStatus = "issued" | "redeemed";

/**
 * The worth isn't among these fields, so the code that reckons with value_pence converts it
 * itself.
 */
const readGrant = recordReader<StaffGrant>({
  id: text,
  username: text,
  avatar: text,
  kind: text,
  note: text,
  source: text,
});

export const readVouchers = async (status: VoucherStatus) =>
  recordsIn(recordFrom(await checkinsApi.dojoGrants(VENUE_SLUG, status)).grants).map(readGrant);

export const vouchersQuery = (status: VoucherStatus) =>
  queryOptions({
    queryKey: ["admin-vouchers", status],
    queryFn: () => readVouchers(status),
    staleTime: 0,
  });
