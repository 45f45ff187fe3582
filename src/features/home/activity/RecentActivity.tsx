import type { UseQueryResult } from "@tanstack/react-query";
import type { ActivityEntry } from "@/api/records/social";
import { t } from "@/i18n/texts";
import { ActivityRow } from "@/kit/activity/ActivityRow";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import { useLoadError, useRetry } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Section } from "@/ui/Section";
import { EmptyState, ExplainedError, LoadingState } from "@/ui/states";

const mostEntries = 10;

export const RecentActivity = ({ query }: { query: UseQueryResult<ActivityEntry[]> }) => (
  <Section
    title={t("home.recentActivity")}
    more={{ label: t("home.allActivity"), onPress: () => openPath(links.activity()) }}
  >
    <Card padded={false}>
      <Entries query={query} />
    </Card>
  </Section>
);

/** Takes only the data, so that it rests while the query’s state changes, as when the page is covered. */
const Rows = ({ entries }: { entries: readonly ActivityEntry[] }) =>
  entries.slice(0, mostEntries).map((entry, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: entries have no id, and the list is always replaced as a whole
    <QuietBoundary key={place}>
      <ActivityRow a={entry} />
    </QuietBoundary>
  ));

function Entries({ query }: { query: UseQueryResult<ActivityEntry[]> }) {
  const { data = [], isPending, isFetching } = query;
  const error = useLoadError(query);
  const retry = useRetry(query);
  if (data.length > 0) return <Rows entries={data} />;
  if (error) return <ExplainedError error={error} onRetry={retry} busy={isFetching} />;
  if (isPending) return <LoadingState />;
  return (
    <EmptyState
      icon="sparkles"
      title={t("activity.empty")}
      body="When people post, clear or upscore, it shows up here."
    />
  );
}
