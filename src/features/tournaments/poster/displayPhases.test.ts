/*
 * Fixes the wording the poster gives to a phase's rules and to who goes on, and the phases that
 * stand in for a tournament without any. Tables pair settings with the expected text. The last
 * test also sends the phases it built through getPhaseRules, so the building and the wording are
 * checked together.
 */
import { PHASE_DEFAULT_CONFIGS, type PhaseFormat } from "@/kit/tournament/formats";
import { buildDisplayPhases, getAdvancementLabel, getPhaseRules } from "./displayPhases";

const dealt = ["5 cards drawn", "1 veto", "Best of 3"];

test.each<[PhaseFormat, string[]]>([
  ["round_robin", dealt],
  ["pools", [...dealt, "4 pools"]],
  ["gauntlet", ["Lv 19 → Lv 24-25", "Mixed singles/doubles", "5 cards, 1 veto each, Bo3"]],
  ["b15", ["60 min session", "Best 15 rating-point scores"]],
])("the usual rules of %s", (format, rules) => {
  expect(getPhaseRules({ format, config: PHASE_DEFAULT_CONFIGS[format] })).toEqual(rules);
});

test("vetoes are told when there are none, other rules aren’t", () => {
  // NaN counts as no setting, so no pools are told, and 0 cards are left out as well.
  const config = { cards_per_draw: 0, vetoes_per_player: 0, rounds: 1, pool_count: Number.NaN };
  expect(getPhaseRules({ format: "pools", config })).toEqual(["0 vetoes", "1 round"]);
});

test.each([
  [{}, "Lv 19 → Lv 24-25"],
  [{ final_level: 28 }, "Lv 19 → Lv 28"],
  [{ final_level: 27 }, "Lv 19 → Lv 27-28"],
  [{ final_level: 22, final_level_max: 22 }, "Lv 19 → Lv 22"],
  [{ start_single_level: 15, final_single_level: 21 }, "Lv 15 → Lv 20-21"],
])("a gauntlet with %j climbs %s", (config, levels) => {
  // The levels come first only because these settings have no rounds, pools or minutes, whose
  // rules would stand before them.
  expect(getPhaseRules({ format: "gauntlet", config })[0]).toBe(levels);
});

test.each([
  [undefined, undefined],
  [{ type: "all" }, undefined],
  [{ type: "top_n" }, "Top ? advance"],
  [{ type: "per_pool_top_n", count: 2 }, "Top 2 per pool advance"],
  [{ type: "threshold", threshold: 10 }, "10+ points advance"],
])("%j: %s", (advancement, label) => {
  expect(getAdvancementLabel({ advancement })).toBe(label);
});

test("a tournament without phases is described by its own settings", () => {
  expect(buildDisplayPhases({ config: "{" }, [])).toMatchObject([
    { name: "Round Robin", config: { rounds: 3 } },
  ]);
  expect(buildDisplayPhases({ config: { engine: "team_battle" } }, [])).toEqual([
    { format: "team_battle", name: "Team Battle", config: {} },
  ]);
  // The best of 5 belongs to the round robin alone. The gauntlet reads gauntlet_best_of, which is
  // missing here, so it stays at Bo3.
  const config = JSON.stringify({ gauntlet_enabled: 1, best_of: 5, final_single_level: 23 });
  const phases = buildDisplayPhases({ config, total_rounds: 4 }, []);
  expect(phases.map(getPhaseRules)).toEqual([
    ["Best of 5", "4 rounds"],
    ["Lv 19 → Lv 22-23", "Mixed singles/doubles", "5 cards, 1 veto each, Bo3"],
  ]);
});
