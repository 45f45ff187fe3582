import type { NewListItem } from "@/api/records/lists";
import type { Account } from "../accounts.ts";
import { createIds } from "../ids.ts";
import { kept } from "../kept.ts";
import { findBests } from "../plays.ts";
import { createRandom } from "../random.ts";
import { isPass, reaches } from "../scoring.ts";
import { day, minute, serverTime } from "../time.ts";
import type { World } from "../world.ts";
import type { StepChart } from "./songs.ts";

export type ListedChart = NewListItem & { id: number };

export type WorldList = {
  id: number;
  owner: Account;
  name: string;
  createdAt: string;
  /** In the owner's order. Replaced by each change, since shared lists keep the charts as they were. */
  items: readonly ListedChart[];
};

/** How far a player has come with a chart since it was added to the list. */
export function progressOn({ plays }: World, { id }: Account, chart: NewListItem) {
  const own = plays.on(chart.chartId).filter(({ player }) => player.id === id);
  const since = own.filter(({ at }) => at >= chart.addedAt);
  const passes = since.filter(({ result }) => isPass(result));
  const isStillPassed = !since.length && own.some(({ result }) => isPass(result));
  return {
    attempts: since.length,
    passesSinceAdded: passes.length,
    isComplete:
      chart.target === "PASS"
        ? passes.length > 0 || isStillPassed
        : passes.some(({ result }) => reaches(result, chart.target)),
  };
}

/** A chart as the player would have added it then, for its next target. */
export function chartAsAdded(
  { plays }: World,
  player: Account,
  chart: StepChart,
  target: string,
  addedAt: number,
): NewListItem {
  const earlier = plays.on(chart.id).filter((play) => play.player === player && play.at < addedAt);
  const best = findBests(earlier).get(chart.id)?.result;
  return {
    chartId: chart.id,
    songTitle: chart.song.title,
    artist: chart.song.artist,
    mode: chart.mode,
    level: chart.level,
    jacketUrl: chart.song.jacket,
    originalScore: best?.score ?? 0,
    originalGrade: best?.grade ?? "",
    hadPass: !!best && isPass(best),
    target,
    addedAt,
  };
}

type Plan = { name: string; count: number; daysAgo: number; mode?: string; hardest?: number };

const plans: readonly Plan[] = [
  { name: "Warm-up", count: 7, daysAgo: 64, mode: "Single", hardest: 11 },
  { name: "Friday doubles", count: 12, daysAgo: 27, mode: "Double" },
  { name: "One day…", count: 1, daysAgo: 300 },
  { name: "Before the summer tournament", count: 40, daysAgo: 120 },
  {
    name: "Everything that still has a miss in it, the worst miss first",
    count: 3,
    daysAgo: 90,
  },
  { name: "새벽 연습", count: 0, daysAgo: 200 },
];

const targets = ["PASS", "PASS", "AA+", "A", "PASS", "SSS+", "AAA", "S"];

/**
 * The first player's lists: half of their charts have been played since, some of them in vain, a quarter only before, the
 * others hardly.
 */
function planCharts(world: World, owner: Account, { count, daysAgo, mode, hardest = 28 }: Plan) {
  const random = createRandom(count);
  const since = world.start - daysAgo * day;
  const fits = (chart: StepChart) => (!mode || chart.mode === mode) && chart.level <= hardest;
  const own = world.plays.of(owner.id).filter(({ chart }) => fits(chart));
  const recent = new Set(own.filter(({ at }) => at > since).map(({ chart }) => chart));
  const earlier = new Set(own.map(({ chart }) => chart)).difference(recent);
  const passed = own.filter(({ at, result }) => at > since && isPass(result));
  const lost = recent.difference(new Set(passed.map(({ chart }) => chart)));
  const known = [
    ...[...lost].slice(0, count / 8),
    ...random.sample([...recent.difference(lost)], count / 2 - count / 8),
    ...random.sample([...earlier], count / 4),
  ];
  const others = world.songs.charts.filter((chart) => fits(chart) && !known.includes(chart));
  return random
    .sample([...known, ...random.sample(others, count - known.length)], count)
    .map((chart, place) => {
      const target = lost.has(chart) ? "PASS" : (targets[place % targets.length] as string);
      return chartAsAdded(world, owner, chart, target, since + place * minute);
    });
}

export const songListsOf = kept((world) => {
  const nextId = createIds("song list");
  const nextItem = createIds("listed chart");
  const all: WorldList[] = [];

  /** Leaves out what the list holds already. */
  const add = (list: WorldList, charts: readonly NewListItem[]) => {
    const items = new Map(list.items.map((item) => [item.chartId, item]));
    for (const chart of charts) {
      if (items.has(chart.chartId)) continue;
      // The clock of a phone may be ahead, which would hide the next plays.
      const addedAt = Math.min(chart.addedAt, Date.now());
      items.set(chart.chartId, { ...chart, addedAt, id: nextItem() });
    }
    list.items = [...items.values()];
  };

  const create = (
    owner: Account,
    name: string,
    charts: readonly NewListItem[] = [],
    at = Date.now(),
  ) => {
    const list: WorldList = { id: nextId(), owner, name, createdAt: serverTime(at), items: [] };
    add(list, charts);
    all.push(list);
    return list;
  };

  const [owner] = world.players as [Account];
  for (const plan of plans) {
    const charts = planCharts(world, owner, plan);
    create(owner, plan.name, charts, world.start - plan.daysAgo * day);
  }
  /** Shared long ago, whatever has become of it since. */
  const [warmUp] = all;
  return { all, create, add, warmUp };
});
