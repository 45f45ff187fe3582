/*
 * Shows one block of time, with a button to remove it unless it comes from the events calendar.
 * Removal goes through `writes.ask`, which gets the question, the request and two functions on the
 * bookings view: one recognises that the block is gone, the other takes it out.
 */
import type { BookingsAdminView } from "@/api/records/adminBookings";
import type { BookingBlock } from "@/api/records/bookings";
import { venueBookingsApi } from "@/api/registry";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { Button } from "@/ui/Button";
import { blockSpan } from "./rules";
import type { BookingWrites } from "./useBookingWrites";

type BlockRowProps = {
  block: BookingBlock;
  machines: BookingsAdminView["machines"];
  writes: BookingWrites;
};

export function BlockRow({ block, machines, writes }: BlockRowProps) {
  const { id, reason } = block;
  const span = blockSpan(block, machines);
  const isEvent = id.startsWith("event:");
  // The button reads its state under the same key as the request, so each row shows its own
  // progress.
  const key = `block ${id}`;

  const remove = () =>
    writes.ask<unknown>({
      key,
      question: ["Remove this block?", span],
      send: () => venueBookingsApi.removeBlock(VENUE_SLUG, id),
      // Gives undefined while the block is still listed and the list once it is gone, so even an
      // empty list differs from "not yet".
      find: ({ blocks }) => (blocks.some((each) => each.id === id) ? undefined : blocks),
      after: (view) => ({ ...view, blocks: view.blocks.filter((each) => each.id !== id) }),
      failed: "Failed to remove the block",
    });

  return (
    <AdminDataRow
      title={reason || "Blocked"}
      detail={isEvent ? `${span} · from the events calendar` : span}
      actions={
        !isEvent && (
          <Button
            small
            variant="quiet"
            label="Remove"
            accessibilityLabel={`Remove: ${span}`}
            {...writes.stateOf(key)}
            onPress={() => void remove()}
          />
        )
      }
    />
  );
}
