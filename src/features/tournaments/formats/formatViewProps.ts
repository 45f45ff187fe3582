import type { ReactNode } from "react";
import type { TournamentMatch, TournamentPlayer } from "@/api/records/tournaments";

/** What the view of every format gets. */
export type FormatViewProps = {
  /** Of this phase only. */
  matches: readonly TournamentMatch[];
  /** The whole roster, including those who don't play in this phase. */
  players: readonly TournamentPlayer[];
  /** Opens the details of a match that is over. */
  onMatchPress: (match: TournamentMatch) => void;
  /** Opens the table of a match that isn't. */
  onRunMatch: (match: TournamentMatch) => void;
  /** In place of matches that aren't drawn up yet. */
  empty: ReactNode;
};
