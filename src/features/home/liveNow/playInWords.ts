/*
 * Builds one phrase about the last chart of a session, with the song, chart, score and grade
 * joined by commas.
 */
import type { LiveDirectoryEntry } from "@/api/records/live";
import { spokenChart } from "@/kit/chart/modes";
import { getGradeDisplayLabel } from "@/kit/grade/grades";
import { formatNumber } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";

/** The last chart for screen readers. */
export function playInWords(play: LiveDirectoryEntry["last_play"]) {
  if (!play) return "Waiting for first chart";
  const score = readNumber(play.score);
  // A score of 0 or an empty chart text drops out before the join, so no stray comma is left.
  return [
    `Last played ${play.song_title || "a song"}`,
    spokenChart(play.mode, play.level),
    score > 0 && formatNumber(score),
    `Grade ${getGradeDisplayLabel(play.grade, score)}`,
  ]
    .filter(Boolean)
    .join(", ");
}
