/*
 * Lists the comments of a post and places the editor for the chosen one below. The first comment
 * is chosen by itself unless a reply is waiting; pressing a row chooses another and scrolls to the
 * editor. Only the id is kept in state, while the comment is looked up in the query's data at each
 * render, so hiding, deleting and refetching take effect here without further steps.
 */
import { useEffect, useRef, useState } from "react";
import type { ViewInstance } from "react-native";
import { type Id, isSameId } from "@/api/address";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { formatAdminDate } from "@/kit/admin/formatAdminDate";
import type { AdminWrites } from "@/kit/admin/useAdminWrites";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { Settled } from "@/ui/Settled";
import { space } from "@/ui/scale";
import { scrollTo } from "@/ui/scrollIntoView";
import { Notice } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { CommentEditor } from "./CommentEditor";
import { commentsQuery } from "./queries";
import { useReplies } from "./useReplies";

type PostCommentsProps = { postId: string; writes: Pick<AdminWrites, "run" | "busy"> };

/** The comments on a post, and what can be done about the chosen one. */
export function PostComments({ postId, writes }: PostCommentsProps) {
  const query = usePageQuery(commentsQuery(postId));
  // Reads the same drafts that the reply forms write, which is how this component knows of text
  // typed further down.
  const { isWaiting } = useReplies();
  const [chosenId, choose] = useState<Id>();
  const chosen = query.data?.find(({ id }) => isSameId(id, chosenId));
  // Undefined for an empty list, so nothing is chosen then. Choosing during the render ends after
  // one repeat, because the id just set is found in the list. With comments A and B, when A
  // vanishes under a half-written reply, B is first but is not chosen, and the notice asks for a
  // choice instead.
  const first = query.data?.[0]?.id;
  // The comment being answered may be deleted at any moment. Its answer must not go to whoever comes first then.
  if (first && !chosen && !isWaiting) choose(first);

  const editor = useRef<ViewInstance>(null);
  // Each press stores a new object, so pressing the row that is already chosen scrolls again. The
  // automatic choice leaves this alone, and so the page does not move by itself.
  const [pressed, press] = useState<object>();
  useEffect(() => {
    // It stands below the whole list.
    if (pressed && editor.current) scrollTo(editor.current, space.l);
  }, [pressed]);

  return (
    <>
      <Card small title={`Comments · ${query.data?.length ?? 0}`}>
        <QueryView
          query={query}
          errorText="Could not load comments."
          empty={<AdminEmpty>This post has no comments.</AdminEmpty>}
        >
          {(comments) => (
            <Column>
              {comments.map(({ id, username, text, timestamp, hidden }) => (
                <QuietBoundary key={id}>
                  <AdminDataRow
                    title={`@${username}`}
                    detail={text}
                    meta={`${formatAdminDate(timestamp)}${hidden ? " · Hidden" : ""}`}
                    selected={isSameId(id, chosen?.id)}
                    onPress={() => {
                      // Both updates are applied in one render, and the effect runs after it, so
                      // the scroll finds the editor of the new comment in place.
                      choose(id);
                      press({});
                    }}
                  />
                </QuietBoundary>
              ))}
            </Column>
          )}
        </QueryView>
      </Card>
      <Settled ref={editor}>
        {/* Anew for each comment, or the keyboard would stay open for the next one. */}
        {chosen && (
          <CommentEditor key={chosen.id} postId={postId} comment={chosen} writes={writes} />
        )}
        {first && !chosen && (
          <Notice tone="info" text="Your reply is kept. Choose the comment that it is for." />
        )}
      </Settled>
    </>
  );
}
