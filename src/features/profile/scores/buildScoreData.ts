import type { Play } from "@/api/records/plays";
import type { PlayerProfile } from "@/api/records/profile";
import { toPlay } from "@/kit/score/toPlay";
import { readNumber } from "@/lib/numbers";

/** A score of any of the profile's lists, as the score card takes it. */
export const buildScoreData = (row: Play, { id, username, avatar }: PlayerProfile) =>
  toPlay(row, {
    play_id: row.play_id || row.id,
    user_id: row.user_id || id,
    score: readNumber(row.score),
    is_stage_break: !!row.is_stage_break,
    played_at_utc: row.played_at_utc || row.date_played,
    username,
    avatar,
  });
