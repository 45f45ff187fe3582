import type { Play } from "@/api/records/plays";
import type { FeedItem, SessionShareRow } from "@/api/records/social";
import { toPlay } from "@/kit/score/toPlay";
import { readNumber } from "@/lib/numbers";

/** The player whose plays a post shows. */
export type Poster = Pick<FeedItem, "user_id" | "username" | "avatar">;

/** A shared song as a play, with whatever the service has found. */
export function sharedPlay(row: SessionShareRow, { username, avatar }: Poster, found?: Play) {
  const play: Play = { ...row, ...found };
  return toPlay(play, { username, avatar, play_id: play.play_id ?? found?.id });
}

/** What the service needs to find a shared play; undefined if that isn't enough to tell it from others. */
export function playFacts(row: SessionShareRow, poster: Poster) {
  const facts = {
    song_title: row.song_title ?? "",
    mode: row.mode ?? "",
    level: readNumber(row.level),
    score: readNumber(row.score),
    user_id: poster.user_id ?? "",
  };
  return Object.values(facts).every(Boolean) && facts.score > 0 ? facts : undefined;
}
