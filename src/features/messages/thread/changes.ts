import type { QueryClient } from "@tanstack/react-query";
import { changeCached } from "@/api/cache";
import { type Look, lookWhether } from "@/api/lostAnswers";
import { getConversationQueryKey } from "@/api/messageKeys";
import { watchSessions } from "@/api/session";
import { createStore, useStore } from "@/lib/store";
import { fetchThread, type Thread } from "../queries";
import type { Patch } from "./patches";

export type Change = { conversationId: string; patch: Patch };

/**
 * What has been pressed and not yet been answered, in the order of the presses. The query cache would tell of its writes
 * only after the next frame.
 */
const underWay = createStore<readonly Change[]>([]);
watchSessions(() => underWay.set(() => []));

const hideChange = (change: Change) => underWay.set((all) => all.filter((each) => each !== change));

/** Shows a change in its thread until the returned function is called. */
export function showChange(change: Change) {
  underWay.set((all) => [...all, change]);
  return () => hideChange(change);
}

/** The look for a change whose answer was lost: a thread that has it is left as it is. */
export const lookForChange = ({ conversationId, patch }: Change): Look<unknown> =>
  lookWhether(
    () => fetchThread(conversationId),
    (thread) => patch(thread) === thread,
  );

/** Makes a change part of the cached thread, once the service has it. */
export function keepChange(client: QueryClient, change: Change) {
  const queryKey = getConversationQueryKey(change.conversationId);
  changeCached<Thread>(client, { queryKey, exact: true }, change.patch);
  hideChange(change);
}

/**
 * A thread as its viewer has left it. Changes are laid over the service's latest answer, so no answer can wipe them, and
 * one that fails takes nothing else along.
 */
export function useChanged(conversationId: string, answer: Thread | undefined) {
  const changes = useStore(underWay);
  if (!answer) return undefined;
  return changes
    .filter((change) => change.conversationId === conversationId)
    .reduce((thread, { patch }) => patch(thread), answer);
}
