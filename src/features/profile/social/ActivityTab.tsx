/*
 * Shows a player's activity, narrowed by a rail of chips. The filter isn't kept here: it comes in
 * with the page's choices, and a press hands the new value to `choose`. The query doesn't depend
 * on it, so switching chips only filters the entries already loaded.
 */
import type { ProfileActivityItem } from "@/api/records/profile";
import { userActivityQuery } from "@/kit/activity/userActivity";
import { shortAge } from "@/lib/time/ages";
import { useAuth } from "@/shell/session";
import { Age } from "@/ui/Age";
import { Card } from "@/ui/Card";
import { Chips } from "@/ui/Chips";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { Rail } from "@/ui/Rail";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { EmptyCard } from "../EmptyCard";
import type { ActivityFilter, ProfilePage } from "../profilePage";
import { activityIcon } from "./activityIcon";

/**
 * Apart from "all", each value is compared with an entry's category and also fills the text for an
 * empty list, so it must match the category exactly. The labels serve only the chips.
 */
const ACTIVITY_FILTERS: readonly { value: ActivityFilter; label: string }[] = [
  { value: "all", label: "All" },
  { value: "posts", label: "Posts" },
  { value: "comments", label: "Comments" },
  { value: "scores", label: "Scores" },
  { value: "competitions", label: "Competitions" },
];

export function ActivityTab({ player, choices, choose }: ProfilePage) {
  const { user } = useAuth();
  // The viewer's id goes into the query beside the player's; it is undefined when there is no
  // user.
  const activity = usePageQuery(userActivityQuery(player.id, user?.id));
  const filter = choices.activity;
  return (
    <>
      <Rail>
        <Chips
          options={ACTIVITY_FILTERS}
          value={filter}
          onChange={(value) => choose({ activity: value })}
        />
      </Rail>
      <QueryView query={activity} errorText="Failed to load">
        {(items) => {
          const shown = items.filter(({ category }) => filter === "all" || category === filter);
          // Checked here and not through QueryView, because the filter alone can empty the list: a
          // player with posts but no scores gets "No scores yet" under Scores.
          if (shown.length === 0) {
            return <EmptyCard text={`No ${filter === "all" ? "activity" : filter} yet`} />;
          }
          // The key on InTurn builds the list anew for each filter. Rows are keyed by place, so
          // without it the first row of one filter would be reused for the first entry of the
          // next.
          return (
            <Card padded={false} style={{ paddingVertical: space.s }}>
              <InTurn key={filter}>
                {shown.map((item, place) => (
                  // biome-ignore lint/suspicious/noArrayIndexKey: entries have no id
                  <ActivityLine key={place} item={item} />
                ))}
              </InTurn>
            </Card>
          );
        }}
      </QueryView>
    </>
  );
}

/**
 * The whole row is one accessible element, and the icon is kept out of it. The icon's fixed width
 * lets the messages start at the same edge, whatever the emoji.
 */
const ActivityLine = ({ item }: { item: ProfileActivityItem }) => (
  <Row gap="s" align="flex-start" accessible style={line}>
    <Txt align="center" style={{ width: 24 }} aria-hidden>
      {activityIcon(item.type, item.category)}
    </Txt>
    <Txt kind="small" numberOfLines={2} style={{ flex: 1 }}>
      {item.message}
    </Txt>
    <Age of={item.created_at} by={shortAge} />
  </Row>
);

const line = { paddingHorizontal: space.l, paddingVertical: space.s };
