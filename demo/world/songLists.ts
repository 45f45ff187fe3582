/*
 * Sets up the song lists that the first player owns at the start, each with charts drawn from the
 * world's songs. The id makers are handed out with the lists, so that later lists and items can go
 * on with the same numbering.
 */
import type { SongList } from "@/api/records/lists";
import type { Account } from "./accounts.ts";
import { createIds } from "./ids.ts";
import { kept } from "./kept.ts";
import { createRandom } from "./random.ts";
import { day, serverTime } from "./time.ts";

export type WorldList = SongList & { userId: string };

/**
 * The position sets the age: the lists are 4, 27, 50, 73 and 96 days old. Their charts date from
 * 0, 20, 40 and 60 days ago and a little earlier, so none is older than its list.
 */
const names: readonly (readonly [name: string, charts: number])[] = [
  ["Warm-up", 7],
  ["Friday doubles", 12],
  ["One day…", 1],
  ["Everything that still has a miss in it, worst of all first", 31],
  ["새벽 연습", 0],
];

export const songListsOf = kept(({ players, songs, start }) => {
  const random = createRandom(5);
  const [owner] = players as [Account, ...Account[]];
  const nextId = createIds("song list");
  const nextItem = createIds("listed chart");
  return {
    nextId,
    nextItem,
    all: names.map(
      ([name, count], index): WorldList => ({
        id: nextId(),
        userId: owner.id,
        name,
        createdAt: serverTime(start - (index * 23 + 4) * day),
        items: random.sample(songs.charts, count).map(({ id, song, mode, level }, place) => ({
          id: nextItem(),
          chartId: id,
          songTitle: song.title,
          artist: song.artist,
          mode,
          level,
          jacketUrl: song.jacket,
          target: "PASS",
          addedAt: start - (index * 20 + place / 10) * day,
        })),
      }),
    ),
  };
});
