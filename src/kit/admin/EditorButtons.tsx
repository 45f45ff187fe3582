import { SentBefore } from "@/shell/SentBefore";
import { Button } from "@/ui/Button";
import { Row } from "@/ui/Row";

type EditorButtonsProps = {
  /** What is made, in one word. */
  noun: string;
  /** For a new record. */
  verb: string;
  editor: {
    item?: object;
    busy: boolean;
    error?: Error;
    submit: () => void;
    open: (next: null) => void;
  };
  /** Whether the form has to stay while something is sent. */
  locked?: boolean;
};

/** Ends a panel's form. */
export const EditorButtons = ({ noun, verb, editor, locked }: EditorButtonsProps) => (
  <>
    <SentBefore error={editor.error} />
    <Row wrap gap="s">
      <Button
        icon="checkmark"
        label={`${editor.item ? "Save" : verb} ${noun}`}
        busy={editor.busy}
        onPress={editor.submit}
      />
      {editor.item && (
        <Button
          variant="secondary"
          label="Cancel"
          disabled={locked && editor.busy}
          onPress={() => editor.open(null)}
        />
      )}
    </Row>
  </>
);
