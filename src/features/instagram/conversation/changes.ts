/*
 * Binds the shared chat changes to Instagram threads: the key finds the cached conversation, and
 * the fetch reads past the cache.
 */
import { createChanges, type ThreadChange } from "@/kit/chat/createChanges";
import { fetchInstagramThread, type InstagramConversation, instagramThreadQuery } from "./queries";

export type Change = ThreadChange<InstagramConversation>;

export const { showChange, lookForChange, keepChange, useChanged } = createChanges(
  (threadId) => instagramThreadQuery(threadId).queryKey,
  fetchInstagramThread,
);
