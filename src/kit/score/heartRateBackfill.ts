import type { PlayFacts } from "@/api/groups/social";
import type { Play } from "@/api/records/plays";
import { readWhole } from "@/lib/numbers";
import { hasHeartRate } from "../heartRate/heartRate";

type HeartRateLookup = { key: string; facts: PlayFacts } | { key: string; playId: string };

const scoreOf = ({ score, new_score }: Play) => readWhole(score ?? new_score);

/**
 * How to ask for a heart rate that may have reached the service since the play was loaded. Undefined if the play has
 * one, can't have one, or can't be identified.
 */
export function heartRateLookup(play: Play): HeartRateLookup | undefined {
  if (hasHeartRate(play) || play.is_stage_break) return undefined;
  const { song_title, mode, level } = play;
  const score = scoreOf(play);
  const user = play.user_id ?? "";
  if (song_title && mode && level != null && score > 0 && user !== "") {
    return {
      key: `f:${song_title}|${mode}|${level}|${score}|${user}`,
      facts: { song_title, mode, level: Number(level) || 0, score, user_id: user },
    };
  }
  const playId = String(play.play_id ?? "");
  return playId ? { key: `p:${playId}`, playId } : undefined;
}

const fields = [
  "hr_avg",
  "hr_peak",
  "hr_min",
  "hr_series",
  "hr_source",
  "hr_duration_s",
  "hr_max",
  "song_duration_s",
] as const satisfies (keyof Play)[];

const word = (text: unknown) =>
  String(text ?? "")
    .trim()
    .toLowerCase();

const isSamePlay = (play: Play, answer: Play) =>
  word(answer.song_title) === word(play.song_title) &&
  word(answer.mode) === word(play.mode) &&
  Number(answer.level) === Number(play.level) &&
  Number(answer.score) === Number(play.score ?? play.new_score ?? 0);

/** Fills in the heart-rate fields that the play lacks. */
export function withHeartRate(play: Play, answer: Play | null | undefined): Play {
  if (!answer || !isSamePlay(play, answer)) return play;
  const found = fields.filter((field) => (play[field] ?? 0) === 0 && answer[field] != null);
  return { ...play, ...Object.fromEntries(found.map((field) => [field, answer[field]])) };
}
