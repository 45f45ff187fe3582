import { Button } from "@/ui/Button";
import { IconSymbol } from "@/ui/IconSymbol";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

export function SignedNote({ onContinue }: { onContinue: () => void }) {
  const { theme } = useTheme();
  return (
    <>
      <Row gap="s">
        <IconSymbol name="checkmark.circle.fill" size={22} color={theme.accent} />
        <Column fill>
          <Txt>Signed — nothing more to do here.</Txt>
        </Column>
      </Row>
      <Button label="Continue" onPress={onContinue} />
    </>
  );
}
