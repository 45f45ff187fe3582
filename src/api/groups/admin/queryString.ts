/*
 * Defines the paging and search queries that the admin groups share, and turns such a record into
 * the text they append to an address.
 */
import { ifNotEmpty, withQuery } from "../../address";

export type PageQuery = { page?: number; limit?: number };
export type SearchQuery = PageQuery & { q?: string };

/** Leaves out empty strings, but keeps 0 and false. */
export const queryString = (query: Record<string, string | number | boolean | undefined> = {}) =>
  withQuery(
    "",
    Object.fromEntries(Object.entries(query).map(([name, value]) => [name, ifNotEmpty(value)])),
  );
