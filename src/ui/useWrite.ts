import {
  type Mutation,
  type MutationFilters,
  MutationObserver,
  type MutationState,
  notifyManager,
  onlineManager,
  type QueryClient,
  type QueryFilters,
  useQueryClient,
} from "@tanstack/react-query";
import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from "react";
import type { Id } from "@/api/address";
import { readAnew, refreshAll } from "@/api/cache";
import { isShut } from "@/api/client";
import { CannotTell, type Look, NotSent, sendOrLook, Unconfirmed } from "@/api/lostAnswers";
import { currentSession, watchSessions } from "@/api/session";
import { isSame } from "@/lib/isSame";
import { unbroken } from "@/platform/unbroken";
import { notifyFailure } from "./dialogs";
import { markRefusalsSeen, unseenRefusals } from "./unseenRefusals";

type WriteOptions<Input, Answer> = {
  /** Identifies the write together with `item`, on all screens: the same write never runs twice at a time. */
  name: string;
  /** What the write is about, such as a post's id. */
  item?: Id | ((input: Input) => Id);
  mutationFn: (input: Input) => Promise<Answer>;
  /**
   * For whatever must not be done twice. Called at the press, so that it can note what is there before; the function that
   * it returns looks for the result if the answer is lost, and what it finds counts as the answer.
   */
  recover?: (input: Input) => Look<Answer> | undefined;
  /** By what a press is known when it is repeated, if not by its input. Without either it can't be. */
  identity?: (input: Input) => unknown;
  /** Whether the screen shows by now what became of a press with a lost answer. Then the same again is another one. */
  isSeen?: (input: Input) => boolean;
  /** Fails at once while offline. All other writes wait, and go out when the phone is back. */
  nowOrNever?: boolean;
  /** For optimistic changes. Returns a function that reverts them. */
  onPress?: (input: Input) => () => void;
  /** Updates the cache from the response or the input. Refetches it starts aren't waited for. */
  onSuccess?: (answer: Answer, input: Input) => void;
  onError?: (error: Error, input: Input) => void;
  /** Title of the notice for a failure that arrives when no component shows `error` any more. */
  failureTitle?: string | ((input: Input) => string);
  /** `onError` tells of a failure in a place that stays, also when what the write was for is gone. */
  isTold?: boolean;
  /** For votes, reactions and switches: presses run one after the other instead of being ignored. */
  queued?: boolean;
  /** If only a fetch can tell the result: refetches these queries, and stays pending until they succeed. */
  settledBy?: QueryFilters;
  /** For passwords and tokens: neither the input nor the response is kept. */
  secret?: boolean;
  /** For signing in and out. All other writes end with the session they started in. */
  changesSession?: boolean;
};

const keyOf = (name: string, item: Id = "") => [name, String(item)];

type Unsettled = { press: unknown; look: Look<unknown>; isSeen: () => boolean };

/** Presses of which nobody could tell whether they have taken effect. When one is repeated, it is looked for first. */
const unsettled = new Map<string, Unsettled>();

const readingMs = 2_000;

watchSessions(() => {
  unsettled.clear();
  markRefusalsSeen();
});

/** How many mounted components show each write. */
const viewers = new Map<string, number>();
const isViewed = (shown: string) => !!viewers.get(shown);

function forgetErrors(client: QueryClient, shown: string) {
  unseenRefusals.delete(shown);
  const mutations = client.getMutationCache();
  const isShown = ({ options: { mutationKey = [] } }: Mutation) =>
    mutationKey[0] === shown || mutationKey.join(" ") === shown;
  for (const failed of mutations.findAll({ status: "error", predicate: isShown })) {
    mutations.remove(failed);
  }
}

/** Whoever has closed a sheet has seen its error. One that arrives later waits for its next opening. */
function useViewed(client: QueryClient, shown: string) {
  useEffect(() => {
    const count = (change: number) => viewers.set(shown, (viewers.get(shown) ?? 0) + change);
    count(1);
    return () => {
      count(-1);
      if (viewers.get(shown)) return;
      const refusal = unseenRefusals.get(shown);
      forgetErrors(client, shown);
      if (refusal && Date.now() - refusal.at < readingMs) refusal.tell();
    };
  }, [client, shown]);
}

/**
 * Runs a write, unless the same one is already running. For code that awaits the result; components use `useWrite`.
 */
