/*
 * Turns competition records into the short texts of their rows. Parts whose value is missing come
 * out falsy and are dropped when joined, so a dot stands only between two parts that exist.
 */
import type {
  DuelEntry,
  TournamentEntry,
  WeeklyChallengeHistoryEntry,
} from "@/api/records/competitions";
import { fmtNum } from "@/lib/figures";
import { plural } from "@/lib/labels";
import { readNumber } from "@/lib/numbers";
import { formatDate } from "@/lib/time/dates";

/**
 * Drops 0 as well as null, false and "", so numbers have to arrive as text: 0 points come with
 * "pts" behind them and are kept.
 */
const join = (...parts: unknown[]) => parts.filter(Boolean).join(" · ");

/** "#3"; nothing for a missing one. */
export const rankText = (rank: unknown) => readNumber(rank) > 0 && `#${readNumber(rank)}`;

/**
 * Checks the rank before adding the board, so a missing one gives false and not "Singles false".
 */
const placeIn = (board: string, rank: unknown) => rankText(rank) && `${board} ${rankText(rank)}`;

/** "#3 overall · 1,234 pts · Singles #2 · Doubles #5" */
export const placings = ({ overall, singles, doubles }: WeeklyChallengeHistoryEntry) =>
  join(
    rankText(overall?.rank) && `${rankText(overall?.rank)} overall`,
    overall?.points != null && `${fmtNum(overall.points)} pts`,
    placeIn("Singles", singles?.rank),
    placeIn("Doubles", doubles?.rank),
  ) || "Participated";

/** "COMPLETED · Mar 4, 2026" */
export const phaseAndDate = ({ tournament }: TournamentEntry) =>
  join(tournament?.tournament_phase, formatDate(tournament?.tournament_date));

/**
 * Uses || and not ??, so that an empty username also falls through to the player's name.
 */
export const sides = ({ duel }: DuelEntry) =>
  [
    duel?.creator_username || duel?.player1_name || "?",
    duel?.opponent_username || duel?.player2_name || "?",
  ].join(" vs ");

/** "Mar 4, 2026 · 3 songs" */
export const dateAndSongs = ({ duel, songs }: DuelEntry) =>
  join(formatDate(duel?.created_at), plural(songs?.length, "song"));
