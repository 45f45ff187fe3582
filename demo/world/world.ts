import { type Account, createAccounts } from "./accounts.ts";
import { createNotifications, type Notification } from "./notifications.ts";
import { createRandom } from "./random.ts";

/** Everything the stand-in knows. The endpoint groups compute their answers from it and write into it. */
export function createWorld(now = Date.now()) {
  const random = createRandom(20_260_719);
  const accounts = createAccounts(random, now);
  const byId = new Map(accounts.map((account) => [account.id, account]));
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
  };
}

export type World = ReturnType<typeof createWorld>;
export type { Account, Notification };
