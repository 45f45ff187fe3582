import type { Play } from "@/api/records/plays";
import type { FeedItem, RecapPlay, SessionShareRow } from "@/api/records/social";
import { toPlay } from "@/kit/score/toPlay";
import { readNumber } from "@/lib/numbers";
import { asText } from "./markers";

/** Whose plays a post shows. */
export type Poster = Pick<FeedItem, "user_id" | "username" | "avatar">;

/** An entry as the score card can draw it: a record in the place of a text would take the card down. */
const plainPlay = (entry: Play): Play => ({
  ...Object.fromEntries(
    Object.entries(entry).filter(
      ([field, value]) => typeof value !== "object" || field === "hr_series",
    ),
  ),
  song_title: asText(entry.song_title),
});

/** A recap tells of a broken play by its score alone. */
export const recapPlay = (entry: RecapPlay) =>
  toPlay(plainPlay(entry), {
    play_id: readNumber(entry.play_id) || readNumber(entry.recently_played_id) || undefined,
    is_stage_break: entry.score === 0,
  });

/** A shared song with what the service has found of its play. */
export function sharedPlay(row: SessionShareRow, { username, avatar }: Poster, found?: Play) {
  const play = { ...plainPlay(row), ...found };
  return toPlay(play, { username, avatar, play_id: play.play_id ?? found?.id });
}

/** What the service finds a shared play by; nothing if it could not tell it from others. */
export function playFacts(row: SessionShareRow, poster: Poster) {
  const facts = {
    song_title: asText(row.song_title),
    mode: asText(row.mode),
    level: readNumber(row.level),
    score: readNumber(row.score),
    user_id: poster.user_id ?? "",
  };
  return Object.values(facts).every(Boolean) && facts.score > 0 ? facts : undefined;
}
