/*
 * Reads a tournament's discussion and holds the writes to it: posting, pumping and deleting. All
 * of them work on one cache entry, the one of discussionQuery. A write that succeeds first changes
 * that entry, so the screen follows at once, and then invalidates it, so the server's version
 * replaces the guess. Posting and pumping can also recover from a lost answer by reading the
 * discussion again and looking for their effect.
 */
import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { changeCached } from "@/api/cache";
import { knownBefore, lookForNew } from "@/api/lostAnswers";
import type { TournamentDiscussionMessage } from "@/api/records/tournaments";
import { tournamentsApi } from "@/api/registry";
import {
  flattenComments,
  provisionalId,
  togglePumpInThread,
  withoutComment,
} from "@/kit/comments/comments";
import type { Reply } from "@/kit/comments/useReplyTarget";
import { useGatedSend } from "@/kit/moderation/useGatedSend";
import { listOf, recordReader, text } from "@/lib/recordReader";
import { asRecord, listFrom, recordFrom } from "@/lib/records";
import { useAuth } from "@/shell/session";
import { useWrite } from "@/ui/useWrite";
import { tournamentKey } from "../../queries";
import { withMessage } from "./messages";

type Message = TournamentDiscussionMessage;

/**
 * Threads and replies share these fields. Replies are read without replies of their own, which
 * keeps the discussion at one level.
 */
const fields = { username: text, avatar: text, message: text, created_at: text };
const readThread = recordReader<Message>({
  ...fields,
  replies: listOf(recordReader<Message>(fields)),
});

async function fetchDiscussion(tournamentId: string) {
  const { threads } = recordFrom(await tournamentsApi.discussion(tournamentId));
  return listFrom(threads).map(readThread);
}

/**
 * The key begins with the tournament's own, so invalidating that one by prefix also covers the
 * discussion.
 */
export const discussionQuery = (tournamentId: string) =>
  queryOptions({
    queryKey: [...tournamentKey(tournamentId), "discussion"],
    queryFn: () => fetchDiscussion(tournamentId),
  });

/** What the viewer writes there is kept by. */
export const draftItem = (tournamentId: string) => tournamentKey(tournamentId).join("/");

/** The viewer's unsent message. */
export function useMessageDraft(tournamentId: string, [target, setTarget]: Reply) {
  const client = useQueryClient();
  const { user } = useAuth();
  // Undefined means a new thread. The id is made a string because withMessage compares it with
  // String(thread.id).
  const parentId = target && String(target.id);
  const query = discussionQuery(tournamentId);
  return useGatedSend({
    item: draftItem(tournamentId),
    about: parentId,
    fallbackError: "Post failed",
    send: (message) => tournamentsApi.postDiscussion(tournamentId, message, parentId),
    // When it is unclear whether a post arrived, a fresh read is compared with the messages known
    // before. The lists are flattened so that replies are found too, and a match needs both the
    // viewer's id and the same text.
    recover(message) {
      const known = knownBefore(client.getQueryState<Message[]>(query.queryKey));
      return lookForNew(
        known && flattenComments(known),
        async () => flattenComments(await fetchDiscussion(tournamentId)),
        (each) => String(each.user_id) === String(user?.id) && each.message === message,
      );
    },
    onSuccess(answer, message) {
      const sentAt = Date.now();
      // The target is cleared only if it is still the one this message answered. Someone who chose
      // another thread while it was being sent keeps that choice.
      setTarget((now) => (now === target ? undefined : now));
      // Stands in until the next read. Without an id in the answer it gets a provisional one, made
      // from the same moment as created_at.
      const written: Message = {
        id: answer?.id ?? provisionalId(sentAt),
        user_id: user?.id,
        username: user?.username,
        avatar: user?.avatar,
        message,
        created_at: new Date(sentAt).toISOString(),
      };
      changeCached(client, query, (threads: Message[]) => withMessage(threads, written, parentId));
      void client.invalidateQueries(query);
    },
  });
}

export function useMessageActions(tournamentId: string, { id, user_pumped }: Message) {
  const client = useQueryClient();
  const query = discussionQuery(tournamentId);
  const pump = useWrite({
    name: "pump-tournament-message",
    item: id,
    queued: true,
    mutationFn: () => tournamentsApi.pumpDiscussion(tournamentId, id),
    // Another press would take the pump back.
    recover: () => async () => {
      // The fresh state is compared with the one before the press. If user_pumped was false and is
      // now true, the press did arrive, and the result has the shape that onSuccess expects. If it
      // is still false, or the message is gone, the result is undefined.
      const now = flattenComments(await fetchDiscussion(tournamentId)).find(
        (each) => each.id === id,
      );
      const pumped = !!now?.user_pumped;
      return now && pumped !== !!user_pumped
        ? { pumped, pump_count: now.pump_count ?? 0 }
        : undefined;
    },
    onSuccess(answer) {
      const { pumped, pump_count } = asRecord(answer) ?? {};
      // An answer without them leaves it to the next read.
      if (pumped !== undefined && pump_count !== undefined) {
        changeCached(client, query, (threads: Message[]) =>
          togglePumpInThread(threads, id, pumped, pump_count),
        );
      }
      void client.invalidateQueries(query);
    },
  });
  // The message is taken out of the cache before the next read is asked for, so it stays gone even
  // if that read fails.
  const remove = useWrite({
    name: "delete-tournament-message",
    item: id,
    nowOrNever: true,
    mutationFn: () => tournamentsApi.deleteDiscussion(tournamentId, id),
    onSuccess() {
      changeCached(client, query, (threads: Message[]) => withoutComment(threads, id));
      void client.invalidateQueries(query);
    },
  });
  return { pump, remove };
}
