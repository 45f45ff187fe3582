import type { Play } from "@/api/records/plays";

/**
 * A record of any of the service's lists as the score card reads it; `overrides` is what the list itself knows. Only
 * `play_id` names the play: an `id` may be the player's, or count within a session.
 */
export function toPlay(record: Play, overrides: Play = {}): Play {
  const play = { ...record, ...overrides };
  return {
    ...play,
    id: undefined,
    jacket_url: play.jacket_url || play.background_url,
  };
}

/** The service's record of a single play, whose stage break shows in its score alone. */
export function fromPlayRecord(record: Play): Play {
  return {
    ...record,
    play_id: Number(record.id) || undefined,
    jacket_url: record.jacket_url || record.background_url,
    is_stage_break: !Number(record.score),
  };
}
