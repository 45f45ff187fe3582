import type { Id } from "../address";
import type { FridgeSettlement, FridgeTabEntry } from "./fridge";

/** What one member has yet to pay. */
export type OpenFridgeTab = {
  user_id: Id;
  username: string;
  avatar?: string | null;
  total_pence: number;
  item_count: number;
  oldest_entry_at?: string | null;
  /** A payment is under way, and of how much. */
  settling?: boolean;
  settling_pence?: number;
  entries: readonly (Omit<FridgeTabEntry, "price_pence"> & {
    settling?: boolean;
    line_pence: number;
  })[];
};

export type FridgeTabsOverview = {
  /** The largest first. */
  tabs: readonly OpenFridgeTab[];
  summary?: {
    total_owed_pence?: number;
    open_tab_count?: number;
    item_count?: number;
    settling_pence?: number;
  } | null;
  /** Without one, any tab can be settled. */
  min_settle_pence?: number;
  recent_settlements: readonly (FridgeSettlement & { username?: string })[];
};
