/*
 * Supplies the query for the fridge tabs overview, passing the raw answer through tolerant readers
 * before it reaches the cache. Its data counts as stale at once, so a newly mounted screen asks
 * again.
 */
import { queryOptions } from "@tanstack/react-query";
import type { FridgeTabsOverview, OpenFridgeTab } from "@/api/records/adminFridge";
import { fridgeApi } from "@/api/registry";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "admin-fridge-tabs": [];
  }
}

const readOverview = recordReader<FridgeTabsOverview>({
  tabs: listOf(
    recordReader<OpenFridgeTab>({
      username: text,
      entries: listOf(recordReader({ item_name: text, emoji: text })),
    }),
  ),
  summary: recordOf(recordReader({})),
  recent_settlements: listOf(recordReader({ username: text })),
});

const nothing = { tabs: [], recent_settlements: [] };

export const adminFridgeTabsQuery = () =>
  queryOptions({
    queryKey: ["admin-fridge-tabs"],
    // The reader's result is spread last, so a list it carries replaces the empty one.
    queryFn: async (): Promise<FridgeTabsOverview> => ({
      ...nothing,
      ...readOverview(recordFrom(await fridgeApi.adminTabs())),
    }),
    staleTime: 0,
  });
