/*
 * Takes the place of the form when the current requirement is already signed, so that going on
 * sends no second signature.
 */
import { Button } from "@/ui/Button";
import { IconSymbol } from "@/ui/IconSymbol";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";

export function SignedNote({ onContinue }: { onContinue: () => void }) {
  return (
    <>
      <Row gap="s">
        <IconSymbol name="checkmark.circle.fill" size={22} color="accent" />
        <Column fill>
          <Txt>Signed — nothing more to do here.</Txt>
        </Column>
      </Row>
      <Button label="Continue" onPress={onContinue} />
    </>
  );
}
