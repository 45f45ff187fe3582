import type { SetListChart } from "@/api/records/trainingPlans";
import { getScoreRank } from "@/kit/grade/grades";
import { fmtInt } from "@/kit/plan/vocabulary";
import type { Account } from "../../accounts.ts";
import { nextGradeAt } from "../../goalPicks.ts";
import type { WorldPlay } from "../../plays.ts";
import { type Random, takeTurns } from "../../random.ts";
import { isPass } from "../../scoring.ts";
import type { StepChart } from "../../songs/songs.ts";
import type { World } from "../../world.ts";
import { benchmarksOf, withBest } from "../benchmarkSets.ts";
import { modeKeyOf } from "../modes.ts";
import type { PlanLevels } from "./levels.ts";
import type { SetListChoice } from "./records.ts";
import { levelsFor, type Planned } from "./schedule.ts";

/** Whom a set list is for. */
type Dancer = { world: World; player: Account; levels: PlanLevels };

/** From an S on, nothing on a chart is hard any more. */
const comfortable = 970_000;

/** Why a chart would suit a session: it can get a better grade, be passed at last, or be kept clean. */
function reasonFor(best: WorldPlay | undefined) {
  if (!best) return { kind: "pass", reason: "You have never played it" };
  const { score } = best.result;
  if (!isPass(best.result)) return { kind: "pass", reason: "It beat you last time" };
  const next = nextGradeAt(score);
  if (next && (score < comfortable || next - score <= 12_000)) {
    const reason = `${fmtInt(next - score)} points from ${getScoreRank(next).label}`;
    return { kind: "grade", reason };
  }
  return { kind: "clean", reason: "Comfortable: keep it clean" };
}

/** Whether a chart has the mode and the level of a session. */
export function suits(chart: StepChart, planned: Planned, levels: PlanLevels) {
  const mode = modeKeyOf(chart);
  if (!mode || ![mode, "both"].includes(planned.mode)) return false;
  const { min, max } = levelsFor(planned.type, levels[mode]);
  return chart.level >= min && chart.level <= max;
}

/** "footswitch" is the catalogue's "foot-switch". */
const asksFor = ({ skills }: StepChart, wanted: readonly string[]) =>
  skills.some(({ slug }) => wanted.some((name) => slug.replace("-", "").startsWith(name)));

/** The charts to measure oneself on stay the same. Without a benchmark there is no list. */
const benchmarkList = (world: World, player: Account) =>
  (["single", "double"] as const)
    .flatMap((mode) => benchmarksOf(world).of(player, mode)?.charts ?? [])
    .map(({ id }): SetListChoice => ({ chart_id: id, reason: "One of your benchmark charts" }));

const listLength = 6;

/** Picks charts of different songs for a session, some for each reason. */
export function pickSetList(
  random: Random,
  { world, player, levels }: Dancer,
  planned: Planned,
  without: readonly unknown[] = [],
): SetListChoice[] {
  if (planned.type === "benchmark") return benchmarkList(world, player);
  const { songs, plays } = world;
  const bests = plays.bests(player.id);
  const out = new Set(without.map(Number));
  const suitable = songs.charts.filter(
    (chart) => !out.has(chart.id) && suits(chart, planned, levels),
  );
  const drills = suitable.filter((chart) => asksFor(chart, planned.skills ?? []));
  const bySong = Map.groupBy(drills.length >= listLength ? drills : suitable, ({ song }) => song);
  const candidates = [...bySong.values()].map((charts) => {
    const chart = random.pick(charts);
    return { chart_id: chart.id, ...reasonFor(bests.get(chart.id)) };
  });
  const byKind = ["grade", "pass", "clean"].map((wanted) =>
    candidates.filter(({ kind }) => kind === wanted),
  );
  return takeTurns(random, byKind, listLength).map(({ chart_id }) => ({ chart_id }));
}

/** A set list with the player's results as they are now. */
export const asSetList = (world: World, player: Account, picks: readonly SetListChoice[] = []) =>
  picks.flatMap(({ chart_id, reason }): SetListChart[] => {
    const chart = world.songs.chart(chart_id);
    if (!chart) return [];
    const present = reasonFor(world.plays.bests(player.id).get(chart.id)).reason;
    return [{ ...withBest(world, player, chart), reason: reason ?? present }];
  });
