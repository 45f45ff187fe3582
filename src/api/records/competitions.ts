import type { Id } from "../address";
import type { Duel } from "./battles";

type Text = string | null;
type WeekStanding = { rank?: number | null };

/** A week of the weekly challenge in which the player took part. */
export type WeeklyChallengeHistoryEntry = {
  /** "2026-W09" */
  week_key: string;
  overall?: (WeekStanding & { points?: number | null; clears?: number | null }) | null;
  singles?: WeekStanding | null;
  doubles?: WeekStanding | null;
  awards?: readonly { award_key?: Text; rank?: number | null }[] | null;
};

/** A player's place in a tournament, and their matches in it. */
export type TournamentEntry = {
  tournament?: {
    id: Id;
    tournament_id?: Id | null;
    tournament_name?: Text;
    name?: Text;
    tournament_phase?: Text;
    tournament_date?: Text;
  } | null;
  matches?: readonly object[] | null;
};

/** A battle with the charts that were drawn for it. */
export type DuelEntry = {
  duel?: (Duel & { creator_username?: Text; opponent_username?: Text }) | null;
  songs?: readonly object[] | null;
};

export type CompetitionRecord = {
  tournamentPlayers?: readonly TournamentEntry[] | null;
  duelStats?: readonly DuelEntry[] | null;
  onlineDuelStats?: readonly DuelEntry[] | null;
};
