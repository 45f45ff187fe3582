/*
 * Puts the heading, the earlier edits, the state of saving and the two buttons around an editor's
 * fields. It keeps no state: what it shows and calls comes from the editor object made by
 * useEditor, which the caller also uses for its own fields. The same object must therefore be
 * passed here, or the buttons would act on another draft.
 */
import type { ReactNode } from "react";
import { EarlierEdits } from "@/shell/EarlierEdits";
import { Button } from "@/ui/Button";
import { Column, Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { ErrorLine } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import type { Editor } from "./useEditor";

type EditorFrameProps = {
  editor: Editor;
  title: string;
  venueName: string;
  note: string;
  saveLabel: string;
  children: ReactNode;
};

/** What the editors of places and machines have around their fields. */
export function EditorFrame(props: EditorFrameProps) {
  const { editor, title, venueName, note, saveLabel, children } = props;
  const { isSaving, canSave, isWrong, saveError, close, save } = editor;
  // A failed save comes before wrong fields, so one message shows at a time. With neither, the
  // value is falsy and the line tells instead whether there is anything to save.
  const problem = saveError
    ? `${saveError} Your edits are still here.`
    : isWrong && "Check the highlighted fields, then save again.";
  // Cancel is locked while a save is running, so the editor cannot be closed from here in the
  // middle of it. After a failure the save button changes its label but calls the same save.
  return (
    <Column gap="xl">
      <Column gap="xxs">
        <Txt kind="title" role="heading">
          {title}
        </Txt>
        <Txt kind="label">{venueName}</Txt>
        <Txt kind="small" color="textMuted">
          {note}
        </Txt>
      </Column>
      <EarlierEdits form={editor} />
      {children}
      <Column gap="m">
        <Rule />
        {problem ? (
          <ErrorLine error={null} fallback={problem} />
        ) : (
          <Txt kind="small" color="textMuted">
            {canSave ? "Changes take effect when you save." : "No changes yet."}
          </Txt>
        )}
        <Row gap="s" justify="flex-end">
          <Button variant="secondary" label="Cancel" disabled={isSaving} onPress={close} />
          <Button
            label={saveError ? "Try saving again" : saveLabel}
            busy={isSaving}
            busyLabel="Saving…"
            disabled={!canSave}
            onPress={save}
          />
        </Row>
      </Column>
    </Column>
  );
}
