/*
 * Fetches the practice summary, reads it into typed records, and offers it as query options for
 * one viewer.
 */
import { queryOptions } from "@tanstack/react-query";
import type { B1gOneProgress, B1gOneTournament } from "@/api/records/practice";
import { b1gOneApi } from "@/api/registry";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom } from "@/lib/records";

/**
 * Adds this key to the shared list of query keys by declaration merging, so its shape is checked.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "v1a-voz-summary": [viewer: string];
  }
}

const readProgress = recordReader<B1gOneProgress>({
  event: recordOf(recordReader({ name: text, location: text, song_list_version: text })),
  tournaments: listOf(
    recordReader<B1gOneTournament>({ key: text, name: text, summary: recordOf(recordReader({})) }),
  ),
});

/**
 * The viewer is part of the key, so two accounts do not share an answer. "anon" only fills the key
 * while the query is disabled. An answer counts as fresh for 300,000 ms, which is five minutes.
 */
export const practiceSummaryQuery = (viewer?: string) =>
  queryOptions({
    queryKey: ["v1a-voz-summary", viewer ?? "anon"],
    queryFn: async () => readProgress(recordFrom(await b1gOneApi.summary())),
    enabled: viewer !== undefined,
    staleTime: 300_000,
  });
