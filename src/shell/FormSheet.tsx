/*
 * Wraps a form's fields in a sheet with Cancel and save buttons below them. Both ways out, the
 * sheet's own and Cancel, go through the form's `leave`. Saving only starts the work: the sheet
 * closes when the form reports `saved`.
 */
import { useEffect, useEffectEvent } from "react";
import { BottomSheet, type BottomSheetProps } from "@/ui/BottomSheet";
import { Button } from "@/ui/Button";
import { Column, Row } from "@/ui/Row";
import { ErrorLine } from "@/ui/states";
import { EarlierEdits } from "./EarlierEdits";
import type { AnyForm } from "./useForm";

type FormSheetProps<Answer> = Omit<
  BottomSheetProps,
  "visible" | "dismissOnBackdrop" | "closeLabel" | "footer"
> & {
  form: AnyForm<Answer>;
  /** On the button that saves. */
  saveLabel: string;
  /**
   * Blocks only the button; `form.save` itself doesn't look at it.
   */
  canSave?: boolean;
  /** Called before `onClose`. */
  onSaved?: (answer: Answer) => void;
};

/** A form in a sheet, mounted while it is open. It asks before unsaved changes are lost, and closes once they are saved. */
export function FormSheet<Answer>(props: FormSheetProps<Answer>) {
  const { form, saveLabel, canSave = true, onSaved, onClose, children, ...sheet } = props;
  const { saved, error, isLocked } = form;
  // As an effect event it sees the latest callbacks without being a dependency, so a parent that
  // passes new functions doesn't end the form a second time.
  const end = useEffectEvent((answer: Answer) => {
    onSaved?.(answer);
    onClose();
  });
  useEffect(() => {
    // `saved` wraps the answer, so an empty answer closes the sheet too.
    if (saved) end(saved.answer);
  }, [saved]);
  const close = () => form.leave(onClose);
  return (
    <BottomSheet
      {...sheet}
      visible
      onClose={close}
      dismissOnBackdrop={false}
      rests={isLocked}
      footer={
        <Column gap="s">
          <EarlierEdits form={form} />
          {error && <ErrorLine error={error} fallback="Failed to save" />}
          <Row gap="s">
            <Button variant="secondary" label="Cancel" onPress={close} />
            <Button
              fill
              label={saveLabel}
              disabled={!canSave}
              busy={form.isSaving}
              onPress={form.save}
            />
          </Row>
        </Column>
      }
    >
      {children}
    </BottomSheet>
  );
}
