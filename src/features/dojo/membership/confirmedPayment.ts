import type { VenuePayment } from "@/api/records/venueAccess";
import { readTime } from "@/lib/time/instants";

/** When the latest payment went through; nothing if none has since then. */
export function confirmedPayment(payments: readonly VenuePayment[], since: number) {
  const times = payments
    .filter(({ status }) => status === "succeeded")
    .map(({ updated_at, created_at }) => readTime(updated_at || created_at))
    .filter((time) => time >= since);
  return times.length ? Math.max(...times) : undefined;
}
