/*
 * Lets an admin write a carousel of Markdown slides and queue it as a login popup for one group.
 * The record editor holds the title and the slides, and the slide inputs and buttons hand it a new
 * slides array through `setSlides`. `popupSlides` trims the slides and drops those without text,
 * first to check that something is left and again for the request. A request whose answer was lost
 * is told as perhaps sent, not as failed.
 */
import type { UserGroup } from "@/api/records/adminGroups";
import { adminApi } from "@/api/registry";
import { AdminMarkdownToolbar } from "@/kit/admin/AdminMarkdownToolbar";
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { useRecordEditor } from "@/kit/admin/useRecordEditor";
import { SentBefore } from "@/shell/SentBefore";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { orMaybeSent, popupSlides, type Slide } from "./messages";
import { nameOf } from "./queries";
import type { GroupWrites } from "./useGroupWrites";

/**
 * The form's first slide and the added ones start from this same object, so it must not be written
 * to. `change` keeps to that by copying a slide.
 */
const blank: Slide = { title: "", content: "" };

export function GroupPopup({ group, writes }: { group: UserGroup; writes: GroupWrites }) {
  // `feedback` is the banner when it belongs to this card, else false. The rest goes to the
  // editor, whose calls of `run` or `tell` bring the banner here.
  const { feedback, ...form } = writes.in("popup");
  const editor = useRecordEditor({
    name: "admin-groups-popup",
    writes: form,
    valuesOf: () => ({ title: "", slides: [blank] }),
    // Gives false when there is something to send. A lone slide of a space and a line break is
    // trimmed to nothing, so the list has length 0 and the message is shown.
    check: ({ slides }) => !popupSlides(slides).length && "Add at least one popup slide.",
    save: ({ title, slides }) =>
      orMaybeSent(
        adminApi.groups.popup(group.id, { title: title.trim(), slides: popupSlides(slides) }),
      ),
    // An answer that is null or has no count is told as 0 members.
    done: (_, answer) => `Queued the popup for ${answer?.recipient_count ?? 0} member(s).`,
    failed: "Could not queue the popup.",
  });
  const { slides } = editor.values;
  // The slide inputs aren't bound by `editor.bind`, so they and the add and remove buttons take
  // the lock from here.
  const editable = !editor.isLocked;
  const setSlides = (next: Slide[]) => editor.edit({ slides: next });
  // With two slides, `change(1, { title: "Hi" })` keeps the first object and puts a copy in place
  // of the second, with its content unchanged. Slides have no id, so the place is what tells them
  // apart.
  const change = (place: number, part: Partial<Slide>) =>
    setSlides(slides.map((slide, at) => (at === place ? { ...slide, ...part } : slide)));
  return (
    <Card
      eyebrow={nameOf(group)}
      title="One-time login popup"
      description="Queue a Markdown carousel that each member sees once after signing in."
    >
      <Field label="Popup title" maxLength={120} {...editor.bind("title")} />
      {slides.map(({ title, content }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: slides have nothing but their place
        <AdminSubsection key={place}>
          <Row justify="space-between">
            <Txt kind="eyebrow" color="textMuted" role="heading">
              SLIDE {place + 1}
            </Txt>
            <Button
              small
              variant="quiet"
              icon="trash"
              label="Remove"
              accessibilityLabel={`Remove slide ${place + 1}`}
              disabled={!editable || slides.length < 2}
              onPress={() => setSlides(slides.filter((_, at) => at !== place))}
            />
          </Row>
          <Field
            label="Heading"
            maxLength={120}
            editable={editable}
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
            editable={editable}
            value={content}
            onChangeText={(text) => change(place, { content: text })}
          />
        </AdminSubsection>
      ))}
      <Row wrap gap="s">
        <Button
          variant="secondary"
          icon="plus"
          label="Add slide"
          disabled={!editable}
          onPress={() => setSlides([...slides, blank])}
        />
        <Button
          icon="paperplane.fill"
          label="Queue popup"
          busy={editor.busy}
          onPress={editor.submit}
        />
      </Row>
      <SentBefore error={editor.error} />
      {feedback}
    </Card>
  );
}
