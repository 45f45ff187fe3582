/*
 * Draws the form for a group's name and description, used for both creating and editing. The
 * editor comes from the parent, so the draft and the group being edited live outside this
 * component. Outcomes are read from the "editor" slot of writes.
 */
import type { UserGroup } from "@/api/records/adminGroups";
import { EditorButtons } from "@/kit/admin/EditorButtons";
import { EditorHeading } from "@/kit/admin/EditorHeading";
import type { RecordEditor } from "@/kit/admin/useRecordEditor";
import { Card, SectionHeading } from "@/ui/Card";
import { Field } from "@/ui/Field";
import type { NamedValues } from "./naming";
import type { GroupWrites } from "./useGroupWrites";

type GroupEditorProps = { editor: RecordEditor<UserGroup, NamedValues>; writes: GroupWrites };

export function GroupEditor({ editor, writes }: GroupEditorProps) {
  // An open item means editing; without one the same fields describe a new group.
  const title = editor.item ? "Edit group" : "Create group";
  return (
    <Card>
      <EditorHeading editor={editor} spoken={title}>
        <SectionHeading
          title={title}
          description="Groups bundle permissions, badges, member messaging, and one-time login notices."
        />
      </EditorHeading>
      <Field label="Name" maxLength={80} {...editor.bind("name")} />
      <Field label="Description" maxLength={300} {...editor.bind("description")} />
      <EditorButtons noun="group" verb="Create" editor={editor} locked />
      {writes.in("editor").feedback}
    </Card>
  );
}
