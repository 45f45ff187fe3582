import type { Account } from "./accounts.ts";
import { createPools } from "./challenges/pools.ts";
import { playChallenges } from "./challenges/runs.ts";
import { playExploreDays } from "./exploreDays.ts";
import { playGuestHabits, playHabits } from "./habits.ts";
import { playHomeLevels, playSecondTries } from "./homeLevels.ts";
import { playLiveShow } from "./live/show.ts";
import { playOpenDay } from "./openDay.ts";
import { createPeople } from "./people.ts";
import { createPlays, type WorldPlay } from "./plays.ts";
import { createRandom } from "./random.ts";
import { playRivalries } from "./rivalries.ts";
import { createSongs } from "./songs/songs.ts";
import { playWeekChallenge } from "./songs/weekChallenge.ts";
import { fromStart } from "./starts.ts";
import { playBenchmarks } from "./training/benchmarks.ts";
import { playTraining } from "./training/plan/plays.ts";

/** Everybody's plays from before the start. Each kind has its own seed, so that changing one doesn't change the others. */
const playAll = fromStart((start) => {
  const { accounts, players, guests } = createPeople(start);
  const songs = createSongs();
  const all = createPlays(playHabits(createRandom(1_400), players, songs, start));
  // Added behind the others: the feed and all that is made up from those stays as it is.
  const add = (more: readonly Omit<WorldPlay, "id">[]) =>
    all.restore(more.map((play) => ({ id: all.nextId(), ...play })));
  add([
    ...playGuestHabits(createRandom("guests"), guests, songs, start),
    ...playHomeLevels(createRandom("at home"), players, all, songs, start),
  ]);
  const crowd = { plays: all, players: players.slice(1), guests };
  const pools = createPools(songs, all.start, start);
  add(playChallenges(createRandom("challenges"), crowd, pools, start));
  add(playLiveShow(createRandom("live show"), accounts, { plays: all, songs }, start));
  const [first] = players as [Account];
  add([
    ...playTraining(first, all, start),
    ...playBenchmarks(first, all.start, songs, start),
    ...playWeekChallenge(createRandom("song of the week"), players, all, songs, start),
  ]);
  add([
    ...playExploreDays(createRandom("explore days"), accounts, all, songs, start),
    ...playOpenDay(createRandom("open day"), accounts, all, songs, start),
  ]);
  add(playSecondTries(createRandom("second tries"), accounts, all, start));
  // Last, since their charts are counted.
  add(playRivalries(createRandom("rivalries"), accounts, all, start));
  return { all, pools };
});

/** The charts of each week's challenge. Half of them were chosen by what was played. */
export const poolsAt = (start: number) => playAll(start).pools;

/** The seeded plays as a world's own, by its accounts. */
export function createSeededPlays(start: number, accounts: readonly Account[]) {
  const { all: seeded } = playAll(start);
  const byId = new Map(accounts.map((account) => [account.id, account]));
  const copy = (play: WorldPlay) => ({ ...play, player: byId.get(play.player.id) as Account });
  const plays = createPlays(seeded.start.all.map(copy));
  // In the order in which they were made up, so that their ids stay the same.
  const others = seeded.all.filter(({ id }) => !seeded.start.play(id)).sort((a, b) => a.id - b.id);
  plays.restore(others.map((play) => ({ ...copy(play), id: plays.nextId() })));
  return plays;
}
