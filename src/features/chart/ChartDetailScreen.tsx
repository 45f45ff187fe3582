/*
 * Shows the chart whose id is in the address and fills in as data arrives. The header is drawn
 * from the loaded record or, until there is one, from the facts useKnownChart returns, while
 * ChartSections waits for the full record. A failed load puts a notice with a retry on top and
 * leaves whatever can still be drawn below it.
 */
import { useLocalSearchParams } from "expo-router";
import { errorText } from "@/lib/errors";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { useLoadError, useRetry } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { LoadingState, Notice } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { ChartSections } from "./ChartSections";
import { HeaderCard } from "./HeaderCard";
import { chartQuery, useKnownChart, usePrefetchedParts } from "./queries";

export function ChartDetailScreen() {
  // The id arrives as text, so "412" serves as the key and 412 goes to the queries.
  const { id } = useLocalSearchParams<{ id: string }>();
  // A link can change the chart on the same page: remount, so that nothing of the first one stays.
  return <ChartPage key={id} chartId={Number(id)} />;
}

function ChartPage({ chartId }: { chartId: number }) {
  const { user } = useAuth();
  const query = usePageQuery(chartQuery(chartId, user?.id));
  const known = useKnownChart(chartId, user?.id);
  usePrefetchedParts(chartId, user?.id);
  const { data, isFetching, isLoading, dataUpdatedAt } = query;
  const error = useLoadError(query);
  const retry = useRetry(query);
  // The loaded record wins. With known facts alone the header already shows, and the loading state
  // stands below it.
  const chart = data?.chart ?? known;
  return (
    <Screen title={chart?.title || "Chart"} backTitle="Songs">
      <Column gap="l">
        {error && (
          <Notice
            stay
            text={errorText(error, "Failed to load chart")}
            action={
              <Row>
                <Button
                  small
                  variant="secondary"
                  label="Try again"
                  busy={isFetching}
                  onPress={retry}
                />
              </Row>
            }
          />
        )}
        {chart && <HeaderCard chart={chart} />}
        {isLoading && !error && <LoadingState />}
        {data && (
          <ChartSections
            chartId={chartId}
            chart={data.chart}
            detail={data}
            loadedAt={dataUpdatedAt}
          />
        )}
      </Column>
    </Screen>
  );
}
