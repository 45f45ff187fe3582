/*
 * Blocks a span of time for one cabinet or for both, and lists the blocks there are. useForm holds
 * the values and saves them; blockBody turns them into a request, or into nothing when they are
 * incomplete, which is what `check` looks at. After a lost answer the list is read again and
 * searched for the block that was sent. The last block added serves as the starting point for the
 * next one until its day is over.
 */
import { type UseQueryResult, useQueryClient } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import type { BlockInput } from "@/api/groups/venueBookings";
import { knownBefore, lookForNew } from "@/api/lostAnswers";
import type { BookingsAdminView } from "@/api/records/adminBookings";
import type { BookingBlock } from "@/api/records/bookings";
import { venueBookingsApi } from "@/api/registry";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminSegmented } from "@/kit/admin/AdminSegmented";
import { cabinetName, VENUE_SLUG } from "@/kit/venue/venue";
import { venueDayLabel } from "@/lib/time/dates";
import { parseServerTime } from "@/lib/time/instants";
import { ukTodayKey } from "@/lib/time/venueClock";
import { SaveForm } from "@/shell/SaveForm";
import { useForm } from "@/shell/useForm";
import { CalendarPicker } from "@/ui/CalendarPicker";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { FieldPair } from "@/ui/FieldPair";
import { RefreshFailure } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { Settled } from "@/ui/Settled";
import { TimeField } from "@/ui/TimeField";
import { Txt } from "@/ui/Txt";
import { BlockRow } from "./BlockRow";
import { adminBookingsQuery, fetchBookings } from "./queries";
import { type BlockForm, blockBody } from "./rules";
import type { BookingWrites } from "./useBookingWrites";

/**
 * This very object means "no block remembered": the effect below compares with it by reference, so
 * a copy with equal values would count as a remembered block.
 */
const blank: BlockForm = { day: "", from: "10:00", to: "22:00", cabinet: "all", reason: "" };

/**
 * All four parts have to agree. Times are compared as parsed instants, so two spellings of one
 * moment match. A missing machine becomes an empty text on both sides, and an id of 3 matches "3".
 */
const isSameBlock = (body: BlockInput) => (block: BookingBlock) =>
  parseServerTime(block.starts_at) === parseServerTime(body.starts_at) &&
  parseServerTime(block.ends_at) === parseServerTime(body.ends_at) &&
  String(block.machine_id || "") === String(body.machine_id ?? "") &&
  (block.reason ?? "").trim() === body.reason;

type BlockTimeProps = {
  view: Pick<BookingsAdminView, "blocks" | "machines">;
  query: UseQueryResult;
  writes: BookingWrites;
};

export function BlockTime({ view: { blocks, machines }, query, writes }: BlockTimeProps) {
  const client = useQueryClient();
  // The next block often differs in its cabinet or its reason only, but not once its day is over.
  const [last, setLast] = useState(blank);
  const today = ukTodayKey();
  // blockBody can return nothing for unfinished values. The cast relies on `check` having turned
  // those away before anything is saved or recovered.
  const bodyOf = (values: BlockForm) => blockBody(values, machines) as BlockInput;
  // Days are compared as text, and an empty day sorts before any other, so `blank` is also what a
  // fresh panel starts with. A remembered block of today still counts, one of yesterday doesn't.
  const form = useForm<BlockForm>({
    name: "admin-bookings block",
    nowOrNever: true,
    stored: last.day < today ? blank : last,
    save: (values): Promise<unknown> => venueBookingsApi.addBlock(VENUE_SLUG, bodyOf(values)),
    // The blocks known before are passed along with the fresh ones, so an older block with the
    // same hours and reason can be told from the one just sent.
    recover: ({ values }) =>
      lookForNew(
        knownBefore(client.getQueryState(adminBookingsQuery.queryKey))?.blocks,
        async () => (await fetchBookings()).blocks,
        isSameBlock(bodyOf(values)),
      ),
    // Day, hours and cabinet are kept, the reason isn't: after 10:00 to 12:00 for one cabinet, the
    // form offers the same hours again with an empty reason.
    onSuccess: (_, { values }) => setLast({ ...values, reason: "" }),
    // The form may look as before. Until the list has the block, whoever presses again would make a second one.
    settledBy: adminBookingsQuery,
  });
  const { day } = form.values;
  // One that was begun and never sent.
  const isOver = !!day && day < today && !form.isSaving;
  // Without a list of dependencies this runs after every render, so a day that has passed is
  // noticed at the next one. It comes to rest by itself: the stored values never carry a past day,
  // so a discarded form is no longer over, and once `last` is `blank` the second branch is closed.
  useEffect(() => {
    if (isOver) form.discard();
    else if (form.hasEdits && last !== blank) {
      // The last block is forgotten with the panel, and the draft would then be about other hours.
      form.edit(form.values);
      // Comes after the edit, which has by then been given all the values on show, including those
      // taken over from the last block and never touched.
      setLast(blank);
    }
  });
  // Cabinet options are texts, `all` or a machine's id, so a numeric id is converted first. The
  // refresh failure is shown only while the form is saving, because saving lasts until the list
  // has settled it, and a list that can't be loaded would otherwise leave the wait unexplained.
  return (
    <Card
      title="Block time out"
      description="An event, a repair, a private session. Blocked time cannot be booked; bookings already made are unaffected, so cancel those separately."
    >
      <Txt kind="eyebrow" color="textMuted">
        {(day ? `Day: ${venueDayLabel(day)}` : "Pick the day").toUpperCase()}
      </Txt>
      <CalendarPicker minDay={today} {...form.choose("day")} />
      <FieldPair>
        <TimeField label="From (UK)" placeholder="10:00" {...form.bind("from")} />
        <TimeField label="To (UK)" placeholder="22:00" {...form.bind("to")} />
      </FieldPair>
      <AdminSegmented
        label="Cabinet"
        options={[
          { value: "all", label: "Both" },
          ...machines.map(({ id, name }) => ({ value: String(id), label: cabinetName(name) })),
        ]}
        {...form.choose("cabinet")}
      />
      <Field
        label="Reason (members see this)"
        placeholder="Open Day"
        maxLength={200}
        {...form.bind("reason")}
      />
      {/* A second tap may still be on its way when the list comes, and would make another block. */}
      <Settled gap="m" ids={[form.isSaving]}>
        <SaveForm
          form={form}
          label="Add block"
          icon="plus"
          check={() =>
            blockBody(form.values, machines)
              ? undefined
              : "Pick the day on the calendar and give times like 10:00 and 22:00."
          }
          failed="Failed to add the block"
        />
        {form.isSaving && (
          <RefreshFailure plainError query={query} errorText="Could not refresh the blocks." />
        )}
      </Settled>
      <Column>
        {blocks.map((block) => (
          <QuietBoundary key={block.id}>
            <BlockRow block={block} machines={machines} writes={writes} />
          </QuietBoundary>
        ))}
      </Column>
      {!blocks.length && <AdminEmpty>No blocks.</AdminEmpty>}
    </Card>
  );
}
