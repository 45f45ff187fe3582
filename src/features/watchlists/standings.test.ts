/*
 * Holds the order of players and the wording of their lines. The players are built from just the
 * standings that matter to a case, and most expectations name Doubles as the chosen board, so
 * ranks on the other two serve as the fallback.
 */
import type { WatchlistPlayer } from "@/api/records/watchlists";
import { hitLine, rankPlayers, standingLine } from "./standings";

const player = (standings: WatchlistPlayer["standings"], facts: Partial<WatchlistPlayer> = {}) => ({
  id: 1,
  standings,
  ...facts,
});
const at = (rank: number) => ({ rank });

// The names tell the reason for the place. "zoe" is entered before "adam", so their order shows
// the sort by name, while the two equal ones must keep the order they came in.
test("players stand by rank, then by their best rank elsewhere, then by name", () => {
  const players = Object.entries({
    zoe: null,
    "equal first": { singles: at(7) },
    adam: {},
    "only doubles": { doubles: at(2) },
    "total and doubles": { singles: null, overall: at(15), doubles: at(1) },
    late: { singles: at(400), overall: at(1) },
    "equal second": { singles: at(7) },
  }).map(([player_name, standings]) => player(standings, { player_name }));
  const order = (metric: "singles" | "overall") =>
    rankPlayers(players, metric)
      .map(({ player_name }) => player_name)
      .join();
  // After the singles ranks 7, 7 and 400 come the best other ranks, 1 and 2, then those without
  // any.
  expect(order("singles")).toBe(
    "equal first,equal second,late,total and doubles,only doubles,adam,zoe",
  );
  expect(order("overall")).toBe(
    "late,total and doubles,only doubles,equal first,equal second,adam,zoe",
  );
});

test.each([
  [
    player({ doubles: { rank: 120, pumbility: 16_901, prev_rank: 131, rank_delta: 11 } }),
    { figures: "#120 · 16,901.00", rise: 11 },
  ],
  [player({ doubles: { rank: 120, prev_rank: 0, rank_delta: 5 } }), { figures: "#120 · —" }],
  [
    player({ doubles: { rank: 0, pumbility: 9_000.5, source: "tavoro_sync" } }),
    { figures: "9,000.50", note: "their Tavoro sync · outside the Doubles top 1,000" },
  ],
  [
    player({ doubles: { pumbility: 9_000 } }),
    { figures: "9,000.00", note: "official · outside the Doubles top 1,000" },
  ],
  [
    player({ overall: at(3), singles: at(4) }),
    { note: "Not in the Doubles top 1,000 · ranked in Total & Singles" },
  ],
  [player({}, { over_board_charts: 1 }), { note: "Outside the top 1,000 · on 1 OVER chart" }],
  [player(null), { note: "No board placing yet" }],
])("%j is told as %j", (given, line) => {
  // toEqual treats an undefined rise like a missing one, which the case with a previous rank of 0
  // relies on.
  expect(standingLine(given, "doubles")).toEqual(line);
});

test("a search hit says where the player was found", () => {
  const hit = { name_key: "x" };
  expect(hitLine({ ...hit, best_rank: 7, pumbility: 17_000 })).toBe("#7 · 17,000.00");
  // A pumbility of 0 is left out, not written as "0.00".
  expect(hitLine({ ...hit, best_rank: 7, pumbility: 0 })).toBe("#7");
  expect(hitLine({ ...hit, is_local_user: true })).toBe("Tavoro player");
  expect(hitLine(hit)).toBe("On the OVER boards");
});
