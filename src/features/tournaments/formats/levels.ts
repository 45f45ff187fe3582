import type { TournamentMatch } from "@/api/records/tournaments";

type Levels = Pick<TournamentMatch, "difficulty_min" | "difficulty_max">;

/** "18", "18–21", or "18–" without a highest level; empty without a lowest one. */
export function levelRange({ difficulty_min: min, difficulty_max: max }: Levels) {
  if (min == null) return "";
  return min === max ? String(min) : `${min}–${max ?? ""}`;
}
