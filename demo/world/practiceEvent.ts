import { kept } from "./kept.ts";
import type { StepChart } from "./songs.ts";

/** The speed tournament that players practise for, with the song list of each of its contests. */
export const practiceEventOf = kept(({ songs, plays }) => {
  const playersOn = ({ id }: StepChart) =>
    new Set(plays.start.on(id).map(({ player }) => player)).size;
  /** Organisers pick what many people know. */
  const wellKnown = (count: number, low: number, high: number) =>
    songs.charts
      .filter(({ mode, level }) => mode !== "CoOp" && level >= low && level <= high)
      .map((chart) => ({ chart, players: playersOn(chart) }))
      .sort((a, b) => b.players - a.players)
      .slice(0, count)
      .map(({ chart }) => chart);
  return {
    event: { name: "V1A VOZ Speed Weekend", location: "Porto", song_list_version: "v3" },
    tournaments: [
      { key: "male", name: "Male Speed Tournament", charts: wellKnown(12, 18, 22) },
      { key: "female", name: "Female Speed Tournament", charts: wellKnown(9, 15, 19) },
      // Its list isn't out yet.
      { key: "junior", name: "Junior Speed Tournament", charts: [] as StepChart[] },
    ],
  };
});
