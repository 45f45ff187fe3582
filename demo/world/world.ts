import { type Account, createAccounts } from "./accounts.ts";
import { createArchives } from "./archive.ts";
import { createChartTalk } from "./chartTalk.ts";
import { createNotifications, type Notification } from "./notifications.ts";
import { choosePlayers, createPlays } from "./plays.ts";
import { createRandom } from "./random.ts";
import { createSongLists } from "./songLists.ts";
import { createSongs } from "./songs.ts";

/** Made when first asked for: most tests open no song. */
function lazy<T>(create: () => T) {
  let made: T | undefined;
  return () => {
    made ??= create();
    return made;
  };
}

/** Everything the stand-in knows. The endpoint groups compute their answers from it and write into it. */
export function createWorld(now = Date.now()) {
  const random = createRandom(20_260_719);
  const accounts = createAccounts(random, now);
  const byId = new Map(accounts.map((account) => [account.id, account]));

  // Chosen now: until the songs are asked for, people may register and follow others.
  const players = choosePlayers(accounts);
  // Each has its own chance, so that a change to one leaves the others as they are.
  const songs = lazy(() => createSongs(createRandom(420)));
  const plays = lazy(() => createPlays(createRandom(1_400), players, songs(), now));
  const archives = lazy(() => createArchives(createRandom(1), players, songs(), now));
  const chartTalk = lazy(() => createChartTalk(createRandom(60), players, songs(), plays()));
  const songLists = lazy(() =>
    createSongLists(createRandom(5), players[0] as Account, songs(), now),
  );

  return {
    random,
    accounts,
    account: (id: unknown) => byId.get(String(id)),
    addAccount(account: Account) {
      accounts.push(account);
      byId.set(account.id, account);
    },
    byName: (name: string) =>
      accounts.find(({ username }) => username.toLowerCase() === name.trim().toLowerCase()),
    notifications: createNotifications(accounts, now),
    invitations: new Map([[accounts[0]?.id, 1]]),
    resetTokens: new Map<string, { account: Account; used?: boolean; expires: number }>(),
    get songs() {
      return songs();
    },
    get plays() {
      return plays();
    },
    get archives() {
      return archives();
    },
    get chartTalk() {
      return chartTalk();
    },
    get songLists() {
      return songLists();
    },
  };
}

export type World = ReturnType<typeof createWorld>;
export type { Account, Notification };
