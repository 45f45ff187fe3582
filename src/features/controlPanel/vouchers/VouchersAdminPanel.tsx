/*
 * Lists the vouchers of one status, narrows them by a search and lets staff redeem them, with the
 * form for issuing below. Each status has its own query, and the search filters what is already
 * loaded without asking the server. A redemption is confirmed, checked against the redeemed list
 * and sent, and on success the voucher leaves the cached issued list. useAdminWrites holds the
 * running state and the banner.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useDeferredValue, useState } from "react";
import { changeCached } from "@/api/cache";
import { lookWhether } from "@/api/lostAnswers";
import type { StaffGrant } from "@/api/records/loyalty";
import { checkinsApi } from "@/api/registry";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminFeedback } from "@/kit/admin/AdminFeedback";
import { AdminSegmented } from "@/kit/admin/AdminSegmented";
import { RefreshButton } from "@/kit/admin/RefreshButton";
import { unlessDone } from "@/kit/admin/unlessDone";
import { useAdminWrites } from "@/kit/admin/useAdminWrites";
import { voucherCode } from "@/kit/venue/rewards";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { Card } from "@/ui/Card";
import { confirmAsync } from "@/ui/dialogs";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { SearchField } from "@/ui/SearchField";
import { usePageQuery } from "@/ui/usePageQuery";
import { IssueVoucherCard } from "./IssueVoucherCard";
import { readVouchers, type VoucherStatus, vouchersQuery } from "./queries";
import { VoucherRow } from "./VoucherRow";
import { matches, rewardWithWorth } from "./vouchers";

const statuses = [
  { value: "issued", label: "Outstanding" },
  { value: "redeemed", label: "Redeemed" },
] as const;

/** The rewards that members show at the till. */
export function VouchersAdminPanel() {
  const client = useQueryClient();
  const [status, setStatus] = useState<VoucherStatus>("issued");
  const [search, setSearch] = useState("");
  // A letter is shown before the vouchers that go with it are drawn.
  const words = useDeferredValue(search);
  // The id isn't cleared when a write ends, so it means something only together with busy, and the
  // rows are given both in one condition.
  const [redeeming, setRedeeming] = useState("");
  const { busy, run, banner } = useAdminWrites("vouchers");
  const query = usePageQuery(vouchersQuery(status));

  async function redeem(grant: StaffGrant) {
    const { id, username } = grant;
    const member = username || "the member";
    const code = voucherCode(grant);
    const reward = rewardWithWorth(grant);
    const isSure = await confirmAsync(
      "Redeem voucher?",
      `${code} — ${reward} for ${member}. This can't be undone.`,
      { confirmLabel: "Redeem" },
    );
    if (!isSure) return;
    // Set before run, so that the row is known once busy turns true. The look below reads the
    // redeemed list from the server, not from the cache, and searches it for this id.
    setRedeeming(id);
    const look = lookWhether(
      () => readVouchers("redeemed"),
      (grants) => grants.some((each) => each.id === id),
    );
    run<unknown>({
      what: ["redeem", id],
      // If another till has redeemed the voucher since the list was loaded, the text says so and
      // no second request is sent.
      send: () =>
        unlessDone(
          look,
          () => `${code} has already been redeemed.`,
          () => checkinsApi.redeemDojoGrant(VENUE_SLUG, id),
        ),
      // The same look serves after a lost answer. An id is enough to recognise the voucher,
      // whereas the form for issuing has no id yet and must compare contents.
      recover: () => look,
      done: `${code} redeemed — ${member}'s ${reward}.`,
      failed: "Redeem failed",
      // Takes the voucher out of the outstanding list without waiting for a new read. The redeemed
      // list isn't edited; with a staleTime of 0 it counts as stale when it is next opened.
      onSuccess: () =>
        changeCached(client, vouchersQuery("issued"), (grants: StaffGrant[]) =>
          grants.filter((each) => each.id !== id),
        ),
    });
  }

  // The search is asked about first, since an empty result then says nothing about the status.
  // Spaces alone are trimmed away and count as no search.
  const nothing = words.trim()
    ? "Nothing matches that code or name."
    : status === "redeemed"
      ? "Nothing redeemed yet."
      : "No outstanding vouchers.";
  return (
    <>
      <Card
        title="Vouchers"
        description="Belt rewards members show at the till. Redeeming is once-only."
        right={<RefreshButton query={query} />}
      >
        <AdminFeedback {...banner} />
        <AdminSegmented options={statuses} value={status} onChange={setStatus} />
        <SearchField value={search} onChangeText={setSearch} placeholder="Search code or member…" />
        <QueryView query={query} errorText="Failed to load vouchers">
          {(grants) => {
            // Filters by the deferred words, as the empty text does, so the two agree even while
            // the field is a letter ahead. The key on InTurn makes it start afresh when the status
            // changes.
            const shown = grants.filter((grant) => matches(grant, words));
            return shown.length ? (
              <Column>
                <InTurn key={status}>
                  {shown.map((grant) => (
                    <VoucherRow
                      key={grant.id}
                      grant={grant}
                      isRedeeming={busy && redeeming === grant.id}
                      disabled={busy}
                      onRedeem={redeem}
                    />
                  ))}
                </InTurn>
              </Column>
            ) : (
              <AdminEmpty>{nothing}</AdminEmpty>
            );
          }}
        </QueryView>
      </Card>
      <IssueVoucherCard />
    </>
  );
}
