/*
 * Fills the middle of the map when there is nothing to pin: an invitation to add a venue after an
 * empty answer, or an explained error with a retry when no answer ever came.
 */
import { errorText } from "@/lib/errors";
import { Card } from "@/ui/Card";
import { useLoadError, useRetry } from "@/ui/QueryView";
import { EmptyState, ExplainedError } from "@/ui/states";
import type { VenuesQuery } from "./PlaceCount";

type PlacesCardProps = { query: VenuesQuery; isFiltered: boolean; onAdd: () => void };

/** Says why the map has no pins. */
export function PlacesCard({ query, isFiltered, onAdd }: PlacesCardProps) {
  const error = useLoadError(query);
  const retry = useRetry(query);
  // Hidden when there are venues, and during the first load, when neither data nor an error
  // exists. An empty list that fails to refresh still counts as data, so the invitation stays.
  if (query.data?.venues.length || !(query.data || error)) return null;
  return (
    <Card padded={false}>
      {query.data ? (
        <EmptyState
          icon="mappin.and.ellipse"
          color="accent"
          title={isFiltered ? "No places match this view" : "The map starts with the scene"}
          body={
            isFiltered
              ? "Clear a filter or add the venue if you know what is there."
              : "Pin the first arcade, confirm its machines, and help the next player plan the trip."
          }
          actionLabel="Pin a venue"
          onAction={onAdd}
        />
      ) : (
        <ExplainedError
          title="Places could not load"
          error={errorText(error, "Check your connection and try the map again.")}
          onRetry={retry}
          busy={query.isFetching}
        />
      )}
    </Card>
  );
}
