/*
 * Shows the watchlists as a column of cards, in the sequence in which they arrive. Loading,
 * failure and emptiness are left to QueryView, which gets the error text and the empty state from
 * here. That works because a single query decides whether there is anything to show, unlike on the
 * tab of song lists.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import type { WatchlistSummary } from "@/api/records/watchlists";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { EmptyState } from "@/ui/states";
import { WatchlistCard } from "./WatchlistCard";

/**
 * The query is switched on by the screen once this tab is open. onCreate opens the same dialog as
 * the plus button in the header.
 */
type WatchlistsTabProps = { query: UseQueryResult<WatchlistSummary[]>; onCreate: () => void };

export const WatchlistsTab = ({ query, onCreate }: WatchlistsTabProps) => (
  <QueryView
    query={query}
    errorText="Failed to load watchlists"
    empty={
      <EmptyState
        icon="person.2.fill"
        title="No watchlists yet"
        body="Track anyone on the leaderboards — rivals, the people above you, the world top 10. They do not need a Tavoro account."
        actionIcon="plus"
        actionLabel="Create a watchlist"
        onAction={onCreate}
      />
    }
  >
    {(watchlists) => (
      <Column gap="m">
        <InTurn>
          {watchlists.map((watchlist) => (
            <WatchlistCard key={watchlist.id} watchlist={watchlist} />
          ))}
        </InTurn>
      </Column>
    )}
  </QueryView>
);
