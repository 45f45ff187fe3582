/*
 * Pits the signs of a format against each other: a stored format beats a team battle, which beats
 * a gauntlet; broken or missing config means round robin.
 */
import type { Tournament } from "@/api/records/tournaments";
import { primaryFormatKey } from "./formats";

test.each<[string, Partial<Tournament>]>([
  ["pools", { primary_format: "pools", config: { engine: "team_battle" } }],
  ["team_battle", { config: { engine: "team_battle", gauntlet_enabled: true } }],
  ["gauntlet", { config: '{"gauntlet_enabled":true}' }],
  ["round_robin", { config: "{" }],
  ["round_robin", {}],
])("%s stands for %j", (format, facts) => {
  expect(primaryFormatKey({ id: 1, ...facts })).toBe(format);
});
