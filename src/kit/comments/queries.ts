import { useQuery, useQueryClient } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import { changeCached } from "@/api/cache";
import type { Comment } from "@/api/records/moderation";
import { eventsApi, socialApi } from "@/api/registry";
import { useHideBlocked } from "@/kit/moderation/ModerationProvider";
import { useGatedSend } from "@/kit/moderation/useGatedSend";
import { asRecord, listFrom, recordsIn } from "@/lib/records";
import { useAuth } from "@/shell/session";
import { useIsWriting, useWrite } from "@/ui/useWrite";
import {
  flattenComments,
  type PumpType,
  pumpTypeFor,
  togglePumpInThread,
  withComment,
  withoutComment,
} from "./comments";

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
  listFrom(answer as Comment[]).map((comment) => ({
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

/** Shows at once what a write has made of the comments, and asks for them again. */
function useThreadChange() {
  const client = useQueryClient();
  return ({ queryKey }: CommentThread, change: (comments: Comment[]) => Comment[]) => {
    changeCached(client, { queryKey }, change);
    void client.invalidateQueries({ queryKey });
  };
}

type CommentDraftOptions = {
  fallbackError?: string;
  /** The comment that is answered. */
  parentId?: Id;
  onSent?: () => void;
};

/** The unsent comment on something. */
export function useCommentDraft(thread: CommentThread, options: CommentDraftOptions = {}) {
  const { fallbackError = "Failed to post", parentId, onSent } = options;
  const { user } = useAuth();
  const show = useThreadChange();
  return useGatedSend({
    item: thread.queryKey.join("/"),
    fallbackError,
    onSent,
    async send(content) {
      const sentAt = Date.now();
      const answer = await thread.post(content, parentId);
      const written: Comment = {
        id: `new ${sentAt}`,
        parent_id: parentId,
        user_id: user?.id,
        username: user?.username,
        avatar: user?.avatar,
        content,
        created_at: new Date(sentAt).toISOString(),
        // The service may answer with the comment itself, or with nothing.
        ...asRecord(answer as Partial<Comment>),
      };
      show(thread, (comments) => withComment(comments, written));
    },
  });
}

/** Deletes without a question. A failure leaves the comment where it is. */
export function useDeleteComment(thread: CommentThread, onChanged?: () => void) {
  const show = useThreadChange();
  const { write } = useWrite({
    name: "delete-comment",
    item: (id: Id) => `${thread.kind} ${id}`,
    mutationFn: thread.remove,
    onSuccess(_, id) {
      show(thread, (comments) => withoutComment(comments, id));
      onChanged?.();
    },
  });
  return write;
}

/** For the button of one comment. */
export const useIsDeleting = (kind: string, id: Id) =>
  useIsWriting("delete-comment", `${kind} ${id}`);

/** Shows what the service has made of the pump, not before. */
export function usePumpComment({ queryKey, pumpType }: CommentThread) {
  const client = useQueryClient();
  const { write } = useWrite({
    name: "pump-comment",
    item: (id: Id) => `${pumpType} ${id}`,
    queued: true,
    mutationFn: (id: Id) => socialApi.pumpComment(pumpType as PumpType, String(id)),
    onSuccess: ({ pumped, pump_count }, id) =>
      changeCached(client, { queryKey }, (comments: Comment[]) =>
        togglePumpInThread(comments, id, pumped, pump_count),
      ),
  });
  return pumpType && write;
}
