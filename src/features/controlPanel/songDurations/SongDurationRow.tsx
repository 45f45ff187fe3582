/*
 * Offers a field for the missing length of one song and hands the parsed seconds to its owner.
 * What is typed lives in a draft for this user and song, and it is cleared only when the owner
 * calls back after saving. A text that can't be read is refused here and never reaches onSave.
 */
import { useState } from "react";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { createDrafts, useDraft } from "@/lib/drafts";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { Field } from "@/ui/Field";
import { Column, Row } from "@/ui/Row";
import { parseDuration } from "./duration";
import type { UntimedSong } from "./queries";
import { SongJacket } from "./SongJacket";

const lengths = createDrafts("song-length", "");

type SongDurationRowProps = {
  song: UntimedSong;
  busy: boolean;
  disabled: boolean;
  onSave: (seconds: number, onSaved: () => void) => void;
};

/** A song without a length, and the field for it. */
export function SongDurationRow({ song, busy, disabled, onSave }: SongDurationRowProps) {
  const { user } = useAuth();
  const [typed, setTyped] = useDraft(lengths, user?.id, song.id);
  const [isRefused, setRefused] = useState(false);
  const title = song.title || "Unknown song";
  const save = () => {
    // The button isn't the only way in: submitting from the keyboard also calls this, and the
    // field stays editable during a save.
    if (busy || disabled) return;
    const seconds = parseDuration(typed);
    // A length of 0 is refused like an unreadable text. The next valid try takes the error away
    // again.
    setRefused(!seconds);
    // If 2:03 was sent and the field says 2:05 by the time it is saved, the newer text stays. Only
    // an unchanged one is cleared.
    if (seconds) onSave(seconds, () => setTyped((now) => (now === typed ? "" : now)));
  };
  return (
    <AdminDataRow
      stackActions
      leading={<SongJacket url={song.jacket_url} missing="No jacket" />}
      title={title}
      detail={song.artist || "Unknown artist"}
      meta={song.charts}
      actions={
        <Row fill gap="s" align="flex-start" rests={busy}>
          <Column fill>
            <Field
              accessibilityLabel={`Length of ${title}`}
              placeholder="2:03 or 123"
              keyboardType="numbers-and-punctuation"
              autoCapitalize="none"
              value={typed}
              onChangeText={setTyped}
              onSubmitEditing={save}
              error={isRefused ? `Enter ${title} as seconds, mm:ss, or hh:mm:ss.` : undefined}
            />
          </Column>
          <Button
            label="Save"
            accessibilityLabel={`Save the length of ${title}`}
            icon="checkmark"
            busy={busy}
            disabled={disabled}
            onPress={save}
          />
        </Row>
      }
    />
  );
}
