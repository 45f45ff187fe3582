import { type Account, createAccounts } from "./accounts.ts";
import { choosePlayers, playHabits } from "./habits.ts";
import { createPlays } from "./plays.ts";
import { createRandom } from "./random.ts";
import { createSongs } from "./songs.ts";

/** Made when first asked for: most tests open no song. */
function lazy<T>(create: () => T) {
  let made: T | undefined;
  return () => {
    made ??= create();
    return made;
  };
}

/** What all areas share. Whatever belongs to one of them is `kept` by that one. */
export function createWorld(start = Date.now()) {
  const random = createRandom(20_260_719);
  const accounts = createAccounts(random, start);
  const byId = new Map(accounts.map((account) => [account.id, account]));

  // Chosen now: before the rest is asked for, people may register and follow others.
  const regulars = accounts.filter(({ follows }) => follows.size);
  const players = choosePlayers(accounts);
  // Each has its own chance, so that a change to one leaves the others as they are.
  const songs = lazy(() => createSongs(createRandom(420)));
  const plays = lazy(() => createPlays(playHabits(createRandom(1_400), players, songs(), start)));

  return {
    /** When the stand-in started. What is older was made up, what is newer has happened. */
    start,
    /** For what happens from now on. What is made up takes its own: `createRandom("duels")`. */
    random,
    accounts,
    account: (id: unknown) => byId.get(String(id)),
    addAccount(account: Account) {
      accounts.push(account);
      byId.set(account.id, account);
    },
    byName: (name: string) =>
      accounts.find(({ username }) => username.toLowerCase() === name.trim().toLowerCase()),
    /** Who was around before the start, and has written, pumped and followed others. */
    regulars,
    /** Those who had scores by then. The first one has most of everything. */
    players,
    get songs() {
      return songs();
    },
    get plays() {
      return plays();
    },
  };
}

export type World = ReturnType<typeof createWorld>;
