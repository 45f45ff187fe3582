import type { Id } from "@/api/address";
import type { GrantKind, StaffGrant } from "@/api/records/loyalty";
import { rewardLabel, voucherCode } from "@/kit/venue/rewards";
import { formatCurrency, readPence } from "@/lib/money";

/** The reward with its worth, if it has one. */
export const rewardWithWorth = (grant: Pick<StaffGrant, "kind" | "value_pence">) =>
  rewardLabel(grant) +
  (Number(grant.value_pence) > 0 ? ` · ${formatCurrency(grant.value_pence)}` : "");

/** Finds a voucher by the beginning of its code, or by any part of the member's name. */
export function matches(grant: StaffGrant, search: string) {
  const text = search.trim().toLowerCase();
  return (
    voucherCode(grant).toLowerCase().startsWith(text) ||
    (grant.username ?? "").toLowerCase().includes(text)
  );
}

export type IssueForm = {
  member: { id: Id; username?: string | null; avatar?: string | null } | null;
  kind: GrantKind | null;
  credit: string;
  note: string;
};

export const emptyIssue: IssueForm = { member: null, kind: null, credit: "", note: "" };

/** What isn't a price counts by the number that it begins with. */
function creditOf(text: string) {
  const pence = readPence(text) ?? Math.round(Number.parseFloat(text) * 100);
  return Number.isFinite(pence) ? Math.max(pence, 0) : 0;
}

export const grantBody = ({ member, kind, credit, note }: IssueForm) => ({
  user_id: String(member?.id ?? ""),
  kind: kind as GrantKind,
  value_pence: kind === "fridge_credit" ? creditOf(credit) : 0,
  note: note.trim(),
});
