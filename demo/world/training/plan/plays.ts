import type { SessionType } from "@/api/records/trainingPlans";
import { presetDays } from "@/features/training/setup/week";
import { SESSION_META } from "@/kit/plan/vocabulary";
import { addDays, weekdayOf } from "@/lib/time/days";
import { ukTodayKey, ukWallToInstant } from "@/lib/time/venueClock";
import type { Account } from "../../accounts.ts";
import { playOnce } from "../../habits.ts";
import type { Plays, WorldPlay } from "../../plays.ts";
import { createRandom } from "../../random.ts";
import { completeResult, isPass } from "../../scoring.ts";
import { minute } from "../../time.ts";
import { cabinets } from "../../venue/venue.ts";
import { planPresets } from "./presets.ts";

/** The first player's week. On whatever weekday the stand-in starts, she trains on that day and the next. */
export function firstWeek(now: number) {
  const today = ukTodayKey(now);
  const days = [0, 1, 3, 4, 6].map((ahead) => weekdayOf(addDays(today, ahead))).sort();
  return {
    today,
    // The Monday of the week before the last one.
    startsOn: addDays(today, -14 - ((weekdayOf(today) + 6) % 7)),
    days,
    sessions: presetDays(planPresets[1], days, 90),
  };
}

type Evening = {
  /** Otherwise as many as fit into the time planned. */
  plays?: number;
  /** Otherwise the session that was planned. */
  type?: SessionType | "other";
  /** The feet get heavy. */
  tires?: boolean;
  /** The watch lay at home. */
  noWatch?: boolean;
  machine?: string;
};

/** How she has followed her plan, by days ago. Her other evenings come on top. */
const evenings: Readonly<Record<number, Evening>> = {
  20: {},
  18: {},
  17: {},
  15: {},
  14: {},
  13: { type: "easy", machine: "Harbour Arcade" },
  11: { plays: 7, noWatch: true },
  7: { type: "other" },
  6: {},
  5: { type: "easy", plays: 3 },
  4: { tires: true },
  3: {},
  1: {},
};

const levels: Partial<Record<SessionType, readonly [lowest: number, highest: number]>> = {
  easy: [9, 14],
  technique: [10, 15],
  steady: [15, 16],
  long: [15, 16],
  threshold: [16, 18],
  vo2max: [19, 20],
};

/** Charts that she knows, played a little worse than at her best: training changes no ranking. */
export function playTraining(player: Account, plays: Plays, now: number) {
  const random = createRandom("training");
  const { today, startsOn, sessions } = firstWeek(now);
  const passes = [...plays.bests(player.id).values()].filter(
    ({ chart, result }) => chart.mode !== "CoOp" && isPass(result),
  );
  return Object.entries(evenings).flatMap(([ago, evening]) => {
    const date = addDays(today, -Number(ago));
    if (date < startsOn) return [];
    const planned = sessions[weekdayOf(date)] ?? { type: "rest", minutes: 0 };
    const other = SESSION_META[planned.type].hard ? "easy" : "vo2max";
    const type = evening.type === "other" ? other : (evening.type ?? planned.type);
    const [lowest, highest] = levels[type] ?? [1, 28];
    const fitting = passes.filter(({ chart: { level } }) => level >= lowest && level <= highest);
    const count = evening.plays ?? Math.round(planned.minutes / 3.75);
    const start = ukWallToInstant(date, 17, (Number(ago) * 43) % 150);
    return random.sample(fitting, count).map(({ chart, result }, turn): Omit<WorldPlay, "id"> => {
      const tired = evening.tires ? (280_000 * turn) / count : 0;
      const at = start + turn * 4 * minute;
      return {
        ...playOnce(random, { player, chart, at, skill: 21, watch: evening.noWatch ? 0 : 1 }),
        machine: evening.machine ?? cabinets[0].name,
        result: completeResult(chart, {
          // Above her level she doesn't pass all of them.
          is_stage_break: chart.level > 18 && turn % 3 === 1,
          score: Math.round(result.score * 0.99 - random.int(100, 3_000) - tired),
        }),
        replayUrl: undefined,
      };
    });
  });
}
