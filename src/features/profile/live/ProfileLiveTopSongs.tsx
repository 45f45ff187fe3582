import type { LiveSessionSummary } from "@/api/records/social";
import { jacketMapQuery } from "@/kit/chart/jacketMap";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Row } from "@/ui/Row";
import { OnDarkGround } from "@/ui/theme";
import { usePageQuery } from "@/ui/usePageQuery";
import { TopSongTile } from "./TopSongTile";

const mostSongs = 6;

/** The best songs of a session, by rating if it has them. */
export function ProfileLiveTopSongs({ summary }: { summary: LiveSessionSummary }) {
  const { data: jacketMap } = usePageQuery(jacketMapQuery);
  const { topSongsByRating, topSongsByScore } = summary;
  const songs = (topSongsByRating?.length ? topSongsByRating : topSongsByScore) ?? [];
  if (songs.length === 0) return null;
  return (
    <OnDarkGround>
      <Row wrap gap="xs">
        {songs.slice(0, mostSongs).map((song, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a song may have been played twice
          <QuietBoundary key={place}>
            <TopSongTile song={song} jacketMap={jacketMap} />
          </QuietBoundary>
        ))}
      </Row>
    </OnDarkGround>
  );
}
