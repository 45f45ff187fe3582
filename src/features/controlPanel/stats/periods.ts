import { addDays } from "@/lib/time/days";
import { reportDay } from "./labels";

/** The weekend on which the venue opened. */
export const openDay = { from: "2026-07-24", to: "2026-07-26" };

export type Period = {
  label: string;
  /** Days, both included. Without a first one the window holds all there is, without a last one it goes on. */
  from?: string;
  to?: string;
  /** Of the game. */
  era?: string;
  detail?: string;
};

const rolling = (days: number, today: string): Period => ({
  label: `Last ${days} days`,
  from: addDays(today, 1 - days),
  to: today,
  detail: `Rolling ${days}-day play window`,
});

const periods = {
  "30d": (today: string) => rolling(30, today),
  "7d": (today: string) => rolling(7, today),
  "90d": (today: string) => rolling(90, today),
  all: (): Period => ({ label: "All time", detail: "Every captured play" }),
  phoenix2: (): Period => ({
    label: "Phoenix 2",
    from: "2026-07-20",
    era: "phoenix2",
    detail: "Phoenix 2 records only",
  }),
  openday: (): Period => ({ label: "Open Day", ...openDay }),
};

export type PeriodKey = keyof typeof periods;

export const resolvePeriod = (key: PeriodKey, today: string): Period => periods[key](today);

export const periodOptions = (Object.keys(periods) as PeriodKey[]).map((value) => ({
  value,
  label: resolvePeriod(value, "").label,
}));

/** "20 Jul 2026 → Today · Europe/London". */
export function periodDays({ from, to }: Period) {
  const days = from
    ? `${reportDay(from)} → ${to ? reportDay(to) : "Today"}`
    : "All captured history";
  return `${days} · Europe/London`;
}
