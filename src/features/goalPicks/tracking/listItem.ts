import type { GoalPick } from "@/api/records/goalPicks";
import type { NewListItem } from "@/api/records/lists";
import { getScoreRank } from "@/kit/grade/grades";
import { gradeBases } from "@/kit/grade/pumbility";

const bestFirst = Object.keys(gradeBases);

/** The target after a grade. The best one and unknown ones stay as they are. */
export function nextGradeUp(grade: string) {
  if (!grade) return "PASS";
  return bestFirst[bestFirst.indexOf(grade) - 1] ?? grade;
}

/** A pick as it goes into a list: to be passed, or with its next grade as the target. */
export function buildListItemPayload(pick: GoalPick): NewListItem {
  const { current_score, best_score, best_grade } = pick;
  const shared = {
    chartId: Number(pick.chart_id),
    songTitle: pick.song_title,
    artist: pick.artist ?? "",
    mode: pick.mode,
    level: pick.level,
    jacketUrl: pick.jacket_url ?? "",
    addedAt: Date.now(),
  };
  if (typeof current_score === "number") {
    const grade = pick.current_grade ?? "";
    return {
      ...shared,
      originalScore: current_score,
      originalGrade: grade,
      hadPass: true,
      target: pick.next_grade || nextGradeUp(grade),
    };
  }
  return {
    ...shared,
    originalScore: best_score || pick.fail_score || 0,
    originalGrade: best_grade || (best_score ? getScoreRank(best_score).label : ""),
    hadPass: false,
    target: "PASS",
  };
}
