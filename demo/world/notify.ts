import type { Account } from "./accounts.ts";
import { createIds } from "./ids.ts";
import { kept } from "./kept.ts";
import type { World } from "./world.ts";

export type News = {
  /** Who did it. Missing if the service itself is the sender. */
  from?: Account;
  title: string;
  message?: string;
  /** The app's page for what it is about. */
  link?: string;
  at?: number;
};

type Notification = News & {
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
 * Notifies somebody, unless they did it themselves. A repeated notification, such as for a pump that was undone and
 * redone, replaces the earlier one.
 */
export function notify(world: World, to: Account | undefined, news: News) {
  if (!to || to === news.from) return;
  // Nothing more is told about accounts that are gone.
  if (news.from && !world.account(news.from.id)) return;
  const box = notificationsOf(world);
  const fresh = { at: Date.now(), ...news, id: box.nextId(), to, read: false };
  const known = box.all.find((each) => isSame(each, fresh));
  if (known && known.at > fresh.at) return;
  box.all = [...box.all.filter((each) => each !== known), fresh];
}

/** Removes all notifications with these fields, after what they are about was deleted. */
export function takeBack(world: World, facts: Partial<News>) {
  const box = notificationsOf(world);
  const names = Object.keys(facts) as (keyof News)[];
  box.all = box.all.filter((each) => names.some((name) => each[name] !== facts[name]));
}
