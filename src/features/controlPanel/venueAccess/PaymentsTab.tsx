/*
 * Pages through the venue's payments. The caller owns the page number, which picks the query here;
 * the number of pages comes back with the answer.
 */
import { useState } from "react";
import { AdminPagination } from "@/kit/admin/AdminPagination";
import { usePageQuery } from "@/ui/usePageQuery";
import { PaymentRow } from "./PaymentRow";
import { QueryCard } from "./QueryCard";
import { paymentsQuery } from "./queries";

type PaymentsTabProps = { page: number; onPage: (page: number) => void };

export function PaymentsTab({ page, onPage }: PaymentsTabProps) {
  const query = usePageQuery(paymentsQuery(page));
  // A page that can't be loaded still leads back.
  const [total, setTotal] = useState(page);
  // Set during render, with the comparison stopping a loop. Until an answer comes, total keeps its
  // last value, at first the page itself, so a failing page 4 still has a total of 4.
  if (query.data && query.data.totalPages !== total) setTotal(query.data.totalPages);
  return (
    <QueryCard
      title="Payment history"
      description="All recorded Square and admin-granted venue transactions."
      query={query}
      errorText="Could not load payment history."
      list={({ payments }) => payments}
      empty="No payments recorded."
      row={(payment) => <PaymentRow key={payment.id} payment={payment} />}
    >
      <AdminPagination
        page={page}
        totalPages={total}
        disabled={query.isFetching}
        onChange={onPage}
      />
    </QueryCard>
  );
}
