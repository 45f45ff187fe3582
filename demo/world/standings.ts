import type { ScoutAttribute } from "@/api/records/standings";
import { clamp, sum } from "@/lib/numbers";
import type { Account } from "./accounts.ts";
import { fromPlays } from "./kept.ts";
import type { WorldPlay } from "./plays.ts";
import { isAtHome, isPass } from "./scoring.ts";
import type { StepChart } from "./songs/songs.ts";
import { day } from "./time.ts";
import type { World } from "./world.ts";

const average = (values: readonly number[]) => (values.length ? sum(values) / values.length : 0);

/** Everybody's best passes by mode and level, such as "Single 18", and then by player. */
export const clearsOf = fromPlays((plays) => {
  const players = new Set(plays.all.map(({ player }) => player));
  const clears = [...players]
    .flatMap(({ id }) => [...plays.bests(id).values()])
    .filter(({ result }) => isPass(result));
  const levels = Map.groupBy(clears, ({ chart }) => `${chart.mode} ${chart.level}`);
  return new Map(
    [...levels].map(([level, own]) => [level, Map.groupBy(own, ({ player }) => player)]),
  );
});

/** A player's best passes at a level of a mode, such as "Single". */
export const clearsAt = ({ plays }: World, player: Account, mode: string, level: number) =>
  clearsOf(plays).get(`${mode} ${level}`)?.get(player) ?? [];

/** The highest level at which a player is at home; 0 if there is none. */
export function competitiveLevel(world: World, player: Account, mode: string) {
  for (let level = 28; level > 0; level--) {
    const clears = clearsAt(world, player, mode, level);
    if (!clears.length) continue;
    const charts = world.songs.charts.filter(
      (chart) => chart.mode === mode && chart.level === level,
    );
    if (isAtHome(clears, charts.length)) return level;
  }
  return 0;
}

/** What a chart asks for, by its skills. */
const asksFor: Record<ScoutAttribute, readonly string[]> = {
  speed: ["runs", "bracket_runs", "drills", "jacks", "speed_change"],
  stamina: ["long-runs", "stamina", "jumps", "triples", "holds"],
  mobility: ["twists", "crossovers", "side_switch", "spins", "splits", "gallops", "staircases"],
  tech: ["brackets", "hands", "quads", "foot-switch", "hold_steps", "slow-part", "rhythm"],
};

/** How well somebody plays: a level of 24 with a perfect score would be 100. */
const strengthOf = (clears: readonly WorldPlay[]) => {
  const strengths = clears
    .map(({ chart, result }) => chart.strain * (result.score / 1_000_000) ** 3)
    .sort((a, b) => b - a);
  return (average(strengths.slice(0, 12)) / 24) * 100;
};

/** The scores of a scouting report, from 0 to 100, and the skills that the player is best at. */
export function strengths(
  world: World,
  { id }: Account,
  counts: (chart: StepChart) => boolean = () => true,
) {
  const clears = [...world.plays.bests(id).values()].filter(
    ({ chart, result }) => isPass(result) && counts(chart),
  );
  const of = (accepts: (play: WorldPlay) => boolean) => strengthOf(clears.filter(accepts));
  const overall = strengthOf(clears);
  const asked = Object.entries(asksFor).map(([name, skills]) => {
    const own = of(({ chart }) => chart.skills.some(({ slug }) => skills.includes(slug)));
    return [name, own] as const;
  });
  const usual = average(asked.map(([, own]) => own));
  const skills = new Map(
    clears.flatMap(({ chart }) => chart.skills.map(({ slug, name }) => [slug, name] as const)),
  );
  return {
    overall,
    singles: of(({ chart }) => chart.mode === "Single"),
    doubles: of(({ chart }) => chart.mode === "Double"),
    // Exaggerated: the averages over many charts hardly differ.
    attributes: Object.fromEntries(
      asked.map(([name, own]) => [name, clamp(overall - 5 + (own - usual) * 10, 0, 100)]),
    ),
    specialties: [...skills]
      .map(([slug, name]) => ({
        name,
        strength: of(({ chart }) => chart.skills.some((skill) => skill.slug === slug)),
      }))
      .sort((a, b) => b.strength - a.strength)
      .slice(0, 5)
      .map(({ name }) => name),
  };
}

/** On how many days of a week somebody plays, over the last eight weeks. */
export function activeDaysPerWeek(world: World, { id }: Account, now = Date.now()) {
  const recent = world.plays.of(id).filter(({ at }) => at > now - 56 * day);
  return new Set(recent.map(({ at }) => Math.floor(at / day))).size / 8;
}
