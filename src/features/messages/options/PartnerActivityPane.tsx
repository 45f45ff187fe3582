/*
 * Shows what the partner of a direct conversation has done recently, as a short list of messages
 * with their age. The query needs the partner's id, and without one the pane shows its empty state
 * straight away. The same empty state serves when the query finds nothing.
 */
import { userActivityQuery } from "@/kit/activity/userActivity";
import { authorName } from "@/kit/people/authorName";
import { useAuth } from "@/shell/session";
import { Age } from "@/ui/Age";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import type { Given } from "@/ui/themes";
import { usePageQuery } from "@/ui/usePageQuery";
import { formatShortWhen } from "./labels";
import { TintedIcon } from "./TintedIcon";

type PartnerActivityPaneProps = { partnerId: string; username: string; chatAccent: Given };

/**
 * Caps the rows drawn, not what is fetched: of 45 entries the first 30 appear, in the order they
 * came.
 */
const mostShown = 30;

export function PartnerActivityPane(props: PartnerActivityPaneProps) {
  const { partnerId, username, chatAccent } = props;
  const { user } = useAuth();
  // Entries less than 60,000 ms, or one minute, old are reused when the tab is opened again. Both
  // settings follow the spread so that they win over the query's own.
  const activity = usePageQuery({
    ...userActivityQuery(partnerId, user?.id),
    staleTime: 60_000,
    enabled: partnerId !== "",
  });
  // Names the partner only if a username is known, since the sentence would otherwise have no
  // subject.
  const nothing = (
    <EmptyState
      icon="bolt.fill"
      color={chatAccent}
      title="Nothing recent"
      body={
        username
          ? `When ${authorName(username)} plays or posts, it shows up here.`
          : "Recent plays and posts show up here."
      }
    />
  );
  // Must stay below the hooks, which have to run in the same order on each render. A switched-off
  // query would get no answer, so waiting on it would not end.
  if (!partnerId) return nothing;
  return (
    <QueryView query={activity} errorText="Could not load the activity." empty={nothing}>
      {(items) =>
        items.slice(0, mostShown).map(({ message, created_at }, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: entries have no id
          <QuietBoundary key={place}>
            <Row gap="m" accessible>
              <TintedIcon icon="bolt.fill" color={chatAccent} size={36} />
              <Column fill>
                <Txt kind="label" numberOfLines={2}>
                  {message}
                </Txt>
                {created_at && <Age of={created_at} by={formatShortWhen} />}
              </Column>
            </Row>
          </QuietBoundary>
        ))
      }
    </QueryView>
  );
}
