/*
 * Shows a venue's comments below a box for writing a new one. The draft comes from
 * `useVenueComment`, bound to the venue's id, while the comments are handed in by the caller.
 * `useHideBlocked` filters the top level here by `authorOf`, and `VenueComment` does the same for
 * replies.
 */
import type { WorldMaxComment } from "@/api/records/worldMax";
import { Composer } from "@/kit/comments/Composer";
import { useHideBlocked } from "@/kit/moderation/ModerationProvider";
import { SectionHeading } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import { Column } from "@/ui/Row";
import { EmptyState } from "@/ui/states";
import { useVenueComment } from "./queries";
import { authorOf, VenueComment } from "./VenueComment";

type DiscussionProps = { id: string; comments: readonly WorldMaxComment[] };

export function Discussion({ id, comments }: DiscussionProps) {
  // The empty state further down tests `shown`, not `comments`, so it also appears when there are
  // comments but the filter leaves none of them.
  const shown = useHideBlocked(comments, authorOf);
  return (
    <Column gap="l">
      <SectionHeading
        eyebrow="LOCAL KNOWLEDGE"
        title="What changed? What should players know?"
        description="Use discussion for current pad condition, queues, pricing changes and venue etiquette."
      />
      <Composer
        draft={useVenueComment(id)}
        placeholder="Add a useful update…"
        label="Add a useful venue update"
        sendLabel="Post venue update"
        maxLength={1200}
        maxHeight={130}
      />
      <InTurn first={6}>
        {shown.map((comment) => (
          <VenueComment key={comment.id} comment={comment} />
        ))}
      </InTurn>
      {!shown.length && (
        <EmptyState
          icon="bubble.left.and.bubble.right.fill"
          title="Start with one useful detail"
          body="Ask a question, note the busy hours, or report the current pad condition."
        />
      )}
    </Column>
  );
}
