/*
 * Makes up plays of the week's challenge chart, which is also the chart of the first song of the
 * week. Both sides get it from the same function, so picks and plays agree.
 */
import type { Account } from "../accounts.ts";
import { elsewhere, popularCharts } from "../habits.ts";
import type { Plays, WorldPlay } from "../plays.ts";
import type { Random } from "../random.ts";
import { completeResult, isPass } from "../scoring.ts";
import { day, whenAwake } from "../time.ts";
import type { Songs, StepChart } from "./songs.ts";

/**
 * Day 0 of Unix time was a Thursday, so the first Monday was day 4. For day 13, (13 - 4) % 7 gives
 * 2 days: a Wednesday. Weeks begin at midnight UTC.
 */
export const sinceMonday = (start: number) => (start - 4 * day) % (7 * day);

/** The chart of the first song of the week. */
export const challengeChart = (songs: Songs) => popularCharts(songs)[1] as StepChart;

/** The others' plays since Monday, below their bests: no other figures of theirs change. */
export function playWeekChallenge(
  random: Random,
  players: readonly Account[],
  plays: Pick<Plays, "bests">,
  songs: Songs,
  now: number,
) {
  const chart = challengeChart(songs);
  return players
    .slice(1)
    .flatMap(({ id }) => plays.bests(id).get(chart.id) ?? [])
    .filter(({ result }) => isPass(result))
    .flatMap(({ player, result: { score } }) =>
      Array.from({ length: random.int(1, 3) }, (): Omit<WorldPlay, "id"> => {
        // `whenAwake` moves a time only within its UTC day, so the play can't slip into the
        // previous week.
        const at = whenAwake(now - random.next() * sinceMonday(now), now);
        const result = completeResult(chart, { score: score - random.int(1, 20_000) });
        return { player, chart, at, machine: elsewhere, result };
      }),
    );
}
