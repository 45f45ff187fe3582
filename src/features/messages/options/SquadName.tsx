import { View } from "react-native";
import { Button } from "@/ui/Button";
import { Field } from "@/ui/Field";
import { Row } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { useSquadName } from "./squadWrites";

type SquadNameProps = { conversationId: string; title: string };

export function SquadName({ conversationId, title }: SquadNameProps) {
  const { typed, setTyped, canSave, isSaving, save } = useSquadName(conversationId, title);
  return (
    <Section title="SQUAD NAME">
      <Row gap="s">
        <View style={{ flex: 1 }}>
          <Field value={typed} onChangeText={setTyped} placeholder="Squad name" maxLength={60} />
        </View>
        <Button label="Save" onPress={save} disabled={!canSave} busy={isSaving} />
      </Row>
    </Section>
  );
}
