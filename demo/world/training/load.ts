import type {
  LoadHistoryDay,
  TrainingLoad,
  TrainingMode,
  TrainingModeProfile,
} from "@/api/records/training";
import type { DayKey } from "@/api/records/trainingPlans";
import { sum } from "@/lib/numbers";
import { dayIn } from "@/lib/time/days";
import type { Account } from "../accounts.ts";
import { piugameOf } from "../piugame.ts";
import { isPass } from "../scoring.ts";
import { day, serverTime } from "../time.ts";
import type { World } from "../world.ts";
import { comfortableLevel, likelyPass, predictGrades } from "./loadTarget.ts";
import { isIn, trainingModes } from "./modes.ts";
import { trainingPlansOf } from "./plan/plans.ts";
import { playDays } from "./playDays.ts";
import { loadOf } from "./playLoad.ts";

const numberOf = (date: DayKey) => Date.parse(date) / day;

/** How much of a new day goes into an average over this many days. */
const weightOf = (days: number) => 2 / (days + 1);
const [weekly, monthly] = [weightOf(7), weightOf(28)];

/** A player's smoothed figures at the end of each day, from the first play of a mode until today. */
function followDays(world: World, player: Account, mode: TrainingMode) {
  const { timezone } = trainingPlansOf(world).of(player).settings;
  const evenings = new Map(
    [...playDays(world, player, timezone)]
      .map(([date, plays]) => {
        const own = plays.filter(({ chart }) => isIn(mode, chart));
        return [numberOf(date), own] as const;
      })
      .filter(([, own]) => own.length),
  );
  const [today, start] = [numberOf(dayIn(timezone, Date.now())), Math.min(...evenings.keys())];
  let [form, base, clears] = [0, 0, 0];
  return Array.from({ length: Math.max(0, today - start + 1) }, (_, index) => {
    const played = evenings.get(start + index) ?? [];
    const load = sum(played.map(loadOf));
    form += (load - form) * weekly;
    base += (load - base) * monthly;
    clears += (played.filter(({ result }) => isPass(result)).length - clears) * monthly;
    return { form, base, clears, hasPlays: played.length > 0 };
  });
}

const tenth = (value: number) => Math.round(value * 10) / 10;

const loadPerClear = ({ base, clears }: { base: number; clears: number }) =>
  clears && tenth(base / clears);

/** A player's load per clear over the last weeks; 0 without a clear. */
export function averageLoad(world: World, player: Account, mode: TrainingMode) {
  const today = followDays(world, player, mode).at(-1);
  return today ? loadPerClear(today) : 0;
}

/** By the ratio that they begin at, in percent. */
const statuses = [
  [150, "Overclocked", "#f97316"],
  [100, "In The Zone", "#34d399"],
  [80, "Cruising", "#38bdf8"],
  [50, "Warming Up", "#fbbf24"],
  [0, "Cooling Down", "#60a5fa"],
] as const;

/** The ratio means something from the seventh play day on. */
const enoughDays = 7;

function statusOf(ratio: number, activeDays: number, hasPlayed: boolean) {
  if (!activeDays && hasPlayed) return ["Idle", "#94a3b8"] as const;
  if (activeDays < enoughDays) return ["Calibrating", "#a78bfa"] as const;
  const [, ...status] = statuses.find(([from]) => Math.round(ratio) >= from) ?? statuses[4];
  return status;
}

/** How a player's training in a mode stands today. */
export function profileOf(world: World, player: Account, mode: TrainingMode): TrainingModeProfile {
  const days = followDays(world, player, mode);
  const { form = 0, base = 0, clears = 0 } = days.at(-1) ?? {};
  const activeDays = days.slice(-56).filter(({ hasPlays }) => hasPlays).length;
  // The app rounds it once more: status and figure have to agree on 149.5.
  const ratio = base && tenth((form / base) * 100);
  const [status, color] = statusOf(ratio, activeDays, days.length > 0);
  return {
    training_status: status,
    training_color: color,
    training_ratio: base ? ratio : null,
    calibrating: status === "Calibrating",
    base_skill: tenth(base),
    current_form: tenth(form),
    play_days: activeDays,
    avg_play_load: loadPerClear({ base, clears }) || null,
    chronic_clear_count: tenth(clears * 7),
    comfortable_level: comfortableLevel(world, player, mode) || null,
    likely_pass: likelyPass(world, player, mode, ratio),
    grade_predictions: predictGrades(world, player, mode),
  };
}

/** How many days before the start the service had a fault: it has no figures for those. */
const faults = [15, 38, 39, 40];

function historyOf(world: World, player: Account): LoadHistoryDay[] {
  const known = trainingModes.map((mode) => [mode, followDays(world, player, mode)] as const);
  const sinceStart = Math.floor((Date.now() - world.start) / day);
  return Array.from({ length: 60 }, (_, index) => {
    const ago = 59 - index;
    const isMissing = faults.includes(ago - sinceStart);
    const entries = known.map(([mode, days]) => {
      const figures = isMissing ? undefined : days.at(-1 - ago);
      return [
        mode,
        figures ? { current_form: tenth(figures.form), base_skill: tenth(figures.base) } : null,
      ] as const;
    });
    return Object.fromEntries(entries);
  });
}

/** After this long without an import the figures may be wrong. */
const staleAfter = 3 * day;

export function trainingLoadOf(world: World, player: Account): TrainingLoad {
  const imported = piugameOf(world).loginOf(player)?.imported.values() ?? [];
  const syncedAt = Math.max(0, ...imported);
  return {
    ...Object.fromEntries(trainingModes.map((mode) => [mode, profileOf(world, player, mode)])),
    ewma_history: historyOf(world, player),
    sync_stale: Date.now() - syncedAt > staleAfter,
    last_synced_at: syncedAt ? serverTime(syncedAt) : null,
  };
}
