import type { ProfileActivityItem } from "@/api/records/profile";
import { userActivityQuery } from "@/kit/activity/userActivity";
import { useAuth } from "@/shell/session";
import { Age } from "@/ui/Age";
import { Card } from "@/ui/Card";
import { Chip } from "@/ui/Chip";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Rail } from "@/ui/Rail";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { EmptyCard } from "../EmptyCard";
import { timeAgo } from "../formats";
import type { ActivityFilter, ProfilePage } from "../profilePage";
import { activityIcon } from "./activityIcon";

const ACTIVITY_FILTERS: readonly { key: ActivityFilter; label: string }[] = [
  { key: "all", label: "All" },
  { key: "posts", label: "Posts" },
  { key: "comments", label: "Comments" },
  { key: "scores", label: "Scores" },
  { key: "competitions", label: "Competitions" },
];

export function ActivityTab({ player, choices, choose }: ProfilePage) {
  const { user } = useAuth();
  const activity = usePageQuery(userActivityQuery(player.id, user?.id));
  const filter = choices.activity;
  return (
    <>
      <Rail>
        {ACTIVITY_FILTERS.map(({ key, label }) => (
          <Chip
            key={key}
            label={label}
            active={key === filter}
            onPress={() => choose({ activity: key })}
          />
        ))}
      </Rail>
      <QueryView query={activity} errorText="Failed to load">
        {(items) => {
          const shown = items.filter(({ category }) => filter === "all" || category === filter);
          if (shown.length === 0) {
            return <EmptyCard text={`No ${filter === "all" ? "activity" : filter} yet`} />;
          }
          return (
            <Card padded={false} style={{ paddingVertical: space.s }}>
              <InTurn key={filter}>
                {shown.map((item, place) => (
                  // biome-ignore lint/suspicious/noArrayIndexKey: entries have no id
                  <QuietBoundary key={place}>
                    <ActivityLine item={item} />
                  </QuietBoundary>
                ))}
              </InTurn>
            </Card>
          );
        }}
      </QueryView>
    </>
  );
}

const ActivityLine = ({ item }: { item: ProfileActivityItem }) => (
  <Row gap="s" align="flex-start" accessible style={line}>
    <Txt align="center" style={{ width: 24 }} aria-hidden>
      {activityIcon(item.type, item.category)}
    </Txt>
    <Txt kind="small" numberOfLines={2} style={{ flex: 1 }}>
      {item.message}
    </Txt>
    <Age of={item.created_at} by={timeAgo} />
  </Row>
);

const line = { paddingHorizontal: space.l, paddingVertical: space.s };
