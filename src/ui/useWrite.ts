import {
  type MutationFilters,
  type MutationState,
  notifyManager,
  type QueryClient,
  type QueryFilters,
  useQueryClient,
} from "@tanstack/react-query";
import { useEffect, useRef, useSyncExternalStore } from "react";
import type { Id } from "@/api/address";
import { readAnew } from "@/api/cache";
import { currentSession } from "@/api/session";
import { notifyFailure } from "./dialogs";

type WriteOptions<Input, Answer> = {
  /** Together with `item` it tells which write this is, on whatever screen: the same one never runs twice at a time. */
  name: string;
  /** What is written about. */
  item?: Id | ((input: Input) => Id);
  mutationFn: (input: Input) => Promise<Answer>;
  /** For changes that show before the service has agreed. Returns how to take them back. */
  onPress?: (input: Input) => () => void;
  /** Puts what the answer or the input tells into the cache; whatever it reads again, nobody waits for. */
  onSuccess?: (answer: Answer, input: Input) => void;
  onError?: (error: Error, input: Input) => void;
  /** The title of a notice, for a failure that comes when nobody draws `error` any more. */
  failureTitle?: string;
  /** For votes, reactions and switches: a press during another one waits for its turn. */
  queued?: boolean;
  /** Where only a read can tell the new state: until one that began after the write has succeeded, it is pending. */
  settledBy?: QueryFilters;
  /** The input holds a password or a token, and is not kept. */
  secret?: boolean;
  /** Signs in or out itself; every other write ends with the session in which it began. */
  changesSession?: boolean;
};

const keyOf = (name: string, item: Id = "") => [name, String(item)];

/** How many places draw each write at present, by its key. */
const viewers = new Map<string, number>();
const isViewed = (key: string[]) => !!viewers.get(key.join(" "));

function useViewed(key: string) {
  useEffect(() => {
    const count = (change: number) => viewers.set(key, (viewers.get(key) ?? 0) + change);
    count(1);
    return () => void count(-1);
  }, [key]);
}

/**
 * Sends something to the service once: nothing happens while the same write is on its way. For code that waits for
 * the outcome; components take `useWrite`.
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
  const takeBack = options.onPress?.(input);

  const mutation = client
    .getMutationCache()
    .build<Answer, Error, Input | undefined, unknown>(client, {
      mutationKey,
      scope: queued ? { id: mutationKey.join(" ") } : undefined,
      mutationFn: () => {
        const work = options.mutationFn(input);
        return changesSession ? work : session.during(work);
      },
      onSuccess(answer) {
        if (isOver()) return;
        options.onSuccess?.(answer, input);
        return settledBy && readAnew(client, settledBy);
      },
      onError(error) {
        if (isOver()) return;
        takeBack?.();
        options.onError?.(error, input);
        if (failureTitle && !isViewed(mutationKey)) notifyFailure(failureTitle, error);
      },
    });
  return mutation.execute(secret ? undefined : input).finally(() => {
    if (secret) mutation.setOptions({ mutationKey });
  });
}

/** The latest write that the filters find, also one that was begun on another screen. */
function useLatest<Input, Answer>(filters: MutationFilters) {
  const mutations = useQueryClient().getMutationCache();
  return useSyncExternalStore(
    (watcher) => mutations.subscribe(notifyManager.batchCalls(watcher)),
    () => mutations.findAll(filters).at(-1)?.state,
  ) as MutationState<Answer, Error, Input> | undefined;
}

/** Whether such a write runs. For rows whose list does the writing. */
export const useIsWriting = (name: string, item?: Id) =>
  useLatest({ mutationKey: keyOf(name, item), exact: true })?.status === "pending";

/**
 * Everything that is sent to the service because somebody pressed something. The write, its failure and its lock live
 * above the component: whoever opens the same sheet again finds them.
 */
export function useWrite<Input = void, Answer = unknown>(options: WriteOptions<Input, Answer>) {
  const { name, item } = options;
  const client = useQueryClient();
  const filters =
    typeof item === "function"
      ? { mutationKey: [name] }
      : { mutationKey: keyOf(name, item), exact: true };
  const latest = useLatest<Input, Answer>(filters);
  useViewed(filters.mutationKey.join(" "));
  const present = useRef(false);
  useEffect(() => {
    present.current = true;
    return () => {
      present.current = false;
    };
  }, []);

  return {
    /** `onDone` is for the component that asked: it isn't called once that has gone. */
    write(input: Input, onDone?: (answer: Answer) => void) {
      startWrite(client, options, input)?.then(
        (answer) => present.current && onDone?.(answer),
        // Told by `error`.
        () => undefined,
      );
    },
    isPending: latest?.status === "pending",
    /** Of the last press; gone with the next one. */
    error: latest?.error ?? undefined,
    /** What was last asked for, also while it is on its way. */
    input: latest?.variables,
    /** Puts a failure away that no longer matters. */
    forgetError() {
      const mutations = client.getMutationCache();
      for (const failed of mutations.findAll({ ...filters, status: "error" })) {
        mutations.remove(failed);
      }
    },
  };
}
