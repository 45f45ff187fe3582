import type { StepChart } from "../songs/songs.ts";
import type { World } from "../world.ts";
import { boardPlace, ladderOf } from "./place.ts";

type BoardEntry = {
  rank: number;
  name: string;
  avatar: string;
  score: number;
  grade: string;
};

/** The public board of a chart. The app's players stand where their scores put them, strangers on all other places. */
export function boardOf({ plays }: World, chart: StepChart): BoardEntry[] {
  const players = new Set(plays.on(chart.id).map(({ player }) => player));
  const known = [...players].flatMap(({ id, username, avatar }): BoardEntry[] => {
    const best = plays.bests(id).get(chart.id);
    const rank = best ? boardPlace(best) : 0;
    if (!best || !rank) return [];
    const { score, grade } = best.result;
    return [{ rank, name: username.toUpperCase(), avatar: avatar ?? "", score, grade }];
  });
  const taken = new Set(known.map(({ rank }) => rank));
  const ladder = ladderOf(chart);
  const strangers = ladder
    .map(({ stranger: { name, avatar }, result: { score, grade } }, index): BoardEntry => {
      return { rank: index + 1, name, avatar, score, grade };
    })
    .filter(({ rank }) => !taken.has(rank))
    // Two players may share a place.
    .slice(0, Math.max(0, ladder.length - known.length));
  return [...known, ...strangers].sort((a, b) => a.rank - b.rank || b.score - a.score);
}
