/*
 * Holds the rules about a play that its tile needs: whether to show the player's face, and how to
 * say the play in words. Neither keeps any state.
 */
import { fullImageUrl } from "@/api/images";
import type { LivePlay } from "@/api/records/live";
import { getGradeDisplayLabel } from "@/kit/grade/grades";
import { fmtNum } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";

/** Whether a play needs its player's face. The host's don't. */
export const isCohostPlay = ({ participant_role, avatar }: LivePlay) =>
  /^co-?host$/.test(participant_role ?? "") && fullImageUrl(avatar) !== undefined;

/** A play for screen readers. */
export function playInWords({ song_title, mode, level, grade, plate, ...play }: LivePlay) {
  // Score and rating stay in the rest object, so the raw values can't be mistaken for these
  // numbers.
  const score = readNumber(play.score);
  const rating = readNumber(play.rating);
  // The order is the order of speech. Parts that don't apply turn out falsy and are filtered out
  // before joining, so no stray commas are heard. A chart without a level is trimmed to "Single",
  // for example.
  return [
    song_title,
    `${mode || "Chart"} ${level ?? ""}`.trim(),
    score > 0 ? `score ${fmtNum(score)}` : "stage break",
    score > 0 && grade && `grade ${getGradeDisplayLabel(grade, score)}`,
    score > 0 && plate && `${plate} plate`,
    rating > 0 && `${fmtNum(rating)} rating points`,
    "View score details",
  ]
    .filter(Boolean)
    .join(", ");
}
