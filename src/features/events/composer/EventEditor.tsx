/*
 * Lays out the form for a new or a stored event and runs its saving and deletion. The values live
 * in the form from useEventForm, which the field groups read and edit. A save passes through
 * several gates in order: agreement, a check of the values, a check for signatures that would be
 * lost and, if there are some, a confirmation. Failures of all these steps end in one line above
 * the buttons.
 */
import { useState } from "react";
import { StyleSheet } from "react-native";
import type { CommunityEvent } from "@/api/records/events";
import { useWhenAgreed } from "@/kit/moderation/useWhenAgreed";
import { usePicking } from "@/kit/photos/usePicking";
import { errorText } from "@/lib/errors";
import { EarlierEdits } from "@/shell/EarlierEdits";
import { Button } from "@/ui/Button";
import { confirmAction } from "@/ui/dialogs";
import { Column } from "@/ui/Row";
import { SwitchRow } from "@/ui/SwitchRow";
import { space } from "@/ui/scale";
import { ErrorLine } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { CoverPicker } from "./CoverPicker";
import { EventFields } from "./EventFields";
import { problemIn } from "./eventForm";
import { type useDeleteEvent, useEventForm, useLossCheck } from "./queries";
import { RequirementFields } from "./RequirementFields";

/**
 * Either both or neither: a stored event comes with its deletion, a new one has nothing to delete.
 */
type EventEditorProps =
  | { event: CommunityEvent; deletion: ReturnType<typeof useDeleteEvent> }
  | { event?: undefined; deletion?: undefined };

export function EventEditor({ event, deletion }: EventEditorProps) {
  const form = useEventForm(event);
  const check = useLossCheck(event);
  const { values } = form;
  // The check for losses is part of saving for the user, so the form rests and the button stays
  // busy through both.
  const isSaving = form.isSaving || check.isPending;
  const [problem, setProblem] = useState<string>();
  const whenAgreed = useWhenAgreed();
  const picking = usePicking();
  // The first that exists is shown. A problem in the values comes before failures of requests, and
  // an absent error, be it null or undefined, lets the next one have its turn.
  const failure =
    problem ??
    (deletion?.error && errorText(deletion.error, "Failed to delete event")) ??
    (check.error && errorText(check.error, "Failed to save event")) ??
    (form.error && errorText(form.error, "Failed to save event"));

  // Clears what an earlier attempt left behind before anything else, since an old problem would
  // hide a newer failure.
  function save() {
    setProblem(undefined);
    deletion?.forgetError();
    whenAgreed(() => {
      // Checked before any request: a missing title, for example, ends the save here with its
      // message.
      const found = problemIn(values);
      if (found) return setProblem(found);
      check.write(values, (loss) => {
        // Without a loss the save goes ahead at once. Otherwise the text of the loss becomes the
        // question, and cancelling it leaves the event unsaved.
        if (!loss) return form.save();
        confirmAction("Delete signatures?", loss, form.save, {
          confirmLabel: "Delete and save",
          destructive: true,
        });
      });
    });
  }

  const remove = () =>
    confirmAction(
      "Delete event?",
      "This removes the event, all RSVPs and signatures. It cannot be undone.",
      () => {
        // An old message about the values would otherwise stand before the deletion's own failure.
        setProblem(undefined);
        deletion?.start(form.discard);
      },
      { confirmLabel: "Delete", destructive: true },
    );

  return (
    <>
      <Column gap="xl" rests={isSaving}>
        <Column gap="l">
          <Txt kind="title" role="heading">
            {event ? "Edit event" : "New event"}
          </Txt>
          <EarlierEdits form={form} />
          <CoverPicker
            cover={values.cover?.uri ?? event?.cover_image}
            picking={picking}
            onPick={(cover) => form.edit({ cover })}
          />
        </Column>
        <EventFields form={form} />
        <RequirementFields form={form} />
        {event && (
          <SwitchRow
            label="Event cancelled"
            hint="Keeps the page up but blocks RSVPs and marks it cancelled."
            {...form.toggle("is_cancelled")}
          />
        )}
      </Column>
      <Column gap="m" style={styles.end}>
        {failure && !isSaving && <ErrorLine error={null} fallback={failure} />}
        <Button
          large
          label={event ? "Save changes" : "Create event"}
          busy={isSaving}
          disabled={picking.isPicking}
          onPress={save}
        />
        {deletion && (
          <Button
            variant="dangerText"
            label="Delete event"
            busy={deletion.isPending}
            onPress={remove}
          />
        )}
      </Column>
    </>
  );
}

const styles = StyleSheet.create({ end: { marginTop: space.s } });
