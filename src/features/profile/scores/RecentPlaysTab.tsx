import { useQuery } from "@tanstack/react-query";
import { jacketMapQuery } from "@/kit/chart/jacketMap";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { usePageQuery } from "@/ui/usePageQuery";
import { EmptyCard } from "../EmptyCard";
import type { ProfilePage } from "../profilePage";
import { recentPlaysQuery } from "../queries";
import { ScoreRow } from "./ScoreRow";

const mostRows = 50;

export function RecentPlaysTab({ player }: ProfilePage) {
  const recent = usePageQuery(recentPlaysQuery(player.id));
  const { data: jacketMap } = useQuery(jacketMapQuery);
  return (
    <QueryView
      query={recent}
      errorText="Failed to load"
      empty={<EmptyCard text="No recent plays" />}
    >
      {(plays) => (
        <Card padded={false}>
          {plays.slice(0, mostRows).map((play, place) => (
            <QuietBoundary key={String(play.id ?? place)}>
              <ScoreRow score={play} player={player} jacketMap={jacketMap} />
            </QuietBoundary>
          ))}
        </Card>
      )}
    </QueryView>
  );
}
