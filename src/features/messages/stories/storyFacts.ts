import { fullImageUrl } from "@/api/images";
import type { StoryItem } from "@/api/records/stories";
import { ageLabel } from "@/lib/time/ages";
import { dayMs, readTime } from "@/lib/time/instants";

export const kindOf = ({ type, story_type }: StoryItem) =>
  (type || story_type || "").trim() || "story";

const kindLabels = new Map([
  ["image", "Photo"],
  ["post", "Post"],
  ["live_session", "Live"],
  ["hour_of_power", "Vive de Devuv"],
  ["score_snapshot", "Score"],
  ["score_roundup", "Scores"],
]);

export const labelForType = (kind: string) => kindLabels.get(kind) ?? kind.replaceAll("_", " ");

export const pictureOf = ({ media_url, fallback_url, fallback_path }: StoryItem) =>
  fullImageUrl(media_url || fallback_url || fallback_path);

/** How a story is shown: as the scores it holds, as a photo over the whole screen, or as a card. */
export function layoutOf(story: StoryItem) {
  const kind = kindOf(story);
  if (story.snapshot || story.scores?.length || kind === "score_roundup") return "scores";
  return kind === "image" && pictureOf(story) ? "photo" : "card";
}

const mostScores = 5;

/** The scores to show, and the most important one. */
export function scoresOf({ snapshot, scores }: StoryItem) {
  const lead = snapshot ?? scores?.[0] ?? {};
  return { lead, shown: scores?.length ? scores.slice(0, mostScores) : [lead] };
}

/** "now", "5m", "3h", "2d", "6w"; empty for what isn't a time. */
export function storyAge(value: string | null | undefined, now: number) {
  const time = readTime(value);
  if (Number.isNaN(time)) return "";
  const weeks = () => `${Math.floor((now - time) / (7 * dayMs))}w`;
  return ageLabel(time, now, { justNow: "now", days: 7, later: weeks });
}
