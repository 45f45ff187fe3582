import type { Tournament } from "@/api/records/tournaments";
import { FORMAT_LABELS, primaryFormatKey } from "@/kit/tournament/formats";

/** The tournament's format in words. */
export const formatSummary = (tournament: Tournament) =>
  tournament.format_summary || FORMAT_LABELS[primaryFormatKey(tournament)] || "Round Robin";
