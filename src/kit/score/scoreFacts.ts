import type { Play } from "@/api/records/plays";
import { toCanonicalSongTitle } from "@/i18n/canonicalTitles";
import { fmtNum } from "@/lib/figures";
import { readWhole } from "@/lib/numbers";
import { dateFormat } from "@/lib/time/dates";
import { readDate } from "@/lib/time/days";
import { getGradeDisplayLabel } from "../grade/grades";
import { getPlateName } from "../grade/plates";
import { calculatePumbility } from "../grade/pumbility";

const monthAndDay = { month: "short", day: "numeric" } as const;
const writeDay = dateFormat(monthAndDay);
const writeTime = dateFormat({ ...monthAndDay, hour: "numeric", minute: "2-digit" });

/** Date and time in the phone's time zone. A date without a time is that day in every zone. */
export function formatPlayedAt(value: string | null | undefined) {
  const text = String(value ?? "").trim();
  const isDay = /^\d{4}-\d\d-\d\d$/.test(text);
  const time = readDate(text);
  return (isDay ? writeDay(time) : writeTime(time)) || text.slice(0, 16);
}

/** Evens out the differences between the sources of plays: missing texts become empty, missing numbers 0. */
export function scoreFacts(play: Play) {
  const { mode, level, plate, era_label, old_grade } = play;
  const score = readWhole(play.new_score ?? play.score);
  const grade = play.new_grade || play.grade;
  const oldScore = readWhole(play.old_score);
  const chartId = readWhole(play.chart_id);
  return {
    playId: String(play.play_id ?? ""),
    chartId,
    /** Also written into messages, where other versions of the app read it. */
    chartPath: chartId > 0 ? `/songs/chart/${chartId}` : undefined,
    title: toCanonicalSongTitle(String(play.song_title ?? "")) || "Score",
    mode: String(mode ?? "").trim(),
    level: readWhole(level),
    score,
    grade,
    gradeLabel: getGradeDisplayLabel(grade, score),
    plateName: getPlateName(plate),
    pumbility: era_label ? 0 : calculatePumbility({ level, mode, grade, plate, score }),
    /** The player's best before this play, if there was one. */
    previous: oldScore > 0 && {
      score: oldScore,
      gradeLabel: getGradeDisplayLabel(old_grade, oldScore),
      delta: score - oldScore,
    },
    topRank: readWhole(play.over_top100_rank),
    playedAt: formatPlayedAt(play.played_at_utc || play.date_played),
    machine: String(play.machine_name ?? "").trim(),
  };
}

export type ScoreFacts = ReturnType<typeof scoreFacts>;

/** A play in one line, as it is shared and commented on. */
export const scoreLine = ({ title, gradeLabel, score }: ScoreFacts) =>
  `${title} · ${gradeLabel} · ${fmtNum(score)}`;
