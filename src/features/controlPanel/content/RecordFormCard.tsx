/*
 * Draws the card around a record's fields, with heading, buttons and feedback, and keeps no state
 * of its own. `editor.item` tells an edit from a new record: only an edit has a Cancel button and
 * the label "Save changes". Presses go back to the `editor`, and the card rests while that is
 * locked.
 */
import type { ComponentProps, ReactNode } from "react";
import { AdminFeedback } from "@/kit/admin/AdminFeedback";
import { EditorHeading } from "@/kit/admin/EditorHeading";
import { SentBefore } from "@/shell/SentBefore";
import { Button } from "@/ui/Button";
import { Card, SectionHeading } from "@/ui/Card";
import { Row } from "@/ui/Row";

type RecordFormCardProps = {
  editor: ComponentProps<typeof EditorHeading>["editor"] & {
    isLocked: boolean;
    error?: Error;
    submit: () => void;
    /**
     * Null ends the edit, which is what Cancel asks for; this card has no way to open another
     * record.
     */
    open: (next: null) => void;
  };
  banner: ComponentProps<typeof AdminFeedback>;
  title: string;
  description: string;
  /** On the button, for a new record. */
  publish: string;
  children: ReactNode;
};

export function RecordFormCard(props: RecordFormCardProps) {
  const { editor, banner, title, description, publish, children } = props;
  return (
    <Card rests={editor.isLocked}>
      <EditorHeading editor={editor} spoken={title}>
        <SectionHeading title={title} description={description} />
      </EditorHeading>
      {children}
      <SentBefore error={editor.error} />
      <Row wrap gap="s">
        <Button
          icon="checkmark"
          label={editor.item ? "Save changes" : publish}
          busy={editor.isSaving}
          onPress={editor.submit}
        />
        {editor.item && (
          <Button
            variant="secondary"
            label="Cancel"
            disabled={editor.isSaving}
            onPress={() => editor.open(null)}
          />
        )}
      </Row>
      <AdminFeedback {...banner} />
    </Card>
  );
}
