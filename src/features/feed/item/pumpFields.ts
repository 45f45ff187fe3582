/*
 * Two changes to a record's pump fields that return a copy: one flips them as a press would, the
 * other writes given values.
 */
import type { PumpState } from "@/api/records/social";
import { readWhole } from "@/lib/numbers";

/**
 * A missing count is read as 0, and taking back a pump at 0 leaves 0.
 */
export function togglePumpFields<T extends PumpState>(record: T): T {
  const pumped = !!record.user_pumped;
  const pump_count = Math.max(0, readWhole(record.pump_count) + (pumped ? -1 : 1));
  return { ...record, user_pumped: pumped ? 0 : 1, pump_count };
}

export const serverPumpFields = <T extends PumpState>(
  record: T,
  pumped: boolean,
  pump_count: number,
): T => ({ ...record, user_pumped: pumped ? 1 : 0, pump_count });
