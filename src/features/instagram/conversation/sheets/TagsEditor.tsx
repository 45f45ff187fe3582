/*
 * Edits the shared tags as one comma-separated line. The local state holds the typed text next to
 * the stored text it was typed over, and saving splits it into a list for the desk's update.
 */
import { useState } from "react";
import { Button } from "@/ui/Button";
import { SectionHeading } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { Column, Row } from "@/ui/Row";
import { tagsFrom } from "./rules";
import type { Desk } from "./useDesk";

type TagsEditorProps = { tags: readonly string[]; desk: Desk };

/** The tags as they are stored: a colleague's new ones replace what is half typed here. */
export function TagsEditor({ tags, desk }: TagsEditorProps) {
  const stored = tags.join(", ");
  const [typed, setTyped] = useState({ over: stored, text: stored });
  // Setting state while rendering makes React render again at once, and the condition then no
  // longer holds. Joined texts are compared, so a new array with equal tags leaves the typing
  // alone.
  if (typed.over !== stored) setTyped({ over: stored, text: stored });
  return (
    <Column gap="m" rests={desk.isUpdating}>
      <SectionHeading title="Tags" />
      <Field
        accessibilityLabel="Tags"
        value={typed.text}
        onChangeText={(text) => setTyped({ over: stored, text })}
        placeholder="Booking, member, tournament"
        autoCapitalize="none"
        hint="Comma-separated. Up to eight shared tags."
      />
      <Row>
        <Button
          small
          variant="secondary"
          icon="tag.fill"
          label="Save tags"
          busy={desk.isUpdating}
          onPress={() => desk.update({ tags: tagsFrom(typed.text) })}
        />
      </Row>
    </Column>
  );
}
