import { Composer } from "@/kit/comments/Composer";
import { authorName } from "@/kit/people/authorName";
import { Button } from "@/ui/Button";
import { Outcome } from "@/ui/Outcome";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useMessageDraft, useReplyTarget } from "./queries";

const longest = 500;

/** Writes a new thread, or a reply to the one that was chosen. */
export function MessageComposer({ tournamentId }: { tournamentId: string }) {
  const draft = useMessageDraft(tournamentId);
  const [target, setTarget] = useReplyTarget(tournamentId);
  return (
    <Column gap="xs">
      {target && (
        <Outcome spoken={`Replying to ${authorName(target.username)}`}>
          <Row gap="s" justify="space-between">
            <Txt kind="small" color="textMuted" numberOfLines={1} style={{ flexShrink: 1 }}>
              {`Replying to ${authorName(target.username)}`}
            </Txt>
            <Button
              small
              variant="text"
              label="Cancel"
              accessibilityLabel="Cancel reply"
              onPress={() => setTarget(undefined)}
            />
          </Row>
        </Outcome>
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
