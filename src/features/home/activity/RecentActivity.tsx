import type { UseQueryResult } from "@tanstack/react-query";
import type { ActivityEntry } from "@/api/records/social";
import { t } from "@/i18n/texts";
import { ActivityRow } from "@/kit/activity/ActivityRow";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import { Press } from "@/ui/Press";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { EmptyState, ExplainedError, LoadingState } from "@/ui/states";
import { Txt } from "@/ui/Txt";

const mostEntries = 10;

export const RecentActivity = ({ query }: { query: UseQueryResult<ActivityEntry[]> }) => (
  <Column gap="s">
    <Row gap="m" justify="space-between">
      <Txt kind="eyebrow" color="accent" role="heading">
        {t("home.recentActivity").toUpperCase()}
      </Txt>
      <Press role="link" hitSlop={8} onPress={() => openPath(links.activity())}>
        <Txt kind="small" weight="700" color="accent">
          {t("home.allActivity")} →
        </Txt>
      </Press>
    </Row>
    <Card padded={false}>
      <Entries query={query} />
    </Card>
  </Column>
);

function Entries({ query }: { query: UseQueryResult<ActivityEntry[]> }) {
  const { data = [], error, isLoading, isFetching, refetch } = query;
  if (data.length > 0) {
    return data.slice(0, mostEntries).map((entry, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: entries have no id, and the list is always replaced as a whole
      <QuietBoundary key={place}>
        <ActivityRow a={entry} />
      </QuietBoundary>
    ));
  }
  if (isLoading) return <LoadingState />;
  if (error) {
    return <ExplainedError error={error} onRetry={() => void refetch()} busy={isFetching} />;
  }
  return (
    <EmptyState
      icon="sparkles"
      title={t("activity.empty")}
      body="When people post, clear or upscore, it shows up here."
    />
  );
}
