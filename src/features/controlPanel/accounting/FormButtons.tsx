/*
 * Shows any error of the last attempt above a row with Cancel and the submit button, both wired to
 * the form passed in.
 */
import { SentBefore } from "@/shell/SentBefore";
import { Button } from "@/ui/Button";
import { Row } from "@/ui/Row";

type FormButtonsProps = {
  /**
   * Only these four members are needed, so forms with different drafts can share the buttons.
   */
  form: { isSaving: boolean; error?: Error; cancel: () => void; submit: () => void };
  label: string;
  /**
   * Blocks submitting only; Cancel is locked just while saving.
   */
  disabled: boolean;
};

/** Ends a form of the books. */
export const FormButtons = ({ form, label, disabled }: FormButtonsProps) => (
  <>
    <SentBefore error={form.error} />
    <Row wrap gap="s" justify="flex-end">
      <Button variant="secondary" label="Cancel" disabled={form.isSaving} onPress={form.cancel} />
      <Button
        icon="checkmark"
        label={label}
        disabled={disabled}
        busy={form.isSaving}
        onPress={form.submit}
      />
    </Row>
  </>
);
