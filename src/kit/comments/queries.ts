import { type QueryKey, useQueryClient } from "@tanstack/react-query";
import { type Id, isSameId } from "@/api/address";
import { changeCached, refreshAll } from "@/api/cache";
import { knownBefore, lookForGone, lookForNew } from "@/api/lostAnswers";
import type { Comment } from "@/api/records/moderation";
import { eventsApi, socialApi } from "@/api/registry";
import { useHideBlocked } from "@/kit/moderation/ModerationProvider";
import { useGatedSend } from "@/kit/moderation/useGatedSend";
import { recordReader, text } from "@/lib/recordReader";
import { asRecord, listFrom, recordFrom, recordsIn } from "@/lib/records";
import { useAuth } from "@/shell/session";
import { notifyFailure } from "@/ui/dialogs";
import { usePageQuery } from "@/ui/usePageQuery";
import { useIsWriting, useWrite } from "@/ui/useWrite";
import {
  flattenComments,
  type PumpType,
  provisionalId,
  pumpTypeFor,
  togglePumpInThread,
  withComment,
  withoutComment,
} from "./comments";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    comments: [kind: string, itemId: string];
    "play-comments": [playId: string];
  }
}

type Endpoints = {
  list: (itemId: Id) => Promise<unknown>;
  add: (itemId: Id, content: string, parentId: string | null) => Promise<unknown>;
  remove?: (itemId: Id, commentId: Id) => Promise<unknown>;
};

const endpoints: Partial<Record<string, Endpoints>> = {
  post: { list: socialApi.comments, add: socialApi.addPostComment },
  upscore: { list: socialApi.upscoreComments, add: socialApi.addUpscoreComment },
  clear: { list: socialApi.clearComments, add: socialApi.addClearComment },
  weekly_challenge: {
    list: socialApi.weeklyChallengePlayComments,
    add: socialApi.addWeeklyChallengePlayComment,
  },
  event: {
    list: eventsApi.comments,
    add: eventsApi.addComment,
    remove: eventsApi.deleteComment,
  },
};

function endpointFor<Name extends keyof Endpoints>(kind: string, name: Name) {
  const endpoint = endpoints[kind]?.[name];
  if (!endpoint) throw new Error(`Unsupported comment type ${kind}`);
  return endpoint;
}

const readFields = recordReader<Comment>({ username: text, avatar: text, content: text });

const readComment = (comment: Comment): Comment => ({
  ...readFields(comment),
  replies: recordsIn(comment.replies).map(readFields),
});

const fetchCommentsFor = async (kind: string, itemId: Id) =>
  listFrom((await endpointFor(kind, "list")(itemId)) as Comment[]).map(readComment);

const postCommentFor = async (kind: string, itemId: Id, content: string, parentId?: Id | null) =>
  endpointFor(kind, "add")(itemId, content, parentId ? String(parentId) : null);

const deleteCommentFor = async (kind: string, itemId: Id, commentId: Id) =>
  endpointFor(kind, "remove")(itemId, commentId);

/** What is commented on, and how its comments are read and written. */
export type CommentThread = {
  kind: string;
  queryKey: QueryKey;
  staleTime: number;
  /** False while the caller doesn't know yet what is commented on. */
  known: boolean;
  pumpType?: PumpType;
  fetch: () => Promise<Comment[]>;
  post: (content: string, parentId?: Id) => Promise<unknown>;
  remove: (commentId: Id) => Promise<unknown>;
};

/** The comments on a post, an upscore, a clear, a weekly-challenge play or an event. */
export function itemThread(kind = "", item: Id = ""): CommentThread {
  const itemId = String(item);
  const known = !!kind && !!itemId;
  return {
    kind,
    queryKey: ["comments", kind, itemId],
    staleTime: 5_000,
    known,
    pumpType: pumpTypeFor(kind),
    fetch: () => fetchCommentsFor(kind, itemId),
    async post(content, parentId) {
      if (!known) throw new Error("Missing target");
      return postCommentFor(kind, itemId, content, parentId);
    },
    remove: (commentId) => deleteCommentFor(kind, itemId, commentId),
  };
}

/** The comments on a play. Its score card and its replay show the same ones. */
export function playThread(play: Id): CommentThread {
  const playId = String(play);
  return {
    kind: "play",
    queryKey: ["play-comments", playId],
    staleTime: 10_000,
    known: !!playId,
    pumpType: "play",
    // Here the service may leave out an empty list.
    fetch: async () => recordsIn(await socialApi.playComments(playId)).map(readComment),
    post: (content) => socialApi.addPlayComment(playId, content),
    remove: (commentId) => socialApi.deletePlayComment(commentId),
  };
}

