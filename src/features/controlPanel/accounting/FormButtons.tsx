import { Button } from "@/ui/Button";
import { Row } from "@/ui/Row";

type FormButtonsProps = {
  form: { isSaving: boolean; cancel: () => void; submit: () => void };
  label: string;
  disabled: boolean;
};

/** Ends a form of the books. */
export const FormButtons = ({ form, label, disabled }: FormButtonsProps) => (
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
);
