/*
 * Builds a chart's board from two sources: the players' bests, placed by boardPlace, and invented
 * strangers for the scores of the ladder. Both are merged and sorted by rank, then by score.
 */
import { getScoreRank } from "@/kit/grade/grades";
import { boardPlace, ladderOf } from "./boardPlace.ts";
import { createRandom, type Random } from "./random.ts";
import type { StepChart } from "./songs.ts";
import type { World } from "./world.ts";

export type BoardEntry = {
  rank: number;
  name: string;
  avatar: string;
  score: number;
  grade: string;
};

const syllables = "KA MI RO ZEN TO LU NA VI SHO REX AN DO YU KI BEA RIN NO VA HEX ON".split(" ");

const createName = (random: Random) =>
  random.sample(syllables, random.int(2, 3)).join("") +
  (random.chance(0.3) ? random.int(1, 99) : "");

/** The public board of a chart. The app's players stand where their scores put them, strangers on all other places. */
export function boardOf({ plays }: World, chart: StepChart): BoardEntry[] {
  const players = new Set(plays.on(chart.id).map(({ player }) => player));
  const known = [...players].flatMap(({ id, username, avatar }): BoardEntry[] => {
    const best = plays.bests(id).get(chart.id);
    // A place of 0 means that the score isn't on the board, and the player is left out.
    const rank = best ? boardPlace(best) : 0;
    if (!best || !rank) return [];
    const { score, grade } = best.result;
    return [{ rank, name: username.toUpperCase(), avatar: avatar ?? "", score, grade }];
  });
  const taken = new Set(known.map(({ rank }) => rank));
  // Seeded by the chart, so that its strangers keep their names from one call to the next.
  const random = createRandom(`players ${chart.id}`);
  const ladder = ladderOf(chart);
  // Strangers are made for all places before the taken ones are removed, so a player's new place
  // doesn't rename the others. If two players share place 5 of 100, 99 strangers remain and the
  // last is cut.
  const strangers = ladder
    .map((score, index): BoardEntry => {
      const name = createName(random);
      const avatar = random.chance(0.8) ? `/pictures/avatar/${name}.svg` : "";
      return { rank: index + 1, name, avatar, score, grade: getScoreRank(score).label };
    })
    .filter(({ rank }) => !taken.has(rank))
    // Two players may share a place.
    .slice(0, Math.max(0, ladder.length - known.length));
  return [...known, ...strangers].sort((a, b) => a.rank - b.rank || b.score - a.score);
}
