import { fromPlays } from "../kept.ts";
import type { Song } from "./songs.ts";

/** All players' plays of each song, the most played one first. */
export const songPlaysOf = fromPlays(
  ({ all }) =>
    new Map(
      [...Map.groupBy(all, ({ chart }): Song => chart.song)].sort(
        ([, a], [, b]) => b.length - a.length,
      ),
    ),
);
