import type { Id } from "../address";

/** Players earn it with a PUMBILITY of `threshold`. */
export type LadderTitle = { id: Id; name?: string | null; threshold: number; unlocked?: boolean };

export type TitleLadder = {
  pumbility?: number | null;
  titles?: readonly LadderTitle[] | null;
  /** The highest that the player has earned. */
  current?: { name?: string | null } | null;
  next?: { name?: string | null; threshold: number; remaining: number } | null;
};

export type LadderKey = "total" | "single" | "double";

export type PlayerTitles = Partial<Record<LadderKey, TitleLadder | null>> & {
  /** The title that the player has chosen in the game. */
  active_title?: string | null;
};
