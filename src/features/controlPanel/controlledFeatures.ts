/*
 * Offers the list of features that can be granted, asked from the service, with a built-in list to
 * show until it answers.
 */
import { queryOptions } from "@tanstack/react-query";
import type { FeatureDefinition } from "@/api/records/adminFeatures";
import { adminApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { recordsIn } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "controlled-features": [];
  }
}

const usual: FeatureDefinition[] = [
  { key: "optimise", label: "Optimise" },
  { key: "checkin", label: "Check In" },
  { key: "dojo_admin", label: "Dojo Admin" },
];

const readFeature = recordReader<FeatureDefinition>({ key: text, label: text });

/** What users and groups can be granted. Never fails: there are always the usual ones. */
export const featuresQuery = queryOptions({
  queryKey: ["controlled-features"],
  // A failed request becomes null and is then treated like an answer without features: both give
  // the three usual ones. If the service names even one, its list replaces the usual ones and
  // isn't merged with them.
  queryFn: async () => {
    const answer = await adminApi.features.list().catch(() => null);
    const features = recordsIn(answer?.features).map(readFeature);
    return features.length ? features : usual;
  },
  staleTime: 0,
  placeholderData: usual,
});
