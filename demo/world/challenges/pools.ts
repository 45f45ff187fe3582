import { signIns } from "../accounts.ts";
import type { Plays } from "../plays.ts";
import { createRandom } from "../random.ts";
import { ratingOf } from "../rating.ts";
import { isPass } from "../scoring.ts";
import type { Songs, StepChart } from "../songs/songs.ts";
import { mondayOf, week, weekKeyOf } from "../weeks.ts";

/** Singles and doubles, and co-op. */
export type Division = "main" | "coop";

/** The charts of one week, the easiest first. */
export type Pool = Record<Division, readonly StepChart[]> & {
  /** Everybody takes part. Other weeks are there for what is rare. */
  isBusy: boolean;
  isCancelled: boolean;
};

const isInDivision: Record<Division, (chart: StepChart) => boolean> = {
  main: ({ mode, level }) => ["Single", "Double"].includes(mode) && level >= 9 && level <= 24,
  coop: ({ mode, level }) => mode === "CoOp" && level === 2,
};

/** How many weeks there were before the stand-in started. */
export const pastWeeks = 11;

const busy = { main: 24, coop: 5 };

/** How many charts the rare weeks have, by how many weeks ago they were. */
const rare: Readonly<Record<number, Record<Division, number>>> = {
  5: { main: 1, coop: 0 },
  [pastWeeks]: { main: 0, coop: 0 },
};

/** In this week nobody played any of the charts. */
const forgotten = 8;

/** Chooses the charts of each week. Half of them are some that were played in it anyway, so that it has scores. */
export function createPools({ charts }: Songs, plays: Plays, start: number) {
  const pools = new Map<number, Pool>();
  const playedIn = Map.groupBy(plays.all, ({ at }) => mondayOf(at));

  const choose = (monday: number): Pool => {
    const age = (mondayOf(start) - monday) / week;
    const sizes = rare[age] ?? busy;
    const played = playedIn.get(monday) ?? [];
    const isOwn = ({ player }: (typeof played)[number]) => player.username === signIns.player;
    // First those of the account for trying out the app.
    const passed = played
      .filter(({ result }) => isPass(result) && age !== forgotten)
      .sort((a, b) => Number(isOwn(b)) - Number(isOwn(a)) || ratingOf(b) - ratingOf(a))
      .map(({ chart }) => chart);
    const draw = (division: Division) => {
      const size = sizes[division];
      const known = new Set(passed.filter(isInDivision[division]));
      const chosen = [...known].slice(0, Math.ceil(size / 2));
      const others = new Set(charts.filter(isInDivision[division]));
      for (const { chart } of played) others.delete(chart);
      const random = createRandom(weekKeyOf(monday) + division);
      return [...chosen, ...random.sample([...others], size - chosen.length)].sort(
        (a, b) => a.level - b.level,
      );
    };
    return {
      main: draw("main"),
      coop: draw("coop"),
      isBusy: sizes === busy && age !== forgotten,
      isCancelled: !sizes.main,
    };
  };

  return (monday: number) => {
    const pool = pools.get(monday) ?? choose(monday);
    pools.set(monday, pool);
    return pool;
  };
}

export type Pools = ReturnType<typeof createPools>;
