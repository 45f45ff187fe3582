import type { TournamentMatch } from "@/api/records/tournaments";

type Levels = Pick<TournamentMatch, "difficulty_min" | "difficulty_max">;

/** "18", "18–21" or "18–?"; empty if neither is known. */
export function levelRange({ difficulty_min: min, difficulty_max: max }: Levels) {
  if (min == null && max == null) return "";
  return min === max ? String(min) : `${min ?? "?"}–${max ?? "?"}`;
}
