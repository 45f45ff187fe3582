import { useQueryClient } from "@tanstack/react-query";
import type { BlockInput } from "@/api/groups/venueBookings";
import { knownBefore, lookForNew } from "@/api/lostAnswers";
import type { BookingsAdminView } from "@/api/records/adminBookings";
import type { BookingBlock } from "@/api/records/bookings";
import { venueBookingsApi } from "@/api/registry";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminSegmented } from "@/kit/admin/AdminSegmented";
import { SaveForm } from "@/kit/admin/SaveForm";
import { cabinetName, VENUE_SLUG } from "@/kit/venue/venue";
import { createDrafts, useDraft } from "@/lib/drafts";
import { parseServerTime } from "@/lib/time/instants";
import { ukTodayKey } from "@/lib/time/venueClock";
import { useAuth } from "@/shell/session";
import { useForm } from "@/shell/useForm";
import { Button } from "@/ui/Button";
import { CalendarPicker } from "@/ui/CalendarPicker";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { adminBookingsQuery } from "./queries";
import { type BlockForm, blockBody, blockSpan, venueDay } from "./rules";

const blank: BlockForm = { day: "", from: "10:00", to: "22:00", cabinet: "all", reason: "" };

/** The next block often differs in its cabinet or its reason only. */
const lastBlock = createDrafts("admin-bookings-last-block", blank);

const isFor = (body: BlockInput) => (block: BookingBlock) =>
  parseServerTime(block.starts_at) === parseServerTime(body.starts_at) &&
  parseServerTime(block.ends_at) === parseServerTime(body.ends_at) &&
  String(block.machine_id || "") === String(body.machine_id ?? "");

type BlockTimeProps = {
  view: Pick<BookingsAdminView, "blocks" | "machines">;
  stateOf: (block: BookingBlock) => { busy: boolean; disabled: boolean };
  onRemove: (block: BookingBlock) => void;
};

export function BlockTime({ view: { blocks, machines }, stateOf, onRemove }: BlockTimeProps) {
  const client = useQueryClient();
  const { user } = useAuth();
  const [stored, setStored] = useDraft(lastBlock, user?.id);
  const today = ukTodayKey();
  const read = (values: BlockForm) =>
    values.day < today ? undefined : blockBody(values, machines);
  const form = useForm<BlockForm>({
    name: "admin-bookings block",
    nowOrNever: true,
    stored,
    save: (values) => venueBookingsApi.addBlock(VENUE_SLUG, read(values) as BlockInput),
    recover({ values }) {
      const { queryKey } = adminBookingsQuery();
      const known = knownBefore(client.getQueryState<BookingsAdminView>(queryKey))?.blocks;
      const fetch = () => client.fetchQuery(adminBookingsQuery());
      return lookForNew(
        known,
        async () => (await fetch()).blocks,
        isFor(read(values) as BlockInput),
      );
    },
    onSuccess: (_, { values }) => setStored(() => ({ ...values, reason: "" })),
  });
  const { day, cabinet } = form.values;
  return (
    <Card
      title="Block time out"
      description="An event, a repair, a private session. Blocked time cannot be booked; bookings already made are unaffected, so cancel those separately."
    >
      <Txt kind="eyebrow" color="textMuted">
        {(day ? `Day: ${venueDay(day)}` : "Pick the day").toUpperCase()}
      </Txt>
      <CalendarPicker minDay={today} {...form.choose("day")} />
      <Row gap="m">
        <Column fill>
          <Field
            label="From (UK)"
            placeholder="10:00"
            autoCapitalize="none"
            {...form.bind("from")}
          />
        </Column>
        <Column fill>
          <Field label="To (UK)" placeholder="22:00" autoCapitalize="none" {...form.bind("to")} />
        </Column>
      </Row>
      <AdminSegmented
        label="Cabinet"
        options={[
          { value: "all", label: "Both" },
          ...machines.map(({ id, name }) => ({ value: String(id), label: cabinetName(name) })),
        ]}
        value={cabinet}
        onChange={form.choose("cabinet").onChange}
      />
      <Field
        label="Reason (members see this)"
        placeholder="Open Day"
        maxLength={200}
        {...form.bind("reason")}
      />
      <SaveForm
        form={form}
        label="Add block"
        icon="plus"
        check={() =>
          read(form.values)
            ? undefined
            : "Pick the day on the calendar and give times like 10:00 and 22:00."
        }
        failed="Failed to add the block"
      />
      <Column>
        {blocks.map((block) => {
          const span = blockSpan(block, machines);
          const isEvent = block.id.startsWith("event:");
          return (
            <AdminDataRow
              key={block.id}
              title={block.reason || "Blocked"}
              detail={isEvent ? `${span} · from the events calendar` : span}
              actions={
                !isEvent && (
                  <Button
                    small
                    variant="quiet"
                    label="Remove"
                    {...stateOf(block)}
                    onPress={() => onRemove(block)}
                  />
                )
              }
            />
          );
        })}
      </Column>
      {!blocks.length && <AdminEmpty>No blocks.</AdminEmpty>}
    </Card>
  );
}
