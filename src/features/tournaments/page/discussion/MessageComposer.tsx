import { Composer } from "@/kit/comments/Composer";
import { ReplyingTo } from "@/kit/comments/ReplyingTo";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useInSight } from "@/ui/useInSight";
import { useMessageDraft, useReplyTarget } from "./queries";

const longest = 500;

/** Writes a new thread, or a reply to the one that was chosen. */
export function MessageComposer({ tournamentId }: { tournamentId: string }) {
  const draft = useMessageDraft(tournamentId);
  const [target, setTarget] = useReplyTarget(tournamentId);
  return (
    <Column ref={useInSight(target)} gap="xs">
      {target && <ReplyingTo username={target.username} onCancel={() => setTarget(undefined)} />}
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
