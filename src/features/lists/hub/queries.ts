import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { changeCached } from "@/api/cache";
import type {
  WatchlistPlayer,
  WatchlistStanding,
  WatchlistSummary,
} from "@/api/records/watchlists";
import { watchlistsApi } from "@/api/registry";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";
import { useWrite } from "@/ui/useWrite";

const readWatchlist = recordReader<WatchlistSummary>({
  name: text,
  players: listOf(
    recordReader<WatchlistPlayer>({
      player_name: text,
      standings: recordOf(recordReader({ overall: recordOf(recordReader<WatchlistStanding>({})) })),
    }),
  ),
});

export const watchlistsQuery = queryOptions({
  queryKey: ["watchlists"],
  queryFn: async () =>
    recordsIn(recordFrom(await watchlistsApi.list()).watchlists).map(readWatchlist),
});

function useShowWatchlists() {
  const client = useQueryClient();
  return (change?: (watchlists: WatchlistSummary[]) => WatchlistSummary[]) => {
    if (change) changeCached(client, watchlistsQuery, change);
    void client.invalidateQueries(watchlistsQuery);
  };
}

export function useCreateWatchlist() {
  const show = useShowWatchlists();
  return useWrite({
    name: "create-watchlist",
    mutationFn: (name: string) => watchlistsApi.create(name),
    onSuccess: () => show(),
  });
}

export function useRenameWatchlist({ id }: WatchlistSummary) {
  const client = useQueryClient();
  const show = useShowWatchlists();
  return useWrite({
    name: "rename-watchlist",
    item: id,
    mutationFn: (name: string) => watchlistsApi.rename(id, name),
    onSuccess(_, name) {
      show((all) => all.map((each) => (each.id === id ? { ...each, name } : each)));
      // Its own page has the name as title.
      void client.invalidateQueries({ queryKey: ["watchlist", Number(id)] });
    },
  });
}

export function useDeleteWatchlist({ id }: WatchlistSummary) {
  const show = useShowWatchlists();
  return useWrite({
    name: "delete-watchlist",
    item: id,
    mutationFn: () => watchlistsApi.remove(id),
    onSuccess: () => show((all) => all.filter((each) => each.id !== id)),
  });
}
