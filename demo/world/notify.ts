import type { Account } from "./accounts.ts";
import { createIds } from "./ids.ts";
import { kept } from "./kept.ts";
import type { World } from "./world.ts";

export type News = {
  /** Whose doing it is; nobody's, if the service itself has something to say. */
  from?: Account;
  title: string;
  message?: string;
  /** The page, in the app, of the thing that it is about. */
  link?: string;
  at?: number;
};

export type Notification = News & {
  id: number;
  to: Account;
  at: number;
  read: boolean;
  dismissed?: boolean;
};

export const notificationsOf = kept(() => ({
  nextId: createIds("notification"),
  all: [] as Notification[],
}));

const isSame = (a: Notification, b: Notification) =>
  a.to === b.to &&
  a.from === b.from &&
  a.title === b.title &&
  a.message === b.message &&
  a.link === b.link;

/**
 * Puts something into somebody's tray, but nobody's own deeds into theirs. What is told again, as a pump that was taken
 * back and given once more, shows only where it was told last.
 */
export function notify(world: World, to: Account | undefined, news: News) {
  if (!to || to === news.from) return;
  const box = notificationsOf(world);
  const fresh = { at: Date.now(), ...news, id: box.nextId(), to, read: false };
  const known = box.all.find((each) => isSame(each, fresh));
  if (known && known.at > fresh.at) return;
  box.all = [...box.all.filter((each) => each !== known), fresh];
}
