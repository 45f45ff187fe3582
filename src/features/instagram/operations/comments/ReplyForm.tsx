/*
 * Writes and sends one kind of reply to a comment, public or private, with the differences held in
 * a table. The text lives in useReplies and not in the form, so it survives when the editor is
 * mounted anew for another comment. Sending goes through the shared `run`, and the draft is
 * dropped only on success. The sent mark covers the case in which it stays unclear whether a reply
 * went out.
 */
import { useQueryClient } from "@tanstack/react-query";
import { knownBefore, lookForNew } from "@/api/lostAnswers";
import { instagramApi } from "@/api/registry";
import type { AdminWrites } from "@/kit/admin/useAdminWrites";
import { instagramStatusQuery } from "@/kit/channels/queries";
import { SentBefore } from "@/shell/SentBefore";
import { useSentMark } from "@/shell/useMake";
import { Button } from "@/ui/Button";
import { Field } from "@/ui/Field";
import { commentsQuery, fetchComments, type PostComment, unnamed } from "./queries";
import { type Replies, useReplies } from "./useReplies";

/**
 * The keys have to match those of Replies, since `kind` indexes both. `send` is called as a bare
 * function, so the API methods listed here must work without `this`.
 */
const kinds = {
  public: {
    label: "Public reply",
    placeholder: "Reply publicly as @corvane…",
    maxLength: 2_200,
    button: "Post public reply",
    icon: "arrowshape.turn.up.left",
    variant: "primary",
    send: instagramApi.replyToComment,
    done: "Public reply posted.",
  },
  private: {
    label: "One-time private reply",
    placeholder: "Send one private message within Meta's allowed window…",
    maxLength: 1_000,
    button: "Send private reply",
    icon: "message.fill",
    variant: "secondary",
    send: instagramApi.privateReplyToComment,
    done: "Private reply sent.",
  },
} as const;

type ReplyFormProps = {
  kind: keyof Replies;
  postId: string;
  comment: PostComment;
  writes: Pick<AdminWrites, "run" | "busy">;
  /** For failures without words of their own. */
  failed: string;
};

/** An answer to a comment, below it or to its author alone. */
export function ReplyForm({ kind, postId, comment, writes, failed }: ReplyFormProps) {
  const { label, placeholder, maxLength, button, icon, variant, send, done } = kinds[kind];
  const client = useQueryClient();
  const { replies, type, forget } = useReplies();
  // Named by kind, so an unclear public reply leaves the private form unmarked.
  const sentMark = useSentMark(`instagram-comment-reply ${kind}`);
  const typed = replies[kind];
  // Trimmed for sending and comparing, while `typed` stays as entered: " Thanks! " is sent as
  // "Thanks!". Text of blanks alone leaves the button disabled.
  const message = typed.trim();

  const lookForReply = () => {
    // A customer may write the same.
    const own = client.getQueryData(instagramStatusQuery.queryKey)?.account?.username;
    // Looks for a comment that was not in the cached list before and has the same text. If the
    // account's own name is known, the author has to be that name or `unnamed`; if it is not, the
    // text alone decides.
    return lookForNew(
      knownBefore(client.getQueryState<PostComment[]>(commentsQuery(postId).queryKey)),
      () => fetchComments(postId),
      ({ text, username }) =>
        text.trim() === message && (!own || [own, unnamed].includes(username)),
    );
  };
  // Nothing tells whether a private one has arrived. Instagram refuses a second one.
  const lookInVain = () => () => Promise.reject(new Error("Private replies aren’t listed"));
  // Decides how a lost answer is treated. A public reply can be found among the comments, whereas
  // the check for a private one always rejects, so it is never taken as confirmed.
  const isPublic = kind === "public";

  const reply = () =>
    writes.run<unknown>({
      sentMark,
      send: () => send(comment.id, message),
      what: isPublic ? { reply: message, to: comment.id } : undefined,
      recover: isPublic ? lookForReply : lookInVain,
      done,
      failed,
      // Names just this kind and the text as it was when sent, so the draft in the other form is
      // kept.
      onSuccess: () => forget({ [kind]: typed }),
    });
  return (
    <>
      <Field
        multiline
        label={label}
        placeholder={placeholder}
        maxLength={maxLength}
        value={typed}
        onChangeText={(text) => {
          // Changed text is a different reply, so the mark of the earlier attempt goes. While a
          // write is running it has to stay, as it belongs to the reply under way.
          if (!writes.busy) sentMark.forget();
          type({ [kind]: text });
        }}
      />
      {!writes.busy && <SentBefore error={sentMark.error} />}
      <Button
        variant={variant}
        icon={icon}
        label={button}
        busy={writes.busy}
        disabled={!message}
        onPress={reply}
      />
    </>
  );
}
