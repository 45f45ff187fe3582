import type { Account } from "../accounts.ts";
import { playOnce } from "../habits.ts";
import type { Plays, WorldPlay } from "../plays.ts";
import type { Random } from "../random.ts";
import type { Songs } from "../songs/songs.ts";
import { minute } from "../time.ts";
import { cabinets } from "../venue/venue.ts";

/** The fullest live session that runs at the start. */
export const liveShow = {
  host: "holly_golightfoot",
  cohosts: ["otterly", "santi", "zed.zed"],
  /** One of them went home early. */
  left: "zed.zed",
};

/** One of the charts that the player knows, played about as well as before. Newcomers take an easy one. */
export function playAgain(
  random: Random,
  player: Account,
  { plays, songs }: { plays: Pick<Plays, "bests">; songs: Songs },
  at: number,
  broke?: boolean,
) {
  const known = [...plays.bests(player.id).values()].map(({ chart }) => chart);
  const easy = songs.charts.filter(({ strain }) => strain < 8);
  const chart = random.pick(known.length ? known : easy);
  const play = playOnce(random, { player, chart, at, skill: chart.strain + 1, watch: 0.6, broke });
  return { ...play, machine: cabinets[0].name };
}

/** What everybody has played in that session, beside its host's usual evening. */
export function playLiveShow(
  random: Random,
  accounts: readonly Account[],
  world: Parameters<typeof playAgain>[2],
  now: number,
): Omit<WorldPlay, "id">[] {
  const { host, cohosts, left } = liveShow;
  const turns = Array.from({ length: 11 }, () => [host, ...cohosts]).flat();
  return turns
    .filter((name, place) => name !== left || place < 12)
    .flatMap((name, place, { length }) => {
      const player = accounts.find(({ username }) => username === name);
      const at = now - 95 * minute * (1 - place / length);
      return player ? [playAgain(random, player, world, at, place % 8 === 5)] : [];
    });
}
