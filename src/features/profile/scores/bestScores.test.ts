/*
 * Checks which mode, level and rows `selectBestScores` settles on, and which levels lie next to
 * the chosen one.
 */
import type { Play } from "@/api/records/plays";
import { selectBestScores } from "./bestScores";

const play = (mode: string, level: number | string | null, score: number | string = 1): Play => ({
  mode,
  level,
  score,
});

/**
 * Two Double plays share level 24, one of them with its level and score as text, and must count as
 * one level. UCS is not among the offered modes.
 */
const scores = [
  play("Single", 22),
  play("Single", 18),
  play("Double", "24", "90"),
  play("Double", 24, 100),
  play("Double", 20),
  play("CoOp", null),
  play("UCS", 3),
];

const shown = (choice: Parameters<typeof selectBestScores>[1], list: Play[] = scores) => {
  const { mode, level, rows, easier, harder } = selectBestScores(list, choice);
  return [mode?.value, level, rows.length, easier, harder];
};

// Expected are mode, level, number of rows, easier and harder level. In the fourth case Single has
// no 24, so 22 is shown with 18 below it.
test.each([
  [{}, ["Double", 24, 2, 20, undefined]],
  [{ mode: "Double", level: 20 }, ["Double", 20, 1, undefined, 24]],
  [{ mode: "Single", level: 18 }, ["Single", 18, 1, undefined, 22]],
  [{ mode: "Single", level: 24 }, ["Single", 22, 1, 18, undefined]],
  [{ mode: "CoOp" }, ["CoOp", undefined, 0, undefined, undefined]],
] as const)("%j shows %j", (choice, expected) => {
  expect(shown(choice)).toEqual(expected);
});

// The sort must compare scores as numbers: as text, "90" would come before "100".
test("without a known mode there is nothing to choose", () => {
  expect(shown({}, [play("UCS", 3)])).toEqual([undefined, undefined, 0, undefined, undefined]);
  expect(selectBestScores(scores, {}).rows.map(({ score }) => score)).toEqual([100, "90"]);
});
