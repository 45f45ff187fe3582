/*
 * Loads the choices a search can be built from and brings them into a shape the screen can use
 * without checks. readOptions does the conversion, and its return type defines Options. noOptions
 * has the same shape and counts the model as configured, so the note about a missing one doesn't
 * appear before that is known.
 */
import { queryOptions } from "@tanstack/react-query";
import { chartSearchApi } from "@/api/registry";
import { recordFrom, recordsIn } from "@/lib/records";
import { distinctTexts } from "./answer";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "chart-search-options": [];
  }
}

/**
 * Drops entries that aren't arrays: { a: [1, 2], b: null } becomes a map with a alone. A missing
 * record gives an empty map.
 */
const lists = <Entry>(byName: Readonly<Record<string, readonly Entry[]>> | null | undefined) =>
  new Map(Object.entries(byName ?? {}).filter(([, list]) => Array.isArray(list)));

async function readOptions() {
  const options = recordFrom(await chartSearchApi.options());
  return {
    subjects: recordsIn(options.subjects),
    modes: distinctTexts(options.modes),
    levelsByMode: lists(options.levels_by_mode),
    families: lists(options.skill_families),
    skills: recordsIn(options.skills),
    moves: recordsIn(options.chart_identity?.transitions),
    tiers: distinctTexts(options.tier_names),
    examples: distinctTexts(options.examples),
    hasModel: options.llm_translation?.configured === true,
  };
}

/** What can be searched for. */
export type Options = Awaited<ReturnType<typeof readOptions>>;

/** Until they are loaded. Everything that isn't chosen from a list works without them. */
export const noOptions: Options = {
  subjects: [],
  modes: [],
  levelsByMode: new Map(),
  families: new Map(),
  skills: [],
  moves: [],
  tiers: [],
  examples: [],
  hasModel: true,
};

/**
 * Loaded options count as fresh for 600,000 ms, which is ten minutes.
 */
export const searchOptionsQuery = queryOptions({
  queryKey: ["chart-search-options"],
  queryFn: readOptions,
  staleTime: 600_000,
  meta: { follows: "nothing" },
});
