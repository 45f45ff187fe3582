import type { QueryClient, QueryKey } from "@tanstack/react-query";
import { changeCached } from "@/api/cache";
import { type Look, lookWhether } from "@/api/lostAnswers";
import { watchSessions } from "@/api/session";
import { createStore, useStore } from "@/lib/store";

/** The patch returns the thread itself when there is nothing left to change. */
export type ThreadChange<Thread> = { conversationId: string; patch: (thread: Thread) => Thread };

/** Whether a thread has a change already. */
export const hasChange = <Thread>(
  thread: Thread | undefined,
  patch: ThreadChange<Thread>["patch"],
) => !!thread && patch(thread) === thread;

/**
 * What has been pressed in conversations and not yet been answered, in the order of the presses. The query cache would
 * tell of its writes only after the next frame.
 */
export function createChanges<Thread extends object>(
  keyOf: (conversationId: string) => QueryKey,
  fetchThread: (conversationId: string) => Promise<Thread>,
) {
  type Change = ThreadChange<Thread>;
  const underWay = createStore<readonly Change[]>([]);
  watchSessions(() => underWay.set(() => []));
  const hide = (change: Change) => underWay.set((all) => all.filter((each) => each !== change));
  return {
    /** Shows a change in its thread until the returned function is called. */
    showChange(change: Change) {
      underWay.set((all) => [...all, change]);
      return () => hide(change);
    },
    /** The look for a change whose answer was lost: a thread that has it is left as it is. */
    lookForChange: ({ conversationId, patch }: Change): Look<unknown> =>
      lookWhether(
        () => fetchThread(conversationId),
        (thread) => hasChange(thread, patch),
      ),
    /** Makes a change part of the cached thread, once the service has it: as pressed, or as the service answered. */
    keepChange(client: QueryClient, change: Change, patch = change.patch) {
      const queryKey = keyOf(change.conversationId);
      changeCached<Thread>(client, { queryKey, exact: true }, patch);
      hide(change);
    },
    /**
     * A thread as its viewer has left it. Changes are laid over the service's latest answer, so no answer can wipe them,
     * and one that fails takes nothing else along.
     */
    useChanged(conversationId: string, answer: Thread | undefined) {
      const changes = useStore(underWay);
      if (!answer) return undefined;
      return changes
        .filter((change) => change.conversationId === conversationId)
        .reduce<Thread>((thread, { patch }) => patch(thread), answer);
    },
  };
}
