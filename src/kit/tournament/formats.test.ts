import type { Tournament } from "@/api/records/tournaments";
import { primaryFormatKey } from "./formats";
import { freshPhaseDraft } from "./phaseDraft";
import { formatTournamentDate, tournamentStatusLabel } from "./status";

test.each<[string, Partial<Tournament>]>([
  ["pools", { primary_format: "pools", config: { engine: "team_battle" } }],
  ["team_battle", { config: { engine: "team_battle", gauntlet_enabled: true } }],
  ["gauntlet", { config: '{"gauntlet_enabled":true}' }],
  ["round_robin", { config: "{" }],
  ["round_robin", {}],
])("%s stands for %j", (format, facts) => {
  expect(primaryFormatKey({ id: 1, ...facts })).toBe(format);
});

test("a draft's rules are its own", () => {
  const levels = () => freshPhaseDraft("single_elim").config.round_levels;
  levels()?.pop();
  expect(levels()).toHaveLength(3);
});

test("status and date", () => {
  expect(["completed", "SETUP", "POOLS", null].map(tournamentStatusLabel)).toEqual([
    "Completed",
    "Setup",
    "Active",
    "Active",
  ]);
  expect([" 2025-03-05 ", "2025-02-30", "soon ", "  "].map(formatTournamentDate)).toEqual([
    "Mar 5, 2025",
    "Mar 2, 2025",
    "soon",
    "",
  ]);
});
