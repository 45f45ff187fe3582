import type { RecapPlay } from "@/api/records/social";
import { toPlay } from "@/kit/score/toPlay";
import { readNumber } from "@/lib/numbers";

/** A play of a session for the score card. Only its score tells that it broke off. */
export const recapPlay = (entry: RecapPlay) =>
  toPlay(entry, {
    play_id: readNumber(entry.play_id) || readNumber(entry.recently_played_id) || undefined,
    is_stage_break: entry.score === 0,
  });
