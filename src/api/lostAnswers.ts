import {
  type FetchQueryOptions,
  QueryClient,
  type QueryKey,
  type QueryState,
} from "@tanstack/react-query";
import { logMistake } from "@/lib/errors";
import { isCutOff, untilConnected } from "@/platform/network";
import { type Id, isSameId } from "./address";
import { ApiError, isRefusal, TimedOut } from "./client";
import { SessionOver } from "./session";

/** The phone is offline, and what was pressed must not happen later. */
export class NotSent extends Error {
  override message = "You’re offline, so nothing was sent.";
}

/** Neither the service nor a look at its data has told whether a write has taken effect. */
export class Unconfirmed extends Error {
  override message =
    "No answer came, so this may have been done. Please check before you try again.";
}

/** What was sent is still a draft: the app was closed, or the page left, before anybody could tell whether it has arrived. */
class Unanswered extends Unconfirmed {
  override message =
    "This was sent, but no answer came. Please check if it is there before you send it again.";
}
export const unanswered = new Unanswered();

class Unread extends NotSent {
  override message = "Nothing was done, as the present state couldn’t be read. Please try again.";
}

/**
 * For a press that the app itself stops before anything is sent, as if the service had refused it. Any other error would
 * count as a lost answer, and have the work looked for.
 */
export const refusal = (reason: string, status = 409) => new ApiError(status, { error: reason });

/** Reads how things stand before something is sent. What the service refuses is told as it says it. */
export const readFirst = <Data>(read: () => Promise<Data>) =>
  read().catch((cause) => {
    logMistake(cause);
    throw isRefusal(cause) ? cause : new Unread("", { cause });
  });

/**
 * `readFirst` for what the cache holds: reads past it, once, and shows what it has read. A read by the cache itself tries
 * again, and waits while the phone is offline or in a pocket: the press would go on hours later.
 */
export async function readPresent<Data, Key extends QueryKey>(
  client: QueryClient,
  query: FetchQueryOptions<Data, Error, Data, Key>,
) {
  const shown = client.getQueryData(query.queryKey);
  const once = { ...query, retry: false, networkMode: "always", gcTime: 0 } as const;
  const now = await readFirst(() => new QueryClient().fetchQuery(once));
  // What has come in meanwhile may be newer.
  if (client.getQueryData(query.queryKey) === shown) client.setQueryData(query.queryKey, now);
  return now;
}

/**
 * Whether the service may have done what was asked, although it is told as a failure. Nothing is looked up for somebody
 * who has signed out: the look would find what belongs to the next user.
 */
export const isAnswerLost = (failure: unknown) =>
  !isRefusal(failure) && !(failure instanceof NotSent) && !(failure instanceof SessionOver);

/** Reads whether the work was done, and returns the answer that was lost. Nothing, if it wasn't. */
export type Look<Answer> = () => Promise<Answer | undefined>;

/**
 * Whether the work may be done only after the look. A gateway, too, stops waiting before the service stops working, and a
 * phone cuts the connection as soon as the app is left.
 */
const mayComeLater = (failure: unknown) =>
  failure instanceof ApiError ? failure.status === 504 : failure instanceof TimedOut || isCutOff();

/** For what nobody could look for: without an answer it may have been done. What the service has said is still told. */
export function perhapsDone(failure: unknown): never {
  logMistake(failure);
  if (failure instanceof ApiError || !isAnswerLost(failure)) throw failure;
  throw new Unconfirmed("", { cause: failure });
}

/** Sends, and after a lost answer looks once before it counts as failed. */
export async function sendOrLook<Answer>(send: () => Promise<Answer>, look?: Look<Answer>) {
  try {
    return await send();
  } catch (failure) {
    logMistake(failure);
    if (!look || !isAnswerLost(failure)) throw failure;
    const isLate = mayComeLater(failure);
    await untilConnected();
    const found = await look().catch((cause) => {
      logMistake(cause);
      throw new Unconfirmed("", { cause });
    });
    if (found !== undefined) return found;
    throw isLate ? new Unconfirmed("", { cause: failure }) : failure;
  }
}

/** The look for a change that can be told without knowing what was there before. */
export const lookWhether =
  <Data>(read: () => Promise<Data>, isDone: (data: Data) => boolean): Look<Data> =>
  async () => {
    const data = await read();
    return isDone(data) ? data : undefined;
  };

/** The look for a deletion: whether the list is without the record. */
export const lookForGone = (read: () => Promise<readonly { id: Id }[]>, gone: Id) =>
  lookWhether(read, (list) => !list.some(({ id }) => isSameId(id, gone)));

/** The look for a change of one record in a list. */
export const lookForChanged =
  <Item extends { id: Id }>(
    read: () => Promise<readonly Item[]>,
    id: Id,
    isDone: (item: Item) => boolean,
  ): Look<Item> =>
  async () =>
    (await read()).find((item) => isSameId(item.id, id) && isDone(item));

/** What is cached, for `lookForNew`. Nothing if it is old, as it may lack what was sent a moment ago. */
export const knownBefore = <Data>(cached: QueryState<Data> | undefined) =>
  cached?.isInvalidated ? undefined : cached?.data;

/** What is there could be what was looked for, or older. */
export class CannotTell extends Error {
  override message = "This may be what was sent, or older.";
}

/**
 * The look for something new in a list. Called before the write, with what is listed then: only an id that wasn't there
 * tells, since people may write the same line twice. Without a list, whatever matches may be older.
 */
export function lookForNew<Item extends { id: Id }>(
  known: readonly Item[] | undefined,
  read: () => Promise<readonly Item[]>,
  isIt: (item: Item) => boolean,
): Look<Item> {
  const ids = known && new Set(known.map(({ id }) => String(id)));
  return async () => {
    const found = (await read()).find((item) => !ids?.has(String(item.id)) && isIt(item));
    if (found && !ids) throw new CannotTell();
    return found;
  };
}
