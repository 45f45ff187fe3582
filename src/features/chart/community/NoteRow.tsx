/*
 * Shows one note with its author and, where the viewer may delete it, a button that does so. The
 * rule for that lives in canDelete, which also refuses a note still carrying its temporary id, so
 * a freshly posted note has no button yet. A failed deletion is reported under the note's text.
 */
import type { ChartNote } from "@/api/records/songs";
import { useAuth } from "@/shell/session";
import { Avatar } from "@/ui/Avatar";
import { IconButton } from "@/ui/IconButton";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useDeleteNote } from "../queries";
import { canDelete } from "./notes";
import { WriteFailure } from "./WriteFailure";

type NoteRowProps = { chartId: number; note: ChartNote };

export function NoteRow({ chartId, note }: NoteRowProps) {
  const { user } = useAuth();
  // Hooks must run on every render, so this one is called even for viewers who will never see the
  // button.
  const deletion = useDeleteNote(chartId, note.id);
  return (
    <Column gap="xs" accessible aria-label={`${note.username}: ${note.body}`}>
      <Row gap="s">
        <Avatar image={note.avatar} size={16} />
        <Txt kind="small" weight="700" numberOfLines={1} style={{ flex: 1 }}>
          {note.username}
        </Txt>
        {canDelete(note, user) && (
          <IconButton
            icon="xmark"
            label="Delete note"
            size={14}
            box={28}
            color="textDim"
            disabled={deletion.isPending}
            // Keeps the name as far from its note as in rows without the button.
            style={{ marginVertical: -space.xs }}
            onPress={() => deletion.write()}
          />
        )}
      </Row>
      <Txt kind="small" color="textMuted">
        {note.body}
      </Txt>
      <WriteFailure error={deletion.error} />
    </Column>
  );
}
