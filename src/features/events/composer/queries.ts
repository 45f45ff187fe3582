import { useQueryClient } from "@tanstack/react-query";
import { useFocusEffect } from "expo-router";
import { useCallback, useRef, useState } from "react";
import { type Id, isSameId } from "@/api/address";
import { changeCached, refreshAll } from "@/api/cache";
import { ifThere } from "@/api/client";
import { lookWhether, readPresent, Unconfirmed } from "@/api/lostAnswers";
import type { CommunityEvent } from "@/api/records/events";
import { eventsApi } from "@/api/registry";
import { itemFrom, listFrom } from "@/lib/records";
import { minuteMs, parseServerTime } from "@/lib/time/instants";
import { links } from "@/shell/links";
import { returnTo } from "@/shell/openPath";
import { isOpen } from "@/shell/routes";
import { useAuth } from "@/shell/session";
import { useForm } from "@/shell/useForm";
import { useFormPage } from "@/shell/useFormPage";
import { useWrite } from "@/ui/useWrite";
import { eventQuery, fetchEvent, readWholeEvent } from "../queries";
import { type EventForm, eventInput, formFromEvent, isMade, isSaved, lossIn } from "./eventForm";
import { signaturesLost } from "./requirementCards";

const readEvent = async (answer: Promise<CommunityEvent>) => readWholeEvent(itemFrom(await answer));

/** Looks for a new event among those of its time. Another one may have the same title. */
async function findEvent(form: EventForm, author: Id | undefined) {
  const { title, starts_at } = eventInput(form);
  const start = parseServerTime(starts_at);
  const around = [start - minuteMs, start + minuteMs].map((time) => new Date(time).toISOString());
  const alike = listFrom(await eventsApi.range(...(around as [string, string]))).filter(
    (each) => each.title === title && parseServerTime(each.starts_at) === start,
  );
  const events = await Promise.all(alike.map(({ id }) => fetchEvent(String(id))));
  return events.find((each) => isSameId(each.created_by, author) && isMade(form, each));
}

/** The form over a stored event, or that of a new one. Saved, it gives way to the event's page. */
export function useEventForm(event?: CommunityEvent) {
  const client = useQueryClient();
  /** As it was read last, since all of it is sent. */
  const latest = useRef(event);
  const { user } = useAuth();
  const form = useForm<EventForm, Pick<CommunityEvent, "id">>({
    name: "save-event",
    item: event?.id,
    stored: formFromEvent(event),
    failureTitle: "Could not save the event",
    nowOrNever: true,
    present:
      event &&
      (async () => {
        const now = await readEvent(eventsApi.get(event.id));
        latest.current = now;
        return formFromEvent(now);
      }),
    inputOf: (values) => eventInput(values, event),
    async save(values): Promise<CommunityEvent> {
      if (!event) {
        const input = eventInput(values);
        // It may have been made after the last look, and the form has been changed since.
        const before = form.error instanceof Unconfirmed ? form.sent : undefined;
        const made = before && (await findEvent(before, user?.id));
        return readEvent(made ? eventsApi.update(made.id, input) : eventsApi.create(input));
      }
      return readEvent(eventsApi.update(event.id, eventInput(values, latest.current)));
    },
    recover: ({ values }) =>
      event
        ? lookWhether(
            () => fetchEvent(String(event.id)),
            (now) => isSaved(values, event, now),
          )
        : () => findEvent(values, user?.id),
    onSuccess: (saved) =>
      changeCached<CommunityEvent>(client, eventQuery(String(saved.id)), (now) => ({
        ...now,
        ...saved,
      })),
  });
  useFormPage(form, () => form.saved && returnTo(links.event(form.saved.answer.id)));
  return form;
}

/** Tells what a save would take from guests. More of them may have signed since the form was opened. */
export function useLossCheck(event?: CommunityEvent) {
  const client = useQueryClient();
  return useWrite({
    name: "event-loss",
    item: event?.id ?? "new",
    nowOrNever: true,
    async mutationFn(form: EventForm) {
      if (!event || !signaturesLost(form, event.requirements).length) return undefined;
      const now = await readPresent(client, eventQuery(String(event.id)));
      return lossIn(form, { ...now, requirements: event.requirements });
    },
  });
}

/** Once the event is gone, the page gives way to the calendar as soon as nothing lies above it. */
export function useDeleteEvent(id: string) {
  const client = useQueryClient();
  const [isDone, setDone] = useState(false);
  const leave = useCallback(() => {
    if (!isDone) return;
    // Its page, which nobody should come back to, gives way to the calendar.
    returnTo(links.event(id));
    returnTo(links.events());
  }, [id, isDone]);
  useFocusEffect(leave);
  const { write, ...deletion } = useWrite({
    name: "delete-event",
    item: id,
    failureTitle: "Could not delete the event",
    nowOrNever: true,
    mutationFn: () => eventsApi.delete(id),
    recover: () => async () => ((await ifThere(eventsApi.get(id))) ? undefined : true),
    identity: () => id,
    onSuccess() {
      // Its page has nothing to show any more.
      if (isOpen(links.event(id))) returnTo(links.events());
      void client.resetQueries(eventQuery(id));
      refreshAll(client);
    },
  });
  return {
    ...deletion,
    isDone,
    start: (onDone: () => void) =>
      write(undefined, () => {
        onDone();
        setDone(true);
      }),
  };
}