const authorOf = (comment: Comment) => comment.user_id;

/** The comments that the viewer may see, each followed by its replies. */
export function useComments(thread: CommentThread) {
  const { queryKey, staleTime, known, fetch } = thread;
  const query = usePageQuery({
    queryKey,
    staleTime,
    queryFn: fetch,
    // Null once what is commented on has been deleted.
    enabled: ({ state }) => known && state.data !== null,
  });
  return { query, comments: useHideBlocked(flattenComments(query.data), authorOf) };
}

/** Shows what a write has changed at once. Other pages count and quote the comments: they follow. */
function useThreadChange() {
  const client = useQueryClient();
  return ({ queryKey }: CommentThread, change: (comments: Comment[]) => Comment[]) => {
    changeCached(client, { queryKey }, change);
    refreshAll(client);
  };
}

/** What the viewer writes there is kept by. */
export const draftItem = ({ queryKey }: CommentThread) => queryKey.join("/");

type CommentDraftOptions = {
  fallbackError?: string;
  /** The comment that is answered. */
  parentId?: Id;
  onSent?: () => void;
  /** Unlike `onSent`, also called if the composer was closed meanwhile. */
  onPosted?: () => void;
};

/** The viewer's unsent comment. A hidden sheet must not hold it, or nobody would be told that sending failed. */
export function useCommentDraft(thread: CommentThread, options: CommentDraftOptions = {}) {
  const { fallbackError = "Failed to post", parentId, onSent, onPosted } = options;
  const client = useQueryClient();
  const { user } = useAuth();
  const show = useThreadChange();
  return useGatedSend({
    item: draftItem(thread),
    about: parentId,
    fallbackError,
    onSent,
    // The service may respond with the comment itself, or with nothing.
    send: async (content) => asRecord((await thread.post(content, parentId)) as Comment),
    recover(content) {
      const known = knownBefore(client.getQueryState<Comment[]>(thread.queryKey));
      return lookForNew(
        known && flattenComments(known),
        async () => flattenComments(await thread.fetch()),
        (comment) => isSameId(comment.user_id, user?.id) && comment.content === content,
      );
    },
    onSuccess(response, content) {
      const sentAt = Date.now();
      const written: Comment = {
        id: provisionalId(sentAt),
        parent_id: parentId,
        user_id: user?.id,
        username: user?.username,
        avatar: user?.avatar,
        content,
        created_at: new Date(sentAt).toISOString(),
        ...(response && (readFields(response) as Partial<Comment>)),
      };
      show(thread, (comments) => withComment(comments, written));
      onPosted?.();
    },
  });
}

/** Deletes without asking. A failure leaves the comment where it is. */
export function useDeleteComment(thread: CommentThread) {
  const show = useThreadChange();
  const { write } = useWrite({
    name: "delete-comment",
    item: (id: Id) => `${thread.kind} ${id}`,
    mutationFn: thread.remove,
    recover: (id) => lookForGone(async () => flattenComments(await thread.fetch()), id),
    nowOrNever: true,
    onSuccess: (_, id) => show(thread, (comments) => withoutComment(comments, id)),
    onError: (error) => notifyFailure("Delete failed", error, "Try again."),
  });
  return write;
}

export const useIsDeleting = (kind: string, id: Id) =>
  useIsWriting("delete-comment", `${kind} ${id}`);

/** A pump shows once the service has confirmed it. Threads whose comments can't be pumped get none. */
export function usePumpComment({ queryKey, pumpType, fetch }: CommentThread) {
  const client = useQueryClient();
  const find = (comments: Comment[] | undefined, id: Id) =>
    flattenComments(comments).find((comment) => isSameId(comment.id, id));
  const isToBePumped = (id: Id) => !find(client.getQueryData<Comment[]>(queryKey), id)?.user_pumped;
  const { write } = useWrite({
    name: "pump-comment",
    item: (id: Id) => `${pumpType} ${id}`,
    queued: true,
    mutationFn: async (id: Id) =>
      recordFrom(await socialApi.pumpComment(pumpType as PumpType, String(id))),
    // A press that takes a pump back is another one than that which gave it.
    identity: isToBePumped,
    recover(id) {
      const pumped = isToBePumped(id);
      return async () => {
        const now = find(await fetch(), id);
        return !!now?.user_pumped === pumped
          ? { pumped, pump_count: now?.pump_count ?? 0 }
          : undefined;
      };
    },
    onSuccess: ({ pumped, pump_count }, id) =>
      changeCached(client, { queryKey }, (comments: Comment[]) =>
        togglePumpInThread(comments, id, pumped, pump_count),
      ),
  });
  return pumpType && write;
}
