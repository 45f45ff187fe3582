/*
 * Derives from an archive's totals and its first and last day whether there is anything to show,
 * how many weeks to draw, and the caption.
 */
import type { Phoenix1ArchiveSummary } from "@/api/records/plays";
import { clamp } from "@/lib/numbers";
import { dayMs, readTime } from "@/lib/time/instants";
import { formatArchiveDay } from "../formats";

type Archive = Phoenix1ArchiveSummary;

export const isEmptyArchive = ({ total_best_scores, total_recent_plays }: Archive) =>
  !(Number(total_best_scores) + Number(total_recent_plays) > 0);

/** How many weeks the archive covers; half a year if it doesn't say. */
export function archiveWeeks({ first_play_day, last_play_day }: Archive) {
  const span = readTime(last_play_day) - readTime(first_play_day);
  // An unreadable day makes the span NaN, which fails this test like a negative one. The extra
  // week is for spans that cross a Sunday: Saturday to Sunday is one day but touches two weeks.
  return span >= 0 ? clamp(Math.ceil(span / (7 * dayMs)) + 1, 8, 78) : 26;
}

/** "Phoenix 1 archive · 5 Jan 2024 – 5 Mar 2024" */
export const archiveSpan = ({ first_play_day: first, last_play_day: last }: Archive) =>
  first && last
    ? `Phoenix 1 archive · ${formatArchiveDay(first)} – ${formatArchiveDay(last)}`
    : "Phoenix 1 archive";
