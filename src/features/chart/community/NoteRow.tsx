import type { ChartNote } from "@/api/records/songs";
import { isAdmin } from "@/shell/access";
import { useAuth } from "@/shell/session";
import { Avatar } from "@/ui/Avatar";
import { IconButton } from "@/ui/IconButton";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { type OnOutcome, useDeleteNote } from "../queries";

type NoteRowProps = { chartId: number; note: ChartNote; onOutcome: OnOutcome };

/** Its author and administrators can delete it, which happens without a question. */
export function NoteRow({ chartId, note, onOutcome }: NoteRowProps) {
  const { user } = useAuth();
  const { theme } = useTheme();
  const deletion = useDeleteNote(chartId, onOutcome);
  const mayDelete = user && (isAdmin(user) || String(note.user_id) === String(user.id));
  return (
    <Column gap="xs">
      <Row gap="s">
        <Avatar image={note.avatar} size={16} />
        <Txt kind="small" weight="700" numberOfLines={1} style={{ flex: 1 }}>
          {note.username}
        </Txt>
        {mayDelete && (
          <IconButton
            icon="xmark"
            label="Delete note"
            size={14}
            box={28}
            color={theme.textDim}
            disabled={deletion.isPending}
            // All names stand equally far from their notes.
            style={{ marginVertical: -space.xs }}
            onPress={() => deletion.write(note.id)}
          />
        )}
      </Row>
      <Txt kind="small" color="textMuted">
        {note.body}
      </Txt>
    </Column>
  );
}
