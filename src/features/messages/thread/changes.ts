/*
 * Binds the kit's general handling of chat changes to threads, through their query key and their
 * fetch.
 */
import { getConversationQueryKey } from "@/api/messageKeys";
import { createChanges, type ThreadChange } from "@/kit/chat/createChanges";
import { fetchThread, type Thread } from "../queries";

export type Change = ThreadChange<Thread>;

export const { showChange, lookForChange, keepChange, useChanged } = createChanges(
  getConversationQueryKey,
  fetchThread,
);
