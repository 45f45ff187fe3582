import type { Account } from "./accounts.ts";
import { lazy } from "./lazy.ts";
import { createPeople } from "./people.ts";
import { createSeededPlays } from "./seededPlays.ts";
import { createSongs, restoreSongs } from "./songs/songs.ts";
import { startAt } from "./starts.ts";

/** What all areas share. State of a single area is `kept` in a file of its own. */
export function createWorld(now = Date.now()) {
  restoreSongs();
  const start = startAt(now);
  const { random, accounts, regulars, players, guests } = createPeople(start);
  const byId = new Map(accounts.map((account) => [account.id, account]));
  // Most tests don't need them.
  const songs = lazy(createSongs);
  const plays = lazy(() => createSeededPlays(start, accounts));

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
