/*
 * Renders the field that renames a squad. The form from `useSquadName` holds the typed text,
 * decides whether Save can be pressed and sends the write, while this component binds it to the
 * field, the button and `EarlierEdits`. The error line stays hidden while a save runs, so an old
 * failure doesn't stand beside a busy button.
 */
import { View } from "react-native";
import { EarlierEdits } from "@/shell/EarlierEdits";
import { Button } from "@/ui/Button";
import { Field } from "@/ui/Field";
import { Row } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { ErrorLine } from "@/ui/states";
import { useSquadName } from "./squadWrites";

type SquadNameProps = { conversationId: string; title: string };

export function SquadName({ conversationId, title }: SquadNameProps) {
  const form = useSquadName(conversationId, title);
  const { bind, canSave, isSaving, save, error } = form;
  return (
    <Section title="SQUAD NAME">
      <Row gap="s">
        <View style={{ flex: 1 }}>
          <Field
            {...bind("title")}
            placeholder="Squad name"
            autoCapitalize="words"
            maxLength={60}
          />
        </View>
        <Button label="Save" onPress={save} disabled={!canSave} busy={isSaving} />
      </Row>
      <EarlierEdits form={form} />
      {error && !isSaving && <ErrorLine error={error} fallback="Could not rename the squad." />}
    </Section>
  );
}
