import { day } from "./time.ts";

export const week = 7 * day;

/** The first Monday of the epoch. */
const firstMonday = 4 * day;

/** When the week of that time began. */
export const mondayOf = (at: number) => at - ((at - firstMonday) % week);

/** "2024-W09". A week belongs to the year that its Thursday is in. */
function nameWeek(monday: number) {
  const thursday = monday + 3 * day;
  const year = new Date(thursday).getUTCFullYear();
  const number = 1 + Math.floor((thursday - Date.UTC(year, 0, 1)) / week);
  return `${year}-W${String(number).padStart(2, "0")}`;
}

const weekKeys = new Map<number, string>();

export function weekKeyOf(at: number) {
  const monday = mondayOf(at);
  const key = weekKeys.get(monday) ?? nameWeek(monday);
  weekKeys.set(monday, key);
  return key;
}

export const weekLabelOf = (weekKey: string) => `Week ${Number(weekKey.slice(-2))}`;
