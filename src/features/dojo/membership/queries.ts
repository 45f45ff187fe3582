import { queryOptions } from "@tanstack/react-query";
import { venueAccessApi } from "@/api/registry";
import { recordFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "venue-access": [slug: string, userId: string];
  }
}

export const venueAccessQuery = (slug: string, userId: string) =>
  queryOptions({
    queryKey: ["venue-access", slug, userId],
    queryFn: async () => recordFrom(await venueAccessApi.myAccess(slug)),
  });
