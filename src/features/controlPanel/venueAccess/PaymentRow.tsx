/*
 * Turns a payment record into a VenueRow, with a fallback text wherever the record has no type,
 * description or status.
 */
import type { VenuePayment } from "@/api/records/venueAccess";
import { formatAdminDate } from "@/kit/admin/formatAdminDate";
import { formatCurrency } from "@/lib/money";
import { VenueRow } from "./VenueRow";

export function PaymentRow({ payment }: { payment: VenuePayment }) {
  const { amount, currency, payment_type, description, plan_name, status } = payment;
  // An empty type counts as missing; day_pass would read as day pass.
  const type = (payment_type || "payment").replaceAll("_", " ");
  return (
    <VenueRow
      person={payment}
      fact={formatCurrency(amount, currency ?? undefined)}
      detail={`${type} • ${description || plan_name || "Venue payment"}`}
      meta={`${(status || "unknown").toUpperCase()} • ${formatAdminDate(payment.created_at)}`}
    />
  );
}
