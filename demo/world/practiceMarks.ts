/*
 * Keeps target, HJ mark and photos for each pair of player and chart key, in one map that `of`
 * reads and fills. At creation it gives the first player marks on charts of the first tournament,
 * worked out from their best plays before the start. Other players begin with empty marks.
 */
import type { B1gOnePhoto } from "@/api/records/practice";
import type { Account } from "./accounts.ts";
import { createIds } from "./ids.ts";
import { kept } from "./kept.ts";
import type { WorldPlay } from "./plays.ts";
import { chartsOf, practiceEventOf } from "./practiceEvent.ts";
import { day, serverTime } from "./time.ts";

/** What a player keeps on a chart of the tournament's song list. */
type PracticeMarks = { target: number; hj: boolean; photos: B1gOnePhoto[] };

/** How many photos there are of the first charts. */
const photoCounts = [5, 0, 1, 6];
const notes = ["HJ on, knees gone", undefined, "Wrong speed, still counts", undefined];

/** Everybody's marks. The first player has practised for a while. */
export const practiceMarksOf = kept((world) => {
  const all = new Map<string, PracticeMarks>();
  const nextPhoto = createIds("result photo");
  // Creates missing marks and stores them before returning, so a caller can change the returned
  // object and the change stays.
  const of = ({ id }: Pick<Account, "id">, chartKey: string) => {
    const key = `${id} ${chartKey}`;
    const marks = all.get(key) ?? { target: 0, hj: false, photos: [] };
    all.set(key, marks);
    return marks;
  };

  const [player] = world.players as [Account];
  const bests = world.plays.start.bests(player.id);
  // The last photo shows the best score itself, 5 days before the start. Going back, each is 1,730
  // points lower and 5 days older: of three, the first is 3,460 lower and 15 days old.
  const photograph = ({ result }: WorldPlay, count: number) =>
    Array.from({ length: count }, (_, index): B1gOnePhoto => {
      const url = `/pictures/result/${result.score - (count - 1 - index) * 1_730}.svg`;
      const created_at = serverTime(world.start - (count - index) * 5 * day);
      return { id: nextPhoto(), url, thumb_url: url, created_at, note: notes[index % 4] };
    });
  chartsOf(practiceEventOf(world).tournaments[0])
    .flatMap(({ key, chart }) => {
      // Charts without a scoring best drop out here, so `place` below counts only the rest.
      const best = chart && bests.get(chart.id);
      return best?.result.score ? [{ key, best }] : [];
    })
    .forEach(({ key, best }, place) => {
      // Every other target is still ahead.
      const target = Math.floor(best.result.score / 5_000 + (place % 6 ? 1 : 0)) * 5_000;
      Object.assign(of(player, key), {
        target: place % 3 ? 0 : target,
        hj: place % 4 === 0,
        photos: photograph(best, photoCounts[place] ?? 0),
      });
    });
  return { of, nextPhoto };
});
