import type { UserGroup } from "@/api/records/adminGroups";
import { adminApi } from "@/api/registry";
import { AdminMarkdownToolbar } from "@/kit/admin/AdminMarkdownToolbar";
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { createDrafts } from "@/lib/drafts";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { Row } from "@/ui/Row";
import { popupSlides, type Slide } from "./popupSlides";
import { type GroupWrites, orMaybeSent } from "./useGroupWrites";
import { useTyped } from "./useTyped";

const blank: Slide = { title: "", content: "" };
const drafts = createDrafts("admin-group-popup", { title: "", slides: [blank] });

export function GroupPopup({ group, writes }: { group: UserGroup; writes: GroupWrites }) {
  const { values, edit, bind, forgetSent } = useTyped(drafts);
  const { run, refuse, feedback } = writes.in("popup");
  const { slides } = values;
  const change = (place: number, part: Partial<Slide>) =>
    edit({ slides: slides.map((slide, at) => (at === place ? { ...slide, ...part } : slide)) });
  const send = () => {
    const popup = { title: values.title.trim(), slides: popupSlides(slides) };
    if (!popup.slides.length) return refuse("Add at least one popup slide.");
    run({
      send: () => orMaybeSent(adminApi.groups.popup(group.id, popup)),
      done: (answer) => `Queued the popup for ${answer?.recipient_count ?? 0} member(s).`,
      failed: "Could not queue the popup.",
      onSuccess: forgetSent,
    });
  };
  return (
    <Card
      eyebrow={group.name ?? ""}
      title="One-time login popup"
      description="Queue a Markdown carousel that each member sees once after signing in."
    >
      <Field label="Popup title" maxLength={120} {...bind("title")} />
      {slides.map(({ title, content }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: slides have nothing but their place
        <AdminSubsection key={place} title={`Slide ${place + 1}`}>
          <Field
            label="Heading"
            maxLength={120}
            value={title}
            onChangeText={(text) => change(place, { title: text })}
          />
          <AdminMarkdownToolbar
            value={content}
            onChange={(text) => change(place, { content: text })}
          />
          <Field
            label="Content"
            multiline
            maxLength={4000}
            value={content}
            onChangeText={(text) => change(place, { content: text })}
          />
          <Row justify="flex-end">
            <Button
              small
              variant="quiet"
              icon="trash"
              label="Remove"
              accessibilityLabel={`Remove slide ${place + 1}`}
              disabled={slides.length < 2}
              onPress={() => edit({ slides: slides.filter((_, at) => at !== place) })}
            />
          </Row>
        </AdminSubsection>
      ))}
      <Row wrap gap="s">
        <Button
          variant="secondary"
          icon="plus"
          label="Add slide"
          onPress={() => edit({ slides: [...slides, blank] })}
        />
        <Button icon="paperplane.fill" label="Queue popup" busy={writes.busy} onPress={send} />
      </Row>
      {feedback}
    </Card>
  );
}
