/*
 * Shows a player's latest plays as a score list, with a card in its place when there are none.
 */
import { QueryView } from "@/ui/QueryView";
import { usePageQuery } from "@/ui/usePageQuery";
import { EmptyCard } from "../EmptyCard";
import type { ProfilePage } from "../profilePage";
import { recentPlaysQuery } from "../queries";
import { ScoreList } from "./ScoreList";

/**
 * The query asks for up to 100 plays, newest first, so cutting from the front keeps the newest 50.
 */
const mostRows = 50;

export function RecentPlaysTab({ player, isOwn }: ProfilePage) {
  const recent = usePageQuery(recentPlaysQuery(player.id));
  return (
    <QueryView
      query={recent}
      errorText="Failed to load"
      empty={<EmptyCard text="No recent plays" isOwnPlays={isOwn} />}
    >
      {(plays) => <ScoreList scores={plays.slice(0, mostRows)} player={player} />}
    </QueryView>
  );
}
