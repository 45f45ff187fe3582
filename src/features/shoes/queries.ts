/*
 * Defines the queries for the popular models and for the players of one model. Both take the
 * service's answer as unverified data, turn it into records and read those field by field, so
 * components get the cleaned shape from the cache.
 */
import { queryOptions } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import { ifThere } from "@/api/client";
import type { ShoeModelStat, ShoeUser } from "@/api/records/shoes";
import { piugameApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { asRecord, recordFrom, recordsIn } from "@/lib/records";
import { sortUsers } from "./figures";

/**
 * Merged into the shared QueryKeys interface, which gives these keys their typed arguments.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "shoes-stats": [limit: number];
    "shoe-users": [modelId: Id];
  }
}

const readModel = recordReader<ShoeModelStat>({ make: text, model: text, image_data: text });

const readUser = recordReader<ShoeUser>({
  username: text,
  avatar: text,
  skill_title: text,
  // Anything but an array becomes an empty list, and names that come out empty are dropped.
  colorways: (names) => (Array.isArray(names) ? names.map(text).filter(Boolean) : []),
});

/**
 * Part of both the request and the query key, so another limit would get its own cache entry.
 */
const limit = 60;

/** The most popular models. */
export const shoeStatsQuery = queryOptions({
  queryKey: ["shoes-stats", limit],
  queryFn: async () => {
    const { summary, results } = recordFrom(await piugameApi.shoesStats({ limit }));
    return { summary: asRecord(summary), models: recordsIn(results).map(readModel) };
  },
});

/** The players with a pair of one model: none once the last pair has been deleted. */
export const shoeUsersQuery = (modelId: Id) =>
  queryOptions({
    queryKey: ["shoe-users", modelId],
    queryFn: async () => {
      // The answer may be absent, hence the optional reads below: the users then become an empty
      // list.
      const answer = await ifThere(piugameApi.shoeUsers(modelId).then(recordFrom));
      const model = asRecord(answer?.shoe);
      return {
        shoe: model && readModel(model),
        users: sortUsers(recordsIn(answer?.users).map(readUser)),
      };
    },
  });
