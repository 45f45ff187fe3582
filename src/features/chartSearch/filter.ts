import type { ChartSearchFilter } from "@/api/records/chartSearch";

export const DEFAULT_FILTER = {
  subject: "charts",
  levels: [],
  limit: 50,
} satisfies ChartSearchFilter;

export const SUBJECT_LABELS: Readonly<Record<string, string>> = {
  charts: "Catalogue",
  my_scores: "My scores",
  player_scores: "A player",
  compare: "Versus",
  improve: "Improve",
  rebalanced: "Level changes",
  skill_ranking: "Who is best at…",
  player_skills: "Player skills",
  hypothetical_titles: "Title if converted",
  phoenix1_value: "Worth re-earning",
};

export const SUBJECT_BLURBS: Readonly<Record<string, string>> = {
  charts: "Every chart in the game, filtered.",
  my_scores: "Only charts you have a score on.",
  player_scores: "Another player's scores, on charts they have played.",
  compare: "Your scores against another player, on charts you have both played.",
  improve: "What the next grade would add to your pumbility, and what it costs.",
  rebalanced: "Charts whose level moved between Phoenix 1 and Phoenix 2.",
  skill_ranking:
    "Every player ranked by combined pumbility. Pick skills, tempo or length below to say best at WHAT.",
  player_skills:
    "One player ranked across every skill — where they beat their own average at that level, and where they fall short.",
  hypothetical_titles:
    "What title a player's Phoenix 1 scores would earn under Phoenix 2 Pumbility and today's thresholds. Hypothetical — not a title they hold.",
  phoenix1_value: "Your Phoenix 1 results, ranked by what each would be worth at today's level.",
};

/** Over the scores of players. */
const SCORE_SUBJECTS = ["my_scores", "player_scores", "compare", "skill_ranking", "player_skills"];
const CHART_FILTER_SUBJECTS = [...SCORE_SUBJECTS, "charts"];
/** About one player, who is named. */
export const PLAYER_SUBJECTS = ["player_scores", "player_skills", "hypothetical_titles"];

/** Whether the filter asks for the version of the game whose scores count. */
export const hasEra = (subject: string) =>
  subject !== "player_skills" && SCORE_SUBJECTS.includes(subject);

/** These compare players, which needs the scores of one version of the game. */
export const hasOneEra = (subject: string) => subject === "compare" || subject === "skill_ranking";

type Optional = Exclude<keyof ChartSearchFilter, keyof typeof DEFAULT_FILTER>;

/** The parts of a filter that mean nothing to its subject. */
function foreignFields({ subject, era }: ChartSearchFilter) {
  const fields: Optional[] = [];
  if (subject !== "rebalanced") fields.push("rebalance");
  if (subject !== "rebalanced" && subject !== "phoenix1_value") fields.push("phoenix1");
  if (!PLAYER_SUBJECTS.includes(subject)) fields.push("player");
  if (!CHART_FILTER_SUBJECTS.includes(subject)) fields.push("tier", "skills", "bpm", "duration");
  if (!SCORE_SUBJECTS.includes(subject) || (hasOneEra(subject) && era === "both")) {
    fields.push("era");
  }
  return fields;
}

/** Replaces whole fields. Another subject also clears what it has no use for. */
export function changeFilter(
  filter: ChartSearchFilter,
  change: Partial<ChartSearchFilter>,
): ChartSearchFilter {
  const changed = { ...filter, ...change };
  if (changed.subject === filter.subject) return changed;
  changed.sort = null;
  for (const field of foreignFields(changed)) delete changed[field];
  return changed;
}

/** How many conditions are set, for the badge on the button that opens them. */
export function countFilters(filter: ChartSearchFilter) {
  const { mode, levels, level_min, level_max, release, tier, score, have_score } = filter;
  const { compare, player, rebalance, phoenix1 } = filter;
  return [
    mode,
    levels.length,
    level_min || level_max,
    release === "phoenix2",
    tier?.state && tier.state !== "any",
    tier?.names?.length,
    score?.grade_min,
    typeof have_score === "boolean",
    compare?.username,
    compare?.subject_username,
    player?.username,
    rebalance?.from_level || rebalance?.to_level,
    phoenix1?.grade_min,
  ].filter(Boolean).length;
}
