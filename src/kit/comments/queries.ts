import { useMutation, useQuery, useQueryClient } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import type { Comment, PumpAnswer } from "@/api/records/moderation";
import { eventsApi, socialApi } from "@/api/registry";
import { useHideBlocked } from "@/kit/moderation/ModerationProvider";
import { useGatedSend } from "@/kit/moderation/useGatedSend";
import { recordsIn } from "@/lib/records";
import { flattenComments, type PumpType, pumpTypeFor, togglePumpInThread } from "./comments";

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

/** The comments of an answer. Whatever else is in it would take the page down. */
const asThread = (answer: unknown) =>
  recordsIn(answer as Comment[]).map((comment) => ({
    ...comment,
    replies: recordsIn(comment.replies),
  }));

export const fetchCommentsFor = async (kind: string, itemId: Id) =>
  asThread(await endpointFor(kind, "list")(itemId));

export const postCommentFor = async (
  kind: string,
  itemId: Id,
  content: string,
  parentId?: Id | null,
) => endpointFor(kind, "add")(itemId, content, parentId ? String(parentId) : null);

export const deleteCommentFor = async (kind: string, itemId: Id, commentId: Id) =>
  endpointFor(kind, "remove")(itemId, commentId);

/** What is commented on, and how its comments are read and written. */
export type CommentThread = {
  kind: string;
  /** Its place in the cache, shared by all who show it. */
  queryKey: string[];
  staleTime: number;
  /** Whether it is known what is commented on. */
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

/** The comments on a play: its score card and its replay show the same ones. */
export function playThread(play: Id): CommentThread {
  const playId = String(play);
  return {
    kind: "play",
    queryKey: ["play-comments", playId],
    staleTime: 10_000,
    known: !!playId,
    pumpType: "play",
    fetch: async () => asThread(await socialApi.playComments(playId)),
    post: (content) => socialApi.addPlayComment(playId, content),
    remove: (commentId) => socialApi.deletePlayComment(commentId),
  };
}

const authorOf = (comment: Comment) => comment.user_id;

/** The comments that the viewer may see, replies after what they answer. */
export function useComments({ queryKey, staleTime, known, fetch }: CommentThread) {
  const query = useQuery({ queryKey, staleTime, queryFn: fetch, enabled: known });
  return { query, comments: useHideBlocked(flattenComments(query.data), authorOf) };
}

type CommentDraftOptions = {
  fallbackError?: string;
  /** The comment that is answered. */
  parentId?: Id;
  onSent?: () => void;
};

/** The unsent comment of a view. It goes to what was open at the press, whatever is open when it arrives. */
export function useCommentDraft(thread: CommentThread, options: CommentDraftOptions = {}) {
  const { fallbackError = "Failed to post", parentId, onSent } = options;
  const queryClient = useQueryClient();
  const { mutateAsync } = useMutation({
    mutationFn: (write: { content: string; to: CommentThread; parentId?: Id }) =>
      write.to.post(write.content, write.parentId),
    onSuccess: (_, { to }) => void queryClient.invalidateQueries({ queryKey: to.queryKey }),
  });
  return useGatedSend({
    scope: thread.queryKey.join("/"),
    fallbackError,
    send: (content) => mutateAsync({ content, to: thread, parentId }),
    onSent,
  });
}

const deleteKey = ["delete-comment"];

/** Deletes without a question. A failure leaves the comment where it is. */
export function useDeleteComment(thread: CommentThread, onChanged?: () => void) {
  const queryClient = useQueryClient();
  const { mutate, isPending, variables } = useMutation({
    mutationKey: deleteKey,
    mutationFn: ({ id, from }: { id: Id; from: CommentThread }) => from.remove(id),
    onSuccess(_, { from }) {
      onChanged?.();
      return queryClient.invalidateQueries({ queryKey: from.queryKey });
    },
  });
  return {
    deleting: isPending ? variables.id : undefined,
    deleteComment(id: Id) {
      // The second of two quick presses comes before the button is off.
      const running = queryClient.isMutating({
        mutationKey: deleteKey,
        predicate: ({ state }) => (state.variables as { id: Id }).id === id,
      });
      if (!running) mutate({ id, from: thread });
    },
  };
}

/** Shows what the service has made of the pump, not before. */
export function usePumpComment({ queryKey, pumpType }: CommentThread) {
  const queryClient = useQueryClient();
  const { mutate } = useMutation({
    mutationFn: (pump: { type: PumpType; id: string; queryKey: string[] }) =>
      socialApi.pumpComment(pump.type, pump.id) as Promise<PumpAnswer>,
    onSuccess({ pumped, pump_count }, { id, queryKey }) {
      queryClient.setQueryData<Comment[]>(
        queryKey,
        (thread) => thread && togglePumpInThread(thread, id, pumped, pump_count),
      );
      // What is being read just now may be from before the pump.
      if (queryClient.isFetching({ queryKey })) void queryClient.invalidateQueries({ queryKey });
    },
  });
  return pumpType && ((id: Id) => mutate({ type: pumpType, id: String(id), queryKey }));
}
