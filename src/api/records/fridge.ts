import type { Id } from "../address";

export type FridgeItem = {
  id: Id;
  name: string;
  emoji?: string | null;
  image?: string | null;
  price_pence: number;
};

export type FridgeShelf = {
  items?: readonly FridgeItem[];
  /** Whether a tab can be settled by card. */
  square_enabled?: boolean;
  min_settle_pence?: number;
};

export type FridgeTabEntry = {
  id: Id;
  item_name: string;
  emoji?: string | null;
  qty: number;
  price_pence: number;
  created_at?: string;
  /** Set while the line belongs to an open payment: it can't be removed then. */
  settling_payment_id?: Id | null;
};

export type FridgeSettlement = {
  id: Id;
  amount_pence: number;
  paid_at?: string | null;
  created_at?: string;
};

/** What a member has taken and not yet paid. */
export type FridgeTab = {
  entries?: readonly FridgeTabEntry[];
  total_pence?: number;
  /** A payment page is open, and its payment not yet confirmed. */
  settling?: boolean;
  settling_amount_pence?: number;
  checkout_url?: string | null;
  history?: readonly FridgeSettlement[];
};

export type FridgeReconciliation = {
  /** How many payments were found just now. */
  reconciled?: number;
  total_pence?: number;
  settling?: boolean;
};
