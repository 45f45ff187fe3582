import { queryOptions } from "@tanstack/react-query";
import type { FeatureDefinition, FeatureHolder } from "@/api/records/adminFeatures";
import { adminApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "controlled-features": [];
    "feature-holders": [feature: string];
  }
}

const usual: FeatureDefinition[] = [
  { key: "optimise", label: "Optimise" },
  { key: "checkin", label: "Check In" },
  { key: "dojo_admin", label: "Dojo Admin" },
];

/** Never fails: there are always the usual ones. */
export const featuresQuery = () =>
  queryOptions({
    queryKey: ["controlled-features"],
    queryFn: async () => {
      const answer = await adminApi.features.list().catch(() => null);
      const features = recordsIn(answer?.features);
      return features.length ? features : usual;
    },
    staleTime: 0,
    placeholderData: usual,
  });

const readHolder = recordReader<FeatureHolder>({ username: text, email: text });

export const fetchHolders = async (feature: string) =>
  recordsIn(recordFrom(await adminApi.features.users(feature)).users).map(readHolder);

/** Who has the feature for themselves, not through a group. */
export const holdersQuery = (feature: string) =>
  queryOptions({
    queryKey: ["feature-holders", feature],
    queryFn: () => fetchHolders(feature),
    staleTime: 0,
  });
