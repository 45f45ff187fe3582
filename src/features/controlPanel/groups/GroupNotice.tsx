/*
 * Writes and sends a notification to the members of one group. It borrows the record editor for
 * its draft, validation and submission, though there is no stored record behind it. Feedback comes
 * from the "notice" slot, and the editor's error is also handed to SentBefore.
 */
import type { UserGroup } from "@/api/records/adminGroups";
import { adminApi } from "@/api/registry";
import { useRecordEditor } from "@/kit/admin/useRecordEditor";
import { readWebAddress } from "@/lib/webAddress";
import { SentBefore } from "@/shell/SentBefore";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { Row } from "@/ui/Row";
import { orMaybeSent } from "./messages";
import { nameOf } from "./queries";
import type { GroupWrites } from "./useGroupWrites";

export function GroupNotice({ group, writes }: { group: UserGroup; writes: GroupWrites }) {
  const { feedback, ...form } = writes.in("notice");
  const editor = useRecordEditor({
    name: "admin-groups-notice",
    writes: form,
    // With no record to read from, every draft starts blank.
    valuesOf: () => ({ title: "", message: "", link: "" }),
    // Both texts must have something left after trimming, so a title of spaces alone is refused.
    check: ({ title, message }) =>
      !(title.trim() && message.trim()) && "Notification title and message are required.",
    // The link goes out as readWebAddress gives it, or else as typed without outer spaces. If both
    // are empty it becomes undefined, so no blank link is sent.
    save: ({ title, message, link }) =>
      orMaybeSent(
        adminApi.groups.notify(group.id, {
          title: title.trim(),
          message: message.trim(),
          link: readWebAddress(link) || link.trim() || undefined,
        }),
      ),
    // An answer without a count reads as 0.
    done: (_, answer) => `Sent to ${answer?.notified_count ?? 0} group member(s).`,
    failed: "Could not send the notification.",
  });
  return (
    <Card
      eyebrow={nameOf(group)}
      title="Notify members"
      description="Send a standard Tavoro notification to everyone currently in this group."
    >
      <Field label="Title" maxLength={90} {...editor.bind("title")} />
      <Field label="Message" maxLength={260} multiline {...editor.bind("message")} />
      <Field
        label="Link"
        placeholder="Optional route, e.g. /changelog"
        autoCapitalize="none"
        {...editor.bind("link")}
      />
      <Row>
        <Button
          icon="paperplane.fill"
          label="Send notification"
          busy={editor.busy}
          onPress={editor.submit}
        />
      </Row>
      <SentBefore error={editor.error} />
      {feedback}
    </Card>
  );
}
