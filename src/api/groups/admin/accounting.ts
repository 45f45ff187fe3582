/*
 * Builds the requests that read and edit the accounts kept under one slug: a monthly overview,
 * ledger entries and members. Every method but `exportPath` hands its request to the shared client
 * and returns the client's result. Entries and members are created with POST on their collection
 * and changed with PUT on the single item. Both steps take the same full input type, so an edit
 * sends the whole record and not only the changed fields.
 */
import { type Id, path } from "../../address";
import type { ApiClient } from "../../client";
import type { AccountingMonth } from "../../records/accounting";
import { queryString } from "./queryString";

export type LedgerEntryInput = {
  direction: string;
  category: string;
  amount_pence: number;
  occurred_on: string;
  period_month: string;
  payment_method: string;
  funding_account: string;
  /**
   * Required but nullable, so an entry without a member has to say so with null.
   */
  member_id: Id | null;
  counterparty: string;
  description: string;
  note: string;
  external_reference: string;
  paid_by_name: string;
  reimbursement_status: string;
  reimbursed_on: string;
};

export type AccountingMemberInput = {
  user_id: Id | null;
  display_name: string;
  payment_method: string;
  expected_amount_pence: number;
  due_day: number;
  active: boolean;
  started_on: string;
  ended_on: string;
  note: string;
};

export const accountingAdmin = (client: ApiClient) => ({
  /** Only the address: the workbook is downloaded to a file. */
  exportPath: (slug: string) => path`/api/accounting/${slug}/export.xlsx`,
  // The query string is added outside the template, so `path` gets only the slug as a value.
  overview: (slug: string, month?: string) =>
    client.request<AccountingMonth>(path`/api/accounting/${slug}` + queryString({ month })),

  createEntry: (slug: string, entry: LedgerEntryInput) =>
    client.request(path`/api/accounting/${slug}/entries`, { method: "POST", body: entry }),
  updateEntry: (slug: string, entryId: Id, entry: LedgerEntryInput) =>
    client.request(path`/api/accounting/${slug}/entries/${entryId}`, {
      method: "PUT",
      body: entry,
    }),
  // Same address as `updateEntry`, but with DELETE and no body, so no reason can be sent along.
  voidEntry: (slug: string, entryId: Id) =>
    client.request(path`/api/accounting/${slug}/entries/${entryId}`, { method: "DELETE" }),

  createMember: (slug: string, member: AccountingMemberInput) =>
    client.request(path`/api/accounting/${slug}/members`, { method: "POST", body: member }),
  updateMember: (slug: string, memberId: Id, member: AccountingMemberInput) =>
    client.request(path`/api/accounting/${slug}/members/${memberId}`, {
      method: "PUT",
      body: member,
    }),
});
