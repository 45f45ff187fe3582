import type { Play } from "@/api/records/plays";
import { readNumber } from "@/lib/numbers";
import type { ScoreMode } from "../profilePage";

const PROFILE_SCORE_MODES = [
  { value: "Single", label: "Singles", letter: "S", color: "single" },
  { value: "Double", label: "Doubles", letter: "D", color: "double" },
  { value: "CoOp", label: "Co-Op", letter: "C", color: "sky" },
] as const;

type Choice = { mode?: ScoreMode; level?: number };

const levelOf = (play: Play) => readNumber(play.level);
const scoreOf = (play: Play) => readNumber(play.score);

/**
 * Which of a player's best scores are shown: the chosen mode and level where there are any, else Doubles and the
 * highest level.
 */
export function selectBestScores(scores: readonly Play[], choice: Choice) {
  const modes = PROFILE_SCORE_MODES.filter(({ value }) =>
    scores.some(({ mode }) => mode === value),
  );
  const mode =
    modes.find(({ value }) => value === choice.mode) ??
    modes.find(({ value }) => value === "Double") ??
    modes[0];
  const ofMode = scores.filter((play) => mode && play.mode === mode.value);
  const levels = [...new Set(ofMode.map(levelOf))]
    .filter((level) => level > 0)
    .sort((a, b) => b - a);
  const level = levels.find((each) => each === choice.level) ?? levels[0];
  const rows = ofMode
    .filter((play) => level !== undefined && levelOf(play) === level)
    .sort((a, b) => scoreOf(b) - scoreOf(a));
  const place = level === undefined ? -1 : levels.indexOf(level);
  return {
    modes,
    mode,
    level,
    rows,
    /** The neighbouring levels, if there are any. */
    easier: levels[place + 1],
    harder: levels[place - 1],
  };
}
