/*
 * Confirms a sent report and offers to block the author, unless the content is the viewer's own,
 * has no known author, or the author is blocked already. Blocking goes through the provider and,
 * when it succeeds, closes the report; otherwise the player stays here and can try again or leave
 * with Done.
 */
import { useEffect, useRef } from "react";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { IconSymbol } from "@/ui/IconSymbol";
import { Outcome } from "@/ui/Outcome";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useIsWriting } from "@/ui/useWrite";
import { useModeration } from "./ModerationProvider";
import { accountInWords, ownerOf, type ReportTarget } from "./reportTarget";

/** Shown after a report: what happens next, and the offer to block the author. */
export function ReportDone({ target, message }: { target: ReportTarget; message: string }) {
  const { user } = useAuth();
  const { closeReport, block, hasBlocked } = useModeration();
  const { ownerId, ownerUsername } = target;
  // Looked up by owner id and not kept in local state, so the button also shows a block of this
  // account that was started elsewhere.
  const blocking = useIsWriting("block", ownerId);

  /** Another report may be open by the time the block has finished. */
  const open = useRef(false);
  useEffect(() => {
    // Set in the effect and not just as the initial value, because React may run the cleanup and
    // then the effect again on the same component, as Strict Mode does in development.
    open.current = true;
    return () => {
      open.current = false;
    };
  }, []);

  const blockOwner = async () => {
    const blocked = await block(ownerId, ownerUsername);
    // Without the check on open, a slow block would close whatever report the player has opened
    // since, as closeReport clears the current target whichever it is.
    if (blocked && open.current) closeReport();
  };

  return (
    <>
      <Column gap="m" align="center">
        <IconSymbol name="checkmark.circle.fill" size={40} color="accent" />
        <Outcome spoken={message}>
          <Txt align="center">{message}</Txt>
        </Outcome>
        <Txt kind="small" color="textMuted" align="center">
          If it breaks our Community Guidelines it will be removed and the account may be restricted
          or banned. You will not be contacted about the outcome, and the person reported is never
          told who reported them.
        </Txt>
      </Column>
      {ownerOf(target, user?.id) === "other" && !hasBlocked(ownerId) && (
        <Button
          block
          variant="danger"
          icon="nosign"
          label={`Block ${accountInWords(ownerUsername)}`}
          busy={blocking}
          onPress={() => void blockOwner()}
        />
      )}
      <Button block label="Done" onPress={closeReport} />
    </>
  );
}
