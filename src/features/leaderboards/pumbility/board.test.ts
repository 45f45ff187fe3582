/*
 * Checks the texts derived from the board's data: ages, the viewer's card and the averages. The
 * time is fixed and passed in, so the results don't depend on the clock. A card is compared only
 * in the fields that its case names.
 */
import type { PumbilityBoardPage } from "@/api/records/boards";
import { averages, relativeAge, viewerCard } from "./board";

/**
 * Date.UTC counts months from 0, so the 4 means May.
 */
const now = Date.UTC(2026, 4, 2, 12);
const ago = (minutes: number) => new Date(now - minutes * 60_000).toISOString();

// Ages are rounded, so 90 minutes become 2h. Hours run up to 47 and days start at 48, while a time
// in the future counts as 0m.
test.each([
  [59, "59m ago"],
  [90, "2h ago"],
  [47 * 60, "47h ago"],
  [48 * 60, "2d ago"],
  [-5, "0m ago"],
])("a board of %i minutes ago is %s", (minutes, text) => {
  expect(relativeAge(ago(minutes), now)).toBe(text);
  // The same instant without a "T" or a zone must still be read as UTC, or the age would shift
  // with the device's time zone.
  expect(relativeAge(ago(minutes).slice(0, 19).replace("T", " "), now)).toBe(text);
});

const own = { sort_rank: 40, global_rank: 45, singles_pumbility: 812.5 };
const snapshot = { synced_at: ago(180) };

// A rank of 40 against 45 is marked as projected, equal ranks are not. The unreadable time "once"
// drops the "updated" part, and an official rank of 0 gives no card.
test.each<[PumbilityBoardPage, object | undefined]>([
  [
    { current_user: own, snapshot },
    {
      rank: "≈#40",
      line: "S. Pumbility 812.50",
      footnote: "Projected from your live Pumbility · official board #45 · updated 3h ago",
    },
  ],
  [
    { current_user: { ...own, global_rank: 0 }, snapshot: { synced_at: "once" } },
    {
      rank: "≈#40",
      footnote: "Projected from your live Pumbility · not on the official board",
    },
  ],
  [
    { current_user: { sort_rank: 12, global_rank: 12, singles_pumbility: 812 } },
    { rank: "#12", line: "S. Pumbility 812", footnote: "Rank from the PIUGAME board" },
  ],
  [
    { official_rank: { rank: 321, synced_at: ago(5) }, snapshot },
    { rank: "#321", line: "Live from PIUGAME · synced 5m ago" },
  ],
  [{ official_rank: { rank: 0 } }, undefined],
])("the viewer's card for %j", (board, card) => {
  const shown = viewerCard(board, "singles", now);
  if (card) expect(shown).toMatchObject(card);
  else expect(shown).toBeUndefined();
});

test("the board of Doubles shows the overall averages, and none are left out", () => {
  const row = {
    rank: 1,
    overall_average_grade: "AA",
    overall_average_level: "21.75",
    singles_average_grade: "--",
    singles_average_level: 0,
  };
  // The level arrives as text and is rounded to one decimal, 21.75 to 21.8. For Singles, "--" and
  // 0 both count as no average.
  expect(averages(row, "doubles")).toEqual({ grade: "AA", level: "Lv 21.8" });
  expect(averages(row, "singles")).toEqual({ grade: undefined, level: undefined });
});
