import { truncate2 } from "@/kit/grade/pumbility";
import { sum } from "@/lib/numbers";
import type { Account } from "./accounts.ts";
import { fromPlays } from "./kept.ts";
import type { Plays, Progress, WorldPlay } from "./plays.ts";
import { ratedCharts, ratingOf } from "./rating.ts";
import { isPass } from "./scoring.ts";

/** What a play did for its player. */
export type Deed = Pick<Progress, "before"> & {
  /** By how much the rating rose. A clear that fills a free place among the rated charts is told apart. */
  gain: number;
  isRated: boolean;
};

/** The plays that became their player's best passes, oldest first. */
function findDeeds(plays: readonly WorldPlay[]) {
  const bests = new Map<number, WorldPlay>();
  const deeds = new Map<WorldPlay, Deed>();
  let rated: number[] = [];
  for (const play of plays) {
    const { chart, result } = play;
    const before = bests.get(chart.id);
    if (!isPass(result) || (before && before.result.score >= result.score)) continue;
    bests.set(chart.id, play);
    const rating = ratingOf(play);
    if (rated.length === ratedCharts && rating <= (rated.at(-1) ?? 0)) {
      deeds.set(play, { before, gain: 0, isRated: false });
      continue;
    }
    const earlier = rated;
    const replaced = before ? rated.indexOf(ratingOf(before)) : -1;
    rated = [...rated.filter((_, place) => place !== replaced), rating]
      .filter(Boolean)
      .sort((a, b) => b - a)
      .slice(0, ratedCharts);
    const isFilling = rated.length > earlier.length;
    const gain = isFilling ? 0 : truncate2(sum(rated) - sum(earlier));
    deeds.set(play, { before, gain, isRated: isFilling || gain > 0 });
  }
  return deeds;
}

const found = fromPlays(() => new Map<Account, ReadonlyMap<WorldPlay, Deed>>());

export function deedsOf(plays: Plays, player: Account) {
  const deeds = found(plays).get(player) ?? findDeeds(plays.of(player.id));
  found(plays).set(player, deeds);
  return deeds;
}
