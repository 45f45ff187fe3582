import { useState } from "react";
import { StyleSheet } from "react-native";
import { Button } from "@/ui/Button";
import { Outcome } from "@/ui/Outcome";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import type { AnyForm } from "./useForm";

const text = "Unsaved changes from earlier.";

type EditedForm = Pick<AnyForm, "isNew" | "edited" | "isSaving">;

/** The fields that were edited before this was mounted, and still are. */
export function useEarlierEdits({ isNew, edited, isSaving }: EditedForm) {
  const [earlier, setEarlier] = useState(isNew || isSaving ? [] : edited);
  const left = earlier.filter((field) => edited.includes(field));
  // What is typed there from then on is known to whoever types it.
  if (left.length < earlier.length) setEarlier(left);
  return left;
}

type EarlierEditsProps = { form: EditedForm & Pick<AnyForm, "leave"> };

/**
 * For a form over a stored record that opens with edits in it: days after Android has ended the app, they look like what is
 * stored, and would be saved with the next change. It decides when it is mounted: where a form is built anew while
 * somebody types, `useEarlierEdits` is asked above it first.
 */
export function EarlierEdits({ form }: EarlierEditsProps) {
  const { isSaving, leave } = form;
  if (!useEarlierEdits(form).length) return null;
  return (
    <Outcome stay spoken={text}>
      <Row gap="m">
        <Txt kind="small" color="amber" style={styles.words}>
          {text}
        </Txt>
        <Button
          small
          variant="text"
          label="Discard them"
          disabled={isSaving}
          // Fields may belong together, so all of them go.
          onPress={() =>
            leave(
              () => undefined,
              "They have not been saved. What you have changed since then goes, too.",
            )
          }
        />
      </Row>
    </Outcome>
  );
}

const styles = StyleSheet.create({ words: { flex: 1 } });
