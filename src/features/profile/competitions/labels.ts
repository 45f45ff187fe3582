import type {
  DuelEntry,
  TournamentEntry,
  WeeklyChallengeHistoryEntry,
} from "@/api/records/competitions";
import { fmtNum } from "@/lib/figures";
import { plural } from "@/lib/labels";
import { formatDate } from "@/lib/time/dates";

const join = (...parts: unknown[]) => parts.filter(Boolean).join(" · ");

/** "#3 overall · 1,234 pts · Singles #2 · Doubles #5" */
export const placings = ({ overall, singles, doubles }: WeeklyChallengeHistoryEntry) =>
  join(
    overall && `#${overall.rank} overall · ${fmtNum(overall.points)} pts`,
    singles && `Singles #${singles.rank}`,
    doubles && `Doubles #${doubles.rank}`,
  ) || "Participated";

/** "COMPLETED · Mar 4, 2026" */
export const phaseAndDate = ({ tournament }: TournamentEntry) =>
  join(tournament?.tournament_phase, formatDate(tournament?.tournament_date));

export const sides = ({ duel }: DuelEntry) =>
  [
    duel?.creator_username || duel?.player1_name || "?",
    duel?.opponent_username || duel?.player2_name || "?",
  ].join(" vs ");

/** "Mar 4, 2026 · 3 songs" */
export const dateAndSongs = ({ duel, songs }: DuelEntry) =>
  join(formatDate(duel?.created_at), plural(songs?.length, "song"));
