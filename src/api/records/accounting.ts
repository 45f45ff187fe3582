import type { Id } from "../address";

/** One movement of money in the venue's books. */
export type LedgerEntry = {
  /** Unique in its month. */
  id: Id;
  /** The record behind the row: by it a manual entry is amended and voided. */
  source_id?: Id;
  /** "manual", "website", "legacy", "fridge", "shop" or "reimbursement". */
  source?: string;
  /** For what the service writes down by itself. */
  read_only?: boolean;
  /** "income", "expense", "funding" or "transfer". */
  direction?: string;
  /** "income" or "expense", as a manual entry was given. */
  stored_direction?: string;
  category?: string;
  category_label?: string;
  /** Without a sign, which follows from the direction. */
  amount_pence?: number;
  /** Days are YYYY-MM-DD, months YYYY-MM, both by the venue's calendar. */
  occurred_on?: string;
  /** Which month a membership payment is for. */
  period_month?: string | null;
  payment_method?: string;
  /** Where the money came from, or went to. */
  funding_account?: string;
  member_id?: Id | null;
  member_name?: string | null;
  counterparty?: string | null;
  description?: string;
  note?: string | null;
  external_reference?: string | null;
  /** The owner who paid for the venue. */
  paid_by_name?: string | null;
  /** "not_applicable", "owed", "reimbursed" … */
  reimbursement_status?: string;
  reimbursed_on?: string | null;
  created_by_name?: string | null;
  updated_by_name?: string | null;
};

/** Somebody on the venue's own list of members, with or without an account here. */
export type AccountingMember = {
  id: Id;
  user_id?: Id | null;
  display_name?: string;
  username?: string | null;
  avatar?: string | null;
  /** "bank_transfer", "website" or "other". */
  payment_method?: string;
  /** A month; 0 if nobody has set it. */
  expected_amount_pence?: number;
  /** For the month that was asked for. */
  actual_amount_pence?: number;
  /** From 1 to 28. */
  due_day?: number | null;
  active?: boolean;
  started_on?: string | null;
  ended_on?: string | null;
  note?: string | null;
  /** "paid", "received", "partial", "due", "overdue", "unconfigured" … */
  payment_status?: string;
  subscription_status?: string | null;
};

export type AccountingOption = { key: string; label: string };

type AccountingOptions = {
  income_categories: readonly AccountingOption[];
  expense_categories: readonly AccountingOption[];
  payment_methods: readonly AccountingOption[];
  funding_accounts: readonly AccountingOption[];
  reimbursement_statuses: readonly AccountingOption[];
};

export type AccountingSummary = {
  takings_pence?: number;
  online_takings_pence?: number;
  manual_takings_pence?: number;
  /** Whoever has paid them. */
  expenses_pence?: number;
  operating_result_pence?: number;
  /** Of the venue's own account and cash. */
  dojo_cash_movement_pence?: number;
  owner_funded_pence?: number;
  reimbursement_owed_pence?: number;
};

export type MonthTotals = {
  month: string;
  takings_pence?: number;
  expenses_pence?: number;
  operating_result_pence?: number;
};

export type CategoryTotal = { key: string; label?: string; amount_pence?: number; count?: number };

/** A month of the venue's books. Amounts are pence. */
export type AccountingMonth = {
  month: { key: string; from: string; to: string; previous: string; next: string };
  summary: AccountingSummary;
  history: readonly MonthTotals[];
  breakdown: { income: readonly CategoryTotal[]; expenses: readonly CategoryTotal[] };
  /** The latest first. */
  ledger: readonly LedgerEntry[];
  members: readonly AccountingMember[];
  options: AccountingOptions;
};
