import { readNumber } from "@/lib/numbers";
import { hoursAndMinutes } from "@/lib/time/ages";
import { englishDay } from "@/lib/time/dates";
import { readTime } from "@/lib/time/instants";

/** "5 Jan 2024" */
export function formatArchiveDay(day: string) {
  const time = readTime(day);
  return Number.isNaN(time) ? day : `${englishDay(time)} ${new Date(time).getUTCFullYear()}`;
}

/** "2h 5m" */
export function timePlayed(value: unknown) {
  return hoursAndMinutes(Math.round(readNumber(value))) || "—";
}

/** One letter for a chart's mode. */
export const liveModeShort = (mode: unknown) =>
  String(mode ?? "")
    .trim()
    .charAt(0)
    .toUpperCase() || "?";

/** The first rating above 0; else 0 if any candidate is, else none. */
export function resolveDisplayedPumbility(...candidates: unknown[]) {
  const ratings = candidates.filter(
    (value): value is number => typeof value === "number" && Number.isFinite(value) && value >= 0,
  );
  return ratings.find((value) => value > 0) ?? ratings[0] ?? null;
}
