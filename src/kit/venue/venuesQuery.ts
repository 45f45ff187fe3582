/*
 * Describes the cached query for the venues and their machines. Venues without a slug are dropped,
 * a missing list of machines becomes an empty one before readVenue sees it, and a machine without
 * a name is called "Cabinet".
 */
import { queryOptions } from "@tanstack/react-query";
import type { Venue, VenueMachine } from "@/api/records/venue";
import { checkinsApi } from "@/api/registry";
import { listOf, plainRecord, recordReader, text } from "@/lib/recordReader";
import { listFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "checkin-venues": [];
  }
}

const readVenue = recordReader<Venue>({
  name: text,
  machines: listOf<VenueMachine>((machine) => ({
    ...plainRecord(machine),
    name: String(machine.name || "Cabinet"),
  })),
});

/**
 * For 300,000 ms, five minutes, the answer counts as fresh, and screens that open meanwhile share
 * it.
 */
export const venuesQuery = queryOptions({
  queryKey: ["checkin-venues"],
  queryFn: async () =>
    listFrom(await checkinsApi.venues())
      // Nothing can be asked about one without a slug.
      .filter(({ slug }) => !!slug)
      .map((venue) => readVenue({ ...venue, machines: venue.machines ?? [] })),
  staleTime: 300_000,
  meta: { follows: "nothing" },
});
