/*
 * Reads up to 36 sessions and turns each record into a directory entry, again every 15 seconds
 * while a page uses the query; an answer stays fresh for 5.
 */
import { queryOptions } from "@tanstack/react-query";
import { liveApi } from "@/api/registry";
import { readDirectoryEntry } from "@/kit/live/readLive";
import { recordFrom, recordsIn } from "@/lib/records";

export async function fetchDirectory() {
  const { sessions } = recordFrom(await liveApi.sessions({ limit: 36 }));
  return recordsIn(sessions).map(readDirectoryEntry);
}

/** Running sessions and the last ones that ended. */
export const directoryQuery = queryOptions({
  queryKey: ["live-sessions"],
  queryFn: fetchDirectory,
  staleTime: 5_000,
  refetchInterval: 15_000,
});
