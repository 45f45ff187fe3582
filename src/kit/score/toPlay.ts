import type { Play } from "@/api/records/plays";

/**
 * Turns an entry of any list into a play for the score card; `overrides` is what the list itself knows. Only `play_id`
 * identifies a play: an `id` may belong to the player, or be unique within a session only.
 */
export function toPlay(record: Play, overrides: Play = {}): Play {
  const play = { ...record, ...overrides };
  return {
    ...play,
    id: undefined,
    jacket_url: play.jacket_url || play.background_url,
  };
}

/** The service's record of a single play. A score of 0 means a stage break. */
export function fromPlayRecord(record: Play): Play {
  return {
    ...record,
    play_id: Number(record.id) || undefined,
    jacket_url: record.jacket_url || record.background_url,
    is_stage_break: !Number(record.score),
  };
}
