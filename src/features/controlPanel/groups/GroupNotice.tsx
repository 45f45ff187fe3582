import type { UserGroup } from "@/api/records/adminGroups";
import { adminApi } from "@/api/registry";
import { createDrafts } from "@/lib/drafts";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { type GroupWrites, orMaybeSent } from "./useGroupWrites";
import { useTyped } from "./useTyped";

const drafts = createDrafts("admin-group-notice", { title: "", message: "", link: "" });

export function GroupNotice({ group, writes }: { group: UserGroup; writes: GroupWrites }) {
  const { values, bind, forgetSent } = useTyped(drafts);
  const { run, refuse, feedback } = writes.in("notice");
  const send = () => {
    const [title, message, link] = [values.title, values.message, values.link].map((text) =>
      text.trim(),
    );
    if (!title || !message) return refuse("Notification title and message are required.");
    const notice = { title, message, link: link || undefined };
    run({
      send: () => orMaybeSent(adminApi.groups.notify(group.id, notice)),
      done: (answer) => `Sent to ${answer?.notified_count ?? 0} group member(s).`,
      failed: "Could not send the notification.",
      onSuccess: forgetSent,
    });
  };
  return (
    <Card
      eyebrow={group.name ?? ""}
      title="Notify members"
      description="Send a standard Tavoro notification to everyone currently in this group."
    >
      <Field label="Title" maxLength={90} {...bind("title")} />
      <Field label="Message" maxLength={260} multiline {...bind("message")} />
      <Field
        label="Link"
        placeholder="Optional route, e.g. /changelog"
        autoCapitalize="none"
        autoCorrect={false}
        {...bind("link")}
      />
      <Button icon="paperplane.fill" label="Send notification" busy={writes.busy} onPress={send} />
      {feedback}
    </Card>
  );
}