export function startWrite<Input, Answer>(
  client: QueryClient,
  options: WriteOptions<Input, Answer>,
  input: Input,
): Promise<Answer> | undefined {
  const { name, item, failureTitle, queued, settledBy, secret, changesSession } = options;
  const mutationKey = keyOf(name, typeof item === "function" ? item(input) : item);
  if (!queued && client.isMutating({ mutationKey, exact: true })) return undefined;
  const session = currentSession();
  const isOver = () => !changesSession && session.isOver();
  const whileItLasts = <T>(work: () => Promise<T>) =>
    changesSession ? work() : session.during(work);
  const key = mutationKey.join(" ");
  unseenRefusals.delete(key);
  const press = options.identity ? options.identity(input) : input;
  const earlier = unsettled.get(key);
  const isRepeated =
    earlier && press !== undefined && isSame(earlier.press, press) && !earlier.isSeen();
  const again = isRepeated ? earlier.look : undefined;
  // The earlier one knows what was there before either press.
  const look = (again as Look<Answer> | undefined) ?? options.recover?.(input);
  const send = async () => ((await again?.()) as Answer | undefined) ?? options.mutationFn(input);
  const takeBack = options.onPress?.(input);
  let answer: Answer;

  const mutation = client
    .getMutationCache()
    .build<void, Error, Input | undefined, unknown>(client, {
      mutationKey,
      scope: queued ? { id: mutationKey.join(" ") } : undefined,
      networkMode: options.nowOrNever ? "always" : "online",
      async mutationFn() {
        if (options.nowOrNever && !onlineManager.isOnline()) throw new NotSent();
        answer = await whileItLasts(() => sendOrLook(() => unbroken(send), look));
      },
      onSuccess() {
        // Another press says nothing about the one whose end nobody knows.
        if (isRepeated) unsettled.delete(key);
        if (isOver()) return;
        try {
          options.onSuccess?.(answer, input);
        } catch (problem) {
          // The write itself succeeded. Reported as a failure, it would be repeated.
          void Promise.reject(problem);
        }
        return settledBy && readAnew(client, settledBy);
      },
      onError(error) {
        if (isOver()) return;
        // One that can't be repeated mustn't take the place of one that can.
        const isKept = look && !secret && press !== undefined && error instanceof Unconfirmed;
        const isSeen = () => !!options.isSeen?.(input);
        // Nor would the next look tell: whoever presses again has been asked to check, and means it.
        if (error.cause instanceof CannotTell) {
          if (isRepeated) unsettled.delete(key);
        } else if (isKept && !isRepeated) unsettled.set(key, { press, look, isSeen });
        takeBack?.();
        options.onError?.(error, input);
        // It may have taken effect all the same, or been refused for what somebody else has changed since.
        if (!(error instanceof NotSent)) refreshAll(client);
        if (!failureTitle) return;
        const title = typeof failureTitle === "function" ? failureTitle(input) : failureTitle;
        const tell = () => notifyFailure(title, error);
        // A list may show those of all its items.
        const place = [key, name].find(isViewed);
        if (!place) return tell();
        if (options.isTold) return;
        const pressed = client.getMutationCache().findAll({
          mutationKey: place === name ? [name] : mutationKey,
        });
        // The place shows how the last press goes, and never this one.
        if (pressed.at(-1) !== mutation) tell();
        else if (isShut(error)) unseenRefusals.set(place, { at: Date.now(), tell });
      },
    });
  return whileItLasts(async () => {
    try {
      await mutation.execute(secret ? undefined : input);
      return answer;
    } finally {
      // The callbacks hold the input, too.
      if (secret) mutation.setOptions({ mutationKey });
    }
  });
}

/** The latest matching write, even if another screen started it. */
function useLatest<Input, Answer>(filters: MutationFilters) {
  const mutations = useQueryClient().getMutationCache();
  return useSyncExternalStore(
    (watcher) => mutations.subscribe(notifyManager.batchCalls(watcher)),
    () => mutations.findAll(filters).at(-1)?.state,
  ) as MutationState<Answer, Error, Input> | undefined;
}

/** For rows whose list runs the write. */
export const useIsWriting = (name: string, item?: Id) =>
  useLatest({ mutationKey: keyOf(name, item), exact: true })?.status === "pending";

/**
 * For everything that is sent to the service because a user pressed something. The write and its lock outlive the
 * component, and so does an error that nobody has seen: a sheet that is opened again shows them.
 */
export function useWrite<Input = void, Answer = unknown>(options: WriteOptions<Input, Answer>) {
  const { name, item } = options;
  const client = useQueryClient();
  const filters =
    typeof item === "function"
      ? { mutationKey: [name] }
      : { mutationKey: keyOf(name, item), exact: true };
  const latest = useLatest<Input, Answer>(filters);
  const shown = filters.mutationKey.join(" ");
  useViewed(client, shown);
  const error = latest?.error ?? undefined;
  /** The cache forgets in five minutes what nobody observes. What failed would then look as if it were stored. */
  const keepError = useEffectEvent(() => {
    const mutations = client.getMutationCache();
    const findLast = () => mutations.findAll(filters).at(-1);
    const failed = findLast();
    failed?.addObserver(new MutationObserver(client, {}));
    return () => {
      // Or it would be back once the cache has forgotten what was pressed since.
      if (failed && failed !== findLast()) mutations.remove(failed);
    };
  });
  useEffect(() => (error ? keepError() : undefined), [error]);
  const present = useRef(false);
  useEffect(() => {
    present.current = true;
    return () => {
      present.current = false;
    };
  }, []);

  // A constant of its own, so that it stays the same while a write runs: long lists hand it to each row.
  const write = (input: Input, onDone?: (answer: Answer) => void) => {
    startWrite(client, options, input)?.then(
      (answer) => present.current && onDone?.(answer),
      // See `error`.
      () => undefined,
    );
  };

  return {
    /** `onDone` isn't called if the component has unmounted. */
    write,
    isPending: latest?.status === "pending",
    /** Pressed offline, it hasn't been sent yet. */
    isWaiting: !!latest?.isPaused,
    /** The error of the last press, until the next one. */
    error,
    /** The last input, also while pending. */
    input: latest?.variables,
    /** Whether the error may be none: the write's result could not be looked for. */
    isUnconfirmed: error instanceof Unconfirmed,
    forgetError: () => forgetErrors(client, shown),
    /**
     * For what was emptied or discarded: whoever does that has seen what became of a press with a lost answer. Then the
     * same again is another one.
     */
    forgetPress: () => void unsettled.delete(shown),
  };
}
