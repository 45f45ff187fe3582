/*
 * Makes plays for the listed players on the three days of the event. Each player gets a shuffled
 * mix of new charts and improved scores, dealt out over one or two visits. Plays that would lie at
 * or after the start of the world are dropped at the end.
 */
import { ukWallToInstant } from "@/lib/time/venueClock";
import type { Account } from "./accounts.ts";
import { playOnce } from "./habits.ts";
import { findBests, type Plays, type WorldPlay } from "./plays.ts";
import type { Random } from "./random.ts";
import { completeResult, isPass } from "./scoring.ts";
import type { Songs } from "./songs/songs.ts";
import { minute } from "./time.ts";
import { cabinetNames } from "./venue/venue.ts";

export const openDay = { from: "2026-07-24", to: "2026-07-26" };

const saturday = "2026-07-25";

/** Some had played for years by then, others had hardly begun. None is of the rivals, whose charts are counted. */
const crowd =
  "otterly Ravi_P Siti.R zed.zed Indra_S pixelgran walnut nine_lives yuna.k mirae tobias";

/** What was played at the venue on its open day: charts that are new to the players, and better scores on known ones. */
export function playOpenDay(
  random: Random,
  accounts: readonly Account[],
  plays: Pick<Plays, "bests" | "of">,
  songs: Songs,
  start: number,
) {
  const begins = ukWallToInstant(openDay.from, 0, 0);
  return accounts
    .filter(({ username }) => crowd.split(" ").includes(username))
    .flatMap((player) => {
      // A missing or low level counts as 12, which allows charts with a strain between 7 and 13,
      // both excluded.
      const skill = Math.max(12, player.skill_level ?? 0);
      const ever = plays.bests(player.id);
      const fresh = songs.charts.filter(
        ({ id, mode, strain }) =>
          mode !== "CoOp" && !ever.has(id) && strain > skill - 5 && strain < skill + 1,
      );
      // Bests from before the event, so that the better scores improve on what was the best by
      // then.
      const earlier = findBests(plays.of(player.id).filter(({ at }) => at < begins));
      const known = [...earlier.values()].filter(
        ({ result }) => isPass(result) && result.score < 985_000,
      );
      // Closes a third of the gap to 1,000,000: 970,000 becomes 980,000.
      const better = random.sample(known, 5).map(({ chart, result: { score } }) => ({
        chart,
        result: completeResult(chart, { score: Math.ceil((2 * score + 1_000_000) / 3) }),
      }));
      const turns = [
        ...random.sample(fresh, random.int(6, 14)).map((chart) => ({ chart })),
        ...better,
      ];
      // Everybody comes on the Saturday, and some also on the day before or after.
      const again = random.pick([openDay.from, openDay.to]);
      const visits = [saturday, again].slice(0, random.int(1, 2)).map((day) => ({
        start: ukWallToInstant(day, random.int(11, 18), random.int(0, 59)),
        machine: random.pick(cabinetNames),
      }));
      return random.sample(turns, turns.length).map((turn, place): Omit<WorldPlay, "id"> => {
        // With two visits the turns alternate between them. This start is the visit's and hides
        // the world's, which the last filter uses.
        const { start, machine } = visits[place % visits.length] as (typeof visits)[0];
        const at = start + place * 4 * minute;
        const play = playOnce(random, { player, chart: turn.chart, at, skill, watch: 0 });
        // The turn comes last so that a better result replaces the one just played. New charts
        // carry no result and keep theirs.
        return { ...play, machine, ...turn };
      });
    })
    .filter(({ at }) => at < start);
}
