import type { AccountingMemberInput } from "@/api/groups/admin/accounting";
import type { AccountingMember } from "@/api/records/accounting";
import { tellApart } from "@/lib/labels";
import { clamp } from "@/lib/numbers";
import { poundsToPence, typedPounds } from "./money";

/** A member of the roster as they are typed. */
export type MemberDraft = Omit<AccountingMemberInput, "expected_amount_pence" | "due_day"> & {
  id?: string;
  /** In pounds. */
  expected_amount: string;
  due_day: string;
};

export const emptyMember: MemberDraft = {
  user_id: null,
  display_name: "",
  payment_method: "bank_transfer",
  expected_amount: "",
  due_day: "1",
  active: true,
  started_on: "",
  ended_on: "",
  note: "",
};

export const memberDraft = (member: AccountingMember): MemberDraft => ({
  id: String(member.id),
  user_id: member.user_id ?? null,
  display_name: member.display_name ?? "",
  payment_method: member.payment_method ?? "",
  expected_amount:
    (member.expected_amount_pence ?? 0) > 0 ? typedPounds(member.expected_amount_pence) : "",
  due_day: String(member.due_day || 1),
  active: !!member.active,
  started_on: member.started_on ?? "",
  ended_on: member.ended_on ?? "",
  note: member.note ?? "",
});

export function inputForMember(draft: MemberDraft): AccountingMemberInput {
  const { id, expected_amount, due_day, ...rest } = draft;
  return {
    ...rest,
    expected_amount_pence: poundsToPence(expected_amount),
    // Every month has a 28th.
    due_day: clamp(Number(due_day) || 1, 1, 28),
  };
}

export const memberName = ({ display_name, username }: AccountingMember) =>
  display_name || username || "Unnamed member";

/** What to call each of the members, of whom two may have the same name. */
export const namesAmong = (members: readonly AccountingMember[]) =>
  tellApart(members, memberName, ({ id, username }) => (username ? `@${username}` : `#${id}`));

/** For the roster, where every other route is "Other payment route". */
export const routeLabels = new Map([
  ["bank_transfer", "Bank transfer"],
  ["website", "Website / Square"],
]);

export const paymentLabel = (status: string) =>
  status === "unconfigured" ? "AMOUNT NOT SET" : status.replaceAll("_", " ").toUpperCase();
