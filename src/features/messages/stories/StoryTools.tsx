/*
 * Offers the viewer two cards in one sheet, one for a photo story and one for the status note.
 * Both report success through the same `onClose`, so finishing either closes the sheet.
 * `StatusCard` has two separate writes, saving through a form and clearing through a call of its
 * own, and shows the errors of both in one line.
 */
import { useWhenAgreed } from "@/kit/moderation/useWhenAgreed";
import { EarlierEdits } from "@/shell/EarlierEdits";
import { BottomSheet } from "@/ui/BottomSheet";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { Row } from "@/ui/Row";
import { ErrorLine } from "@/ui/states";
import { OnDarkGround } from "@/ui/theme";
import type { Circle } from "./circles";
import { PhotoStoryCard } from "./PhotoStoryCard";
import { useStatusNote } from "./queries";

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

type StatusCardProps = { own: Circle; onSaved: () => void };

function StatusCard({ own, onSaved }: StatusCardProps) {
  // `form` holds the typed text and saves it, while `clear` removes the note. Each has its own
  // busy state and error.
  const { form, clear } = useStatusNote(own, onSaved);
  // Saving passes through this, so a player who hasn't agreed to the guidelines is asked first and
  // the note is sent afterwards. Clearing needs no agreement. A note of nothing but spaces can't
  // be saved: it trims to nothing and disables the button.
  const whenAgreed = useWhenAgreed();
  // A failed save goes before a failed clear, and the fallback text below follows the same order,
  // so the two always match.
  const error = form.error ?? clear.error;
  return (
    <Card title="Status bubble" rests={clear.isPending}>
      <Field
        {...form.bind("content")}
        placeholder="What are you up to?"
        multiline
        maxLength={120}
      />
      <EarlierEdits form={form} />
      {error && (
        <ErrorLine
          error={error}
          fallback={form.error ? "Failed to save note." : "Failed to clear note."}
        />
      )}
      <Row gap="s" justify="flex-end">
        <Button
          label="Clear"
          variant="secondary"
          busy={clear.isPending}
          onPress={() => clear.write()}
        />
        <Button
          label="Save note"
          busy={form.isSaving}
          disabled={!form.values.content.trim()}
          onPress={() => whenAgreed(form.save)}
        />
      </Row>
    </Card>
  );
}
