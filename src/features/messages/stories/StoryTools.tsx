import { useWhenAgreed } from "@/kit/moderation/useWhenAgreed";
import { createDrafts, useDraft } from "@/lib/drafts";
import { BottomSheet } from "@/ui/BottomSheet";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { Row } from "@/ui/Row";
import { ErrorLine } from "@/ui/states";
import { OnDarkGround } from "@/ui/theme";
import { type Circle, getNoteContent } from "./circles";
import { PhotoStoryCard } from "./PhotoStoryCard";
import { useClearNote, useSaveNote } from "./queries";

type StoryToolsProps = {
  visible: boolean;
  /** The viewer's own circle. */
  own: Circle;
  onClose: () => void;
};

/** Where players post a photo story and set their status note. */
export const StoryTools = ({ visible, own, onClose }: StoryToolsProps) => (
  <OnDarkGround>
    <BottomSheet
      visible={visible}
      onClose={onClose}
      dim={0.62}
      eyebrow="YOUR STORY"
      title="Share a photo or status"
    >
      <PhotoStoryCard ownerId={own.user.id} onAdded={onClose} />
      <StatusCard own={own} onSaved={onClose} />
    </BottomSheet>
  </OnDarkGround>
);

/** A note that is being written; undefined as long as the field shows the saved one. */
const notes = createDrafts<string | undefined>("status", undefined);

type StatusCardProps = { own: Circle; onSaved: () => void };

function StatusCard({ own, onSaved }: StatusCardProps) {
  const [draft, setDraft] = useDraft(notes, own.user.id);
  const text = draft ?? getNoteContent(own.note);
  // Unless more was typed since the press.
  const forget = (typed: string) => setDraft((now) => (now === typed ? undefined : now));
  const save = useSaveNote(forget);
  const clear = useClearNote(forget);
  const whenAgreed = useWhenAgreed();
  const error = save.error ?? clear.error;
  return (
    <Card title="Status bubble">
      <Field
        value={text}
        onChangeText={save.editing(setDraft)}
        placeholder="What are you up to?"
        multiline
        maxLength={120}
      />
      {error && (
        <ErrorLine
          error={error}
          fallback={save.error ? "Failed to save note." : "Failed to clear note."}
        />
      )}
      <Row gap="s" justify="flex-end">
        <Button
          label="Clear"
          variant="secondary"
          busy={clear.isPending}
          onPress={() => clear.write(text)}
        />
        <Button
          label="Save note"
          busy={save.isPending}
          disabled={!text.trim()}
          onPress={() => whenAgreed(() => save.write(text, onSaved))}
        />
      </Row>
    </Card>
  );
}
