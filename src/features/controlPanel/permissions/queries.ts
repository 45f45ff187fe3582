/*
 * Reads who holds a given admin feature and offers that list as a query, cached per feature name
 * and stale as soon as it arrives.
 */
import { queryOptions } from "@tanstack/react-query";
import type { FeatureHolder } from "@/api/records/adminFeatures";
import { adminApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { listFrom, recordFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "feature-holders": [feature: string];
  }
}

const readHolder = recordReader<FeatureHolder>({ username: text, email: text });

/**
 * A reply without users counts as an empty list; each entry found goes through readHolder.
 */
export const fetchHolders = async (feature: string) =>
  listFrom(recordFrom(await adminApi.features.users(feature)).users ?? []).map(readHolder);

/** Who has the feature for themselves, not through a group. */
export const holdersQuery = (feature: string) =>
  queryOptions({
    queryKey: ["feature-holders", feature],
    queryFn: () => fetchHolders(feature),
    staleTime: 0,
  });
