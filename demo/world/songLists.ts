import type { SongList } from "@/api/records/songs";
import type { Account } from "./accounts.ts";
import type { Random } from "./random.ts";
import type { Songs } from "./songs.ts";
import { day, serverTime } from "./time.ts";

export type WorldList = SongList & { userId: string };

const names: readonly (readonly [name: string, charts: number])[] = [
  ["Warm-up", 7],
  ["Friday doubles", 12],
  ["One day…", 1],
  ["Everything that still has a miss in it, worst of all first", 31],
  ["새벽 연습", 0],
];

export const createSongLists = (
  random: Random,
  { id: userId }: Account,
  songs: Songs,
  now: number,
): WorldList[] =>
  names.map(([name, count], index) => ({
    id: index + 1,
    userId,
    name,
    createdAt: serverTime(now - (index * 23 + 4) * day),
    items: random.sample(songs.charts, count).map(({ id, song, mode, level }, place) => ({
      id: place + 1,
      chartId: id,
      songTitle: song.title,
      artist: song.artist,
      mode,
      level,
      jacketUrl: song.jacket,
      target: "PASS",
      addedAt: now - (index * 20 + place / 10) * day,
    })),
  }));
