/*
 * Draws the small card at the foot of the map from the state of the venues query. A failure comes
 * first, then the spinner, then the count.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { ActivityIndicator } from "react-native";
import type { WorldMaxVenue } from "@/api/records/worldMax";
import { plural } from "@/lib/labels";
import { Card } from "@/ui/Card";
import { RefreshFailure, useLoadError } from "@/ui/QueryView";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

export type VenuesQuery = UseQueryResult<{ venues: WorldMaxVenue[]; isTruncated: boolean }>;

type PlaceCountProps = {
  query: VenuesQuery;
  /** Nothing else says that the first load has failed. */
  isAlone: boolean;
};

/** How many places the map shows, or why they may not be the latest. */
export function PlaceCount({ query, isAlone }: PlaceCountProps) {
  const { theme } = useTheme();
  const { data, isFetching } = query;
  const error = useLoadError(query);
  // Old places still on the map, or no `PlacesCard` above because the map was lost: the failure
  // must be told here. Otherwise that card explains a failed first load, and this would repeat it.
  if (error && (data || isAlone)) {
    return (
      <Card small style={{ flexShrink: 1 }}>
        <RefreshFailure query={query} errorText="Places could not load" />
      </Card>
    );
  }
  // A first load that has failed or is paused leaves no number to tell.
  if (!data && !isFetching) return null;
  return (
    <Card small style={{ pointerEvents: "none" }}>
      {isFetching || !data ? (
        <ActivityIndicator size="small" color={theme.spinner} />
      ) : (
        <Txt kind="small" weight="700">
          {data.isTruncated
            ? `${data.venues.length}+ places · zoom in`
            : plural(data.venues.length, "place")}
        </Txt>
      )}
    </Card>
  );
}
