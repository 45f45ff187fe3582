import { type Account, createAccounts } from "./accounts.ts";
import { createPools } from "./challenges/pools.ts";
import { playChallenges } from "./challenges/runs.ts";
import { playExploreDays } from "./exploreDays.ts";
import { chooseGuests, choosePlayers, playGuestHabits, playHabits } from "./habits.ts";
import { playHomeLevels } from "./homeLevels.ts";
import { lazy } from "./lazy.ts";
import { playLiveShow } from "./live/show.ts";
import { playOpenDay } from "./openDay.ts";
import { createPlays, type WorldPlay } from "./plays.ts";
import { createRandom } from "./random.ts";
import { playRivalries } from "./rivalries.ts";
import { createSongs } from "./songs/songs.ts";
import { playWeekChallenge } from "./songs/weekChallenge.ts";
import { playBenchmarks } from "./training/benchmarks.ts";
import { playTraining } from "./training/plan/plays.ts";

/** What all areas share. State of a single area is `kept` in a file of its own. */
export function createWorld(start = Date.now()) {
  const random = createRandom(20_260_719);
  const accounts = createAccounts(random, start);
  const byId = new Map(accounts.map((account) => [account.id, account]));

  // Chosen now, since people may register and follow others before the rest is created.
  const regulars = accounts.filter(({ follows }) => follows.size);
  const players = choosePlayers(accounts);
  const guests = chooseGuests(regulars, players);
  // Their few scores earn no more.
  for (const guest of guests) guest.skill_title &&= "Intermediate LV.1";
  // Each has its own seed, so that changing one doesn't change the others. Most tests don't need them.
  const songs = lazy(() => createSongs(createRandom(420)));
  const plays = lazy(() => {
    const all = createPlays(playHabits(createRandom(1_400), players, songs(), start));
    // Added behind the others: the feed and all that is made up from those stays as it is.
    const add = (more: readonly Omit<WorldPlay, "id">[]) =>
      all.restore(more.map((play) => ({ id: all.nextId(), ...play })));
    add([
      ...playGuestHabits(createRandom("guests"), guests, songs(), start),
      ...playHomeLevels(createRandom("at home"), players, all, songs(), start),
    ]);
    const crowd = { plays: all, players: players.slice(1), guests };
    const pools = createPools(songs(), all.start, start);
    add(playChallenges(createRandom("challenges"), crowd, pools, start));
    add(playRivalries(createRandom("rivalries"), accounts, all, start));
    add(playLiveShow(createRandom("live show"), accounts, { plays: all, songs: songs() }, start));
    const [first] = players as [Account];
    add([
      ...playTraining(first, all, start),
      ...playBenchmarks(first, all.start, songs(), start),
      ...playWeekChallenge(createRandom("song of the week"), players, all, songs(), start),
    ]);
    add([
      ...playExploreDays(createRandom("explore days"), accounts, all, songs(), start),
      ...playOpenDay(createRandom("open day"), accounts, all, songs(), start),
    ]);
    return all;
  });

  const drop = (list: Account[], account: Account) => {
    if (list.includes(account)) list.splice(list.indexOf(account), 1);
  };

  return {
    /** When the stand-in started. Anything older is made up. */
    start,
    /** For what happens from now on. Made-up data uses its own seed: `createRandom("duels")`. */
    random,
    accounts,
    account: (id: unknown) => byId.get(String(id)),
    addAccount(account: Account) {
      accounts.push(account);
      byId.set(account.id, account);
    },
    /** Only the account itself. `leave` also removes what it has written. */
    removeAccount(account: Account) {
      drop(accounts, account);
      drop(regulars, account);
      byId.delete(account.id);
    },
    byName: (name: string) =>
      accounts.find(({ username }) => username.toLowerCase() === name.trim().toLowerCase()),
    /** Accounts that were active before the start. */
    regulars,
    /** Accounts that had many scores at the start. The first one has the most data. */
    players,
    /** Accounts that had a few. */
    guests,
    get songs() {
      return songs();
    },
    get plays() {
      return plays();
    },
  };
}

export type World = ReturnType<typeof createWorld>;
