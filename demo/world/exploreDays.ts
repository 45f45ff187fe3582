/*
 * Makes extra days of plays for three accounts, returned without ids and not stored here. For each
 * day it looks for a free noon, turns charts into turns with the score or grade to tell, and dance
 * spreads these over the afternoon. Many turns are built from what the players have already
 * passed, so their earlier plays must be in place before the call.
 */
import { utcDayKey } from "@/lib/time/days";
import type { Account } from "./accounts.ts";
import { playOnce } from "./habits.ts";
import type { NewPlay, Plays, WorldPlay } from "./plays.ts";
import type { Random } from "./random.ts";
import { ratingOf } from "./rating.ts";
import { completeResult, isPass, type Result } from "./scoring.ts";
import type { Songs, StepChart } from "./songs/songs.ts";
import { day, hour, minute } from "./time.ts";

type Turn = Pick<NewPlay, "chart" | "replayUrl"> & { told: Partial<Result> };

/** What the accounts with few traces elsewhere add to the days: a long one, a lost one, a first one, one of co-op. */
export function playExploreDays(
  random: Random,
  accounts: readonly Account[],
  plays: Pick<Plays, "bests" | "of">,
  songs: Songs,
  start: number,
) {
  const byName = (name: string) => accounts.find(({ username }) => username === name) as Account;
  const busy = byName("twelve");
  const unlucky = byName("night.bus");
  const beginner = byName("brickfoot");

  /** The latest noon, from some days ago on, of a day without plays. */
  function freeNoon({ id }: Account, ago: number) {
    const taken = new Set(plays.of(id).map(({ at }) => utcDayKey(at)));
    // Cuts start down to midnight UTC, goes back and adds 12 hours; days with plays are then
    // skipped backwards. With ago at 2 and that day taken, it tries the third day back.
    let noon = start - (start % day) - ago * day + 12 * hour;
    while (taken.has(utcDayKey(noon))) noon -= day;
    return noon;
  }
  const passesOf = ({ id }: Account) =>
    [...plays.bests(id).values()]
      .filter(({ result }) => isPass(result))
      .sort((a, b) => ratingOf(b) - ratingOf(a));
  const dance = (player: Account, noon: number, turns: readonly Turn[], watch = 0) =>
    turns.map(({ chart, told, replayUrl }, place): Omit<WorldPlay, "id"> => {
      // Four minutes apart, the last of 40 turns comes 156 minutes after noon, well within the
      // same UTC day.
      const at = noon + place * 4 * minute;
      const play = playOnce(random, { player, chart, at, skill: 20, watch, broke: false });
      const machine = "Harbour Arcade";
      return { ...play, machine, replayUrl, result: completeResult(chart, told) };
    });

  const known = passesOf(busy);
  const best = known[0] as WorldPlay;
  const hard = songs.charts.filter(
    ({ id, mode, level }) =>
      mode !== "CoOp" && level === best.chart.level && !plays.bests(busy.id).has(id),
  );
  const unpictured = known.find(({ chart }) => !chart.song.jacket) ?? best;
  // Lowers the score by at least 400, so the repeat isn't an upscore unless told brings a score of
  // its own.
  const again = ({ chart, result: { score } }: WorldPlay, told: Partial<Result> = {}): Turn => ({
    chart,
    told: { score: score - random.int(400, 9_000), ...told },
  });
  // At most 7 + 9 + 5 + 19 = 40 turns, as many as are drawn. The 7 are charts without a best so
  // far; the 9 close a third of the gap to a million, so 970,000 becomes 980,000.
  const longDay = random.sample<Turn>(
    [
      ...hard
        .slice(0, 7)
        .map((chart) => ({ chart, told: { score: random.int(965_000, 985_000) } })),
      ...known
        .filter(({ result }) => result.score < 985_000)
        .slice(0, 9)
        .map(({ chart, result: { score } }) => ({
          chart,
          told: { score: score + Math.ceil((1_000_000 - score) / 3) },
        })),
      again(unpictured),
      again(best, { grade: "x_AA" }),
      again(best, { score: 0 }),
      again(best, { grade: "" }),
      { ...again(best), replayUrl: "https://www.youtube.com/watch?v=SkVqJ1SGeL0" },
      ...known.slice(20, 39).map((play) => again(play)),
    ],
    40,
  );
  // Scores of 0, save for the fourth, which keeps a lowered score and gets a grade of its own.
  const lost = passesOf(unlucky)
    .slice(0, 5)
    .map((play, place) => again(play, place === 3 ? { grade: "x_A" } : { score: 0 }));
  const coop = songs.charts.filter(({ mode }) => mode === "CoOp").slice(0, 4);
  const first = songs.charts.filter(({ mode, level }) => mode === "Double" && level === 21);
  const clear = (chart: StepChart): Turn => ({
    chart,
    told: { score: random.int(930_000, 990_000) },
  });
  return [
    ...dance(busy, freeNoon(busy, 2), longDay, 0.8),
    ...dance(busy, freeNoon(busy, 6), coop.map(clear)),
    ...dance(unlucky, freeNoon(unlucky, 1), lost),
    ...dance(beginner, freeNoon(beginner, 1), first.slice(0, 30).map(clear)),
  ];
}
