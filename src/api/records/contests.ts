import type { Id } from "../address";
import type { Figure } from "./plays";

type Text = string | null;

export type TournamentPlacing = { rank?: Figure; player_id?: Id | null; name?: Text };

export type Tournament = {
  id: Id;
  name?: Text;
  /** "COMPLETED" once it is over. */
  phase?: Text;
  location?: Text;
  /** A calendar day. */
  date?: Text;
  current_round?: number | null;
  total_rounds?: number | null;
  /** The placings by format, as a record or as JSON text. */
  placement_snapshots?: Record<string, TournamentPlacing[]> | Text;
};

/** A 1v1 battle. */
export type Duel = {
  id: Id;
  status?: Text;
  best_of?: Figure;
  /** "singles", "doubles" or both. */
  mode?: Text;
  player1_name?: Text;
  player2_name?: Text;
  location?: Text;
};

export type Dashboard = { tournaments?: readonly Tournament[]; duels?: readonly Duel[] };
