import type { TournamentMatch } from "@/api/records/tournaments";

type Levels = Pick<TournamentMatch, "difficulty_min" | "difficulty_max">;

/** "18" or "18–21", with `unknown` in place of a missing one. */
export const levelRange = ({ difficulty_min: min, difficulty_max: max }: Levels, unknown = "") =>
  min === max ? String(min) : `${min ?? unknown}–${max ?? unknown}`;
