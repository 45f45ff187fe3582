/*
 * Joins the draft of a message to the input, and shows above it whom a reply is for. The target is
 * shared with the page through the reply pair, so a thread can set it and cancelling here clears
 * it.
 */
import { Composer } from "@/kit/comments/Composer";
import { ReplyingTo } from "@/kit/comments/ReplyingTo";
import type { Reply } from "@/kit/comments/useReplyTarget";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useInSight } from "@/ui/useInSight";
import { useMessageDraft } from "./queries";

/**
 * The same limit is given to the input and shown in the counter, as in "12/500".
 */
const longest = 500;

/** Writes a new thread, or a reply to the one that was chosen. */
export function MessageComposer({ tournamentId, reply }: { tournamentId: string; reply: Reply }) {
  const draft = useMessageDraft(tournamentId, reply);
  const [target, setTarget] = reply;
  return (
    <Column ref={useInSight(target)} gap="xs">
      {target && (
        <ReplyingTo username={target.username || "user"} onCancel={() => setTarget(undefined)} />
      )}
      <Composer
        draft={draft}
        maxLength={longest}
        placeholder={target ? "Write a reply…" : "Add to the discussion…"}
        sendWord="Post"
      />
      <Txt kind="caption" color="textDim" tabular>
        {`${draft.text.length}/${longest}`}
      </Txt>
    </Column>
  );
}
