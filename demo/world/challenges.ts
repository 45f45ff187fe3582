import { kept } from "./kept.ts";
import type { Plays, WorldPlay } from "./plays.ts";
import { createRandom } from "./random.ts";
import { isPass } from "./scoring.ts";
import type { StepChart } from "./songs.ts";
import { day } from "./time.ts";
import { rank, standings, type WeeklyPlay, weekKeyOf, weeksOf } from "./weeks.ts";
import type { World } from "./world.ts";

/** Singles and doubles, and co-op. */
export type Division = "main" | "coop";

const isCoop = ({ mode }: StepChart) => mode === "CoOp";
const isMain = ({ mode, level }: StepChart) =>
  (mode === "Single" || mode === "Double") && level >= 10;

/** Co-op charts have no rating: a perfect score is worth 100. */
const coopPoints = ({ result }: Pick<WorldPlay, "result">) => result.score / 10_000;

/** The plays that count in a division if all its charts are in the week. Best first. */
function playsIn(plays: Plays, weekKey: string, division: Division): readonly WeeklyPlay[] {
  if (division === "main") return weeksOf(plays).week(weekKey);
  const passes = plays.all.filter(
    ({ chart, result, at }) => isCoop(chart) && isPass(result) && weekKeyOf(at) === weekKey,
  );
  return rank(passes, coopPoints);
}

/**
 * The charts of each week, the easiest first. Those of past weeks are what was played in them, as posts in the feed tell
 * of it; a week that has just begun is filled up by chance. New plays change nothing.
 */
const poolsOf = kept(({ songs, plays }) => {
  const choose = (weekKey: string, division: Division, size: number) => {
    const played = new Set(playsIn(plays.start, weekKey, division).map(({ play }) => play.chart));
    const others = songs.charts.filter(
      (chart) => (division === "coop" ? isCoop : isMain)(chart) && !played.has(chart),
    );
    const more = createRandom(weekKey + division).sample(others, size - played.size);
    return new Set([...played, ...more].sort((a, b) => a.level - b.level));
  };
  const pools = new Map<string, Record<Division, ReadonlySet<StepChart>>>();
  return (weekKey: string) => {
    const pool = pools.get(weekKey) ?? {
      main: choose(weekKey, "main", 60),
      coop: choose(weekKey, "coop", 6),
    };
    pools.set(weekKey, pool);
    return pool;
  };
});

/** When a week begins, from its key. The first week of a year is the one with 4 January. */
function weekStart(weekKey: string) {
  const [year = 0, week = 0] = weekKey.split("-W").map(Number);
  const fourth = new Date(Date.UTC(year, 0, 4));
  const monday = fourth.getTime() - ((fourth.getUTCDay() + 6) % 7) * day;
  return monday + (week - 1) * 7 * day;
}

/** One week of the weekly challenge: its charts and the plays that count. */
export function challengeOf(world: World, weekKey = weekKeyOf(Date.now())) {
  const charts = poolsOf(world)(weekKey);
  const counted = (division: Division) =>
    playsIn(world.plays, weekKey, division).filter(({ play }) => charts[division].has(play.chart));
  const starts = weekStart(weekKey);
  return {
    weekKey,
    starts,
    ends: starts + 7 * day,
    charts,
    plays: { main: counted("main"), coop: counted("coop") },
  };
}

export type Challenge = ReturnType<typeof challengeOf>;

const inFamily =
  (family: string) =>
  ({ play }: WeeklyPlay) =>
    !!play.player.skill_title?.startsWith(family);

const categories: Record<string, (play: WeeklyPlay) => boolean> = {
  overall: () => true,
  singles: ({ play }) => play.chart.mode === "Single",
  doubles: ({ play }) => play.chart.mode === "Double",
  advanced: inFamily("Advanced"),
  intermediate: inFamily("Intermediate"),
};

/** The best three of those plays' players. */
export const podiumOf = (plays: readonly WeeklyPlay[]) =>
  standings(plays)
    .slice(0, 3)
    .map((standing, index) => ({ ...standing, rank: index + 1 }));

/** The podium of each category. */
export const awardsOf = ({ plays }: Challenge) =>
  [
    ...Object.entries(categories).map(([category, counts]) => {
      return { category, podium: podiumOf(plays.main.filter(counts)) };
    }),
    { category: "coop", podium: podiumOf(plays.coop) },
  ].flatMap(({ category, podium }) => podium.map((place) => ({ ...place, category })));
