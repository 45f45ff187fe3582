/*
 * Checks the texts for weeks, tournaments and duels, above all that missing parts leave no stray
 * separators.
 */
import { dateAndSongs, phaseAndDate, placings, sides } from "./labels";

test("a week tells the placings that there are", () => {
  const week_key = "2026-W09";
  expect(
    placings({ week_key, overall: { rank: 3, points: 1234 }, singles: null, doubles: { rank: 5 } }),
  ).toBe("#3 overall · 1,234 pts · Doubles #5");
  expect(placings({ week_key, overall: { points: 5 }, singles: {} } as never)).toBe("5 pts");
  expect(placings({ week_key, overall: null })).toBe("Participated");
});

test("tournaments and duels with gaps", () => {
  const tournament = { id: 1, tournament_phase: "", tournament_date: "2026-03-04" };
  // The empty phase is skipped together with its dot.
  expect(phaseAndDate({ tournament })).toBe("Mar 4, 2026");
  // The empty username gives way to `player1_name`; the other side has neither name and becomes
  // "?".
  expect(sides({ duel: { id: 1, creator_username: "", player1_name: "mina" } })).toBe("mina vs ?");
  expect(dateAndSongs({ duel: { id: 1, created_at: "2026-03-04" }, songs: [{}] })).toBe(
    "Mar 4, 2026 · 1 song",
  );
});
