/*
 * Puts one mixed list of rows through levelsByMode to check merging, gaps and order together.
 */
import { levelsByMode } from "./levelsByMode";

test("levels stand under their mode, whichever name it came by", () => {
  const rows = [
    { mode: "UCS", level: 9, plays: 1 },
    { mode: "co_op", level: 2, plays: 4 },
    { mode: "", level: 3, plays: 1 },
    { mode: "Single", level: 18, plays: 5 },
    { mode: "D", level: 20 },
    { mode: "S", level: 18, plays: 2 },
    { mode: "S", level: 7, plays: 1 },
  ];
  // "Single" and "S" meet at level 18 as 5 + 2 = 7. "D" has no plays and counts 0.
  expect(levelsByMode(rows)).toEqual([
    {
      label: "Single",
      levels: [
        [7, 1],
        [18, 7],
      ],
    },
    { label: "Double", levels: [[20, 0]] },
    { label: "Co-Op", levels: [[2, 4]] },
    { label: "Other", levels: [[3, 1]] },
    { label: "UCS", levels: [[9, 1]] },
  ]);
});
