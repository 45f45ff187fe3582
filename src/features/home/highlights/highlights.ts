import type { HighlightItem } from "@/api/records/highlights";
import type { Play } from "@/api/records/plays";
import { MODE_GRADIENTS } from "@/kit/chart/modes";
import type { Replay } from "@/kit/score/shownPlay";
import { readNumber } from "@/lib/numbers";
import { englishDay } from "@/lib/time/dates";
import { readTime } from "@/lib/time/instants";

/** "7 Mar"; empty for what isn't a date. */
export const formatHighlightDate = (dayKey: string | null | undefined) =>
  englishDay(readTime(dayKey));

/** The letter and level of a card's badge, and its colours. Modes other than the two main ones count as co-op. */
export function levelBadgeOf({ mode, level }: HighlightItem) {
  if (!level || level === "0") return undefined;
  const shown = mode === "Single" || mode === "Double" ? mode : "CoOp";
  const [top, , bottom] = MODE_GRADIENTS[shown];
  return { label: `${shown.charAt(0)}${level}`, colors: [top, bottom] as const };
}

/** The video of a play, if there is one. */
export function replayOf(item: HighlightItem): Replay | undefined {
  const url = String(item.replay_embed_url ?? "").trim();
  if (!url) return undefined;
  const chart = item.mode && item.level ? `${item.mode} ${item.level}` : "";
  return {
    url,
    title: [item.song_title, chart].filter(Boolean).join(" · ") || "Replay",
    playId: item.play_id,
  };
}

/** What an upscore has reached, and what it beat. */
export function upscoreOf(item: HighlightItem) {
  const score = readNumber(item.new_score ?? item.score);
  const oldScore = readNumber(item.old_score);
  return { score, grade: item.new_grade || item.grade, oldScore, gain: score - oldScore };
}

const sharedFields = [
  "song_title",
  "mode",
  "level",
  "chart_id",
  "play_id",
  "jacket_url",
  "background_url",
  "plate",
  "perfect",
  "great",
  "good",
  "bad",
  "miss",
  "max_combo",
  "username",
  "avatar",
  "played_at_utc",
  "date_played",
  "machine_name",
  "replay_embed_url",
  "hr_avg",
  "hr_peak",
  "hr_series",
  "hr_source",
  "hr_duration_s",
  "hr_max",
  "song_duration_s",
] as const satisfies readonly (keyof Play)[];

/** Only what belongs to the play: an item's `id` isn't always the play's. */
const sharedData = (item: HighlightItem): Play => ({
  ...Object.fromEntries(sharedFields.map((field) => [field, item[field]])),
  over_top100_rank: typeof item.over_top100_rank === "number" ? item.over_top100_rank : undefined,
});

export const buildUpscoreSheetData = (item: HighlightItem): Play => ({
  ...sharedData(item),
  old_score: item.old_score,
  old_grade: item.old_grade,
  new_score: item.new_score ?? item.score,
  new_grade: item.new_grade ?? item.grade,
});

export const buildClearSheetData = (item: HighlightItem): Play => ({
  ...sharedData(item),
  score: item.score,
  grade: item.grade,
});
