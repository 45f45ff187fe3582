/*
 * Ends the sign-off once there is no further step, saying either that the guest is confirmed or
 * that something is still pending.
 */
import { Button } from "@/ui/Button";
import { IconSymbol } from "@/ui/IconSymbol";
import { Outcome } from "@/ui/Outcome";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";

type FinishedProps = { title: string; isConfirmed: boolean; onDone: () => void };

/**
 * Getting to the end doesn't prove that everything is signed, so the caller works out
 * `isConfirmed` from the signatures.
 */
export function Finished({ title, isConfirmed, onDone }: FinishedProps) {
  // Used for both the spoken outcome and the visible title, so the two can't differ.
  const heading = isConfirmed ? "You're confirmed!" : "Almost there";
  return (
    <>
      <Outcome spoken={heading}>
        <Column gap="s" align="center" pad="m">
          <IconSymbol name="checkmark.circle.fill" size={56} color="accent" />
          <Txt kind="title" align="center">
            {heading}
          </Txt>
          <Txt color="textMuted" align="center">
            {isConfirmed
              ? `See you at ${title}. Your RSVP is locked in — the host can see you completed sign-off.`
              : "Some steps are still pending. Reopen sign-off to finish them."}
          </Txt>
        </Column>
      </Outcome>
      <Button label="Done" onPress={onDone} />
    </>
  );
}
