/*
 * Declares the queries of the tools section and the readers that turn raw answers into typed
 * records. Each query calls toolsApi, makes sure that it has a record, and passes it through a
 * reader built from smaller ones. Screens therefore get the shapes declared in the record types
 * and do no checking of the raw answer themselves.
 */
import { queryOptions } from "@tanstack/react-query";
import type {
  HypotheticalChart,
  HypotheticalModeResult,
  HypotheticalTitlesReport,
  PumbilityExplanation,
  ToolEntry,
} from "@/api/records/tools";
import { toolsApi } from "@/api/registry";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { asRecord, recordFrom, recordsIn } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    /**
     * The second part is optional: ["tools"] alone is the list. It is also a prefix of the other
     * keys, so invalidating it without asking for an exact match reaches the tools as well.
     */
    tools: [tool?: "hypothetical-titles" | "pumbility-explained"];
  }
}

const readTool = recordReader<ToolEntry>({
  id: text,
  name: text,
  tagline: text,
  description: text,
});

export const toolsQuery = queryOptions({
  queryKey: ["tools"],
  // The list comes wrapped in an object, under tools.
  queryFn: async () => recordsIn(recordFrom(await toolsApi.list()).tools).map(readTool),
});

/**
 * Used for the current title and for the next one, of which only the name is read.
 */
const named = recordOf(recordReader<{ name?: string | null }>({ name: text }));

const readChart = recordReader<HypotheticalChart>({
  song_title: text,
  mode: text,
  background_url: text,
  jacket_url: text,
  plate: text,
  archived_grade: text,
});

/**
 * Single and double have the same shape and share this reader.
 */
const readMode = recordOf(
  recordReader<HypotheticalModeResult>({
    title: named,
    next: named,
    top_charts: listOf(readChart),
  }),
);

const readReport = recordReader<HypotheticalTitlesReport>({
  import_hint: text,
  total: recordOf(
    recordReader<NonNullable<HypotheticalTitlesReport["total"]>>({ title: named, next: named }),
  ),
  single: readMode,
  double: readMode,
});

/** An empty answer is that of a player without scores. */
export const loadHypotheticalTitles = async () =>
  readReport(asRecord(await toolsApi.hypotheticalTitles()) ?? {});

/** The signed-in player's. */
export const hypotheticalTitlesQuery = queryOptions({
  queryKey: ["tools", "hypothetical-titles"],
  queryFn: loadHypotheticalTitles,
});

/** A list that is missing stays missing, and its card is left out. */
const rows = (value: unknown) =>
  Array.isArray(value) ? value.filter(asRecord).map(recordReader({})) : undefined;

const readExplanation = recordReader<PumbilityExplanation>({
  worked_example: recordOf(recordReader({})),
  // Entries that come out empty are dropped. Something other than an array gives undefined, on
  // which RulesCard shows nothing.
  notes: (notes) => (Array.isArray(notes) ? notes.map(text).filter(Boolean) : undefined),
  grade_points: rows,
  plate_bonuses: rows,
  level_weights: rows,
  grade_buckets: rows,
});

/** The same for everybody, and seldom changed. */
export const pumbilityExplainedQuery = queryOptions({
  queryKey: ["tools", "pumbility-explained"],
  // The answer counts as fresh for 3,600,000 ms, which is one hour, so a visit within that time is
  // served from the cache.
  queryFn: async () => readExplanation(recordFrom(await toolsApi.pumbilityExplained())),
  staleTime: 3_600_000,
  meta: { follows: "nothing" },
});
