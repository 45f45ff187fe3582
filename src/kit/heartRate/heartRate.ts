import { percentOf } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { inks } from "@/ui/colors";

export type HeartRateZone = {
  key: "z0" | "z1" | "z2" | "z3" | "z4" | "z5";
  label: string;
  /** Its bounds as shares of the player's maximum. */
  pctMin: number;
  pctMax: number;
  color: `#${string}`;
};

/** With its bounds in beats per minute: `min` belongs to the zone, `max` to the next one. */
type BoundedZone = HeartRateZone & { min: number; max: number };

/** Whole seconds spent in each zone; a zone without time may be missing. */
export type ZoneSeconds = Partial<Record<HeartRateZone["key"], number>>;

export const DEFAULT_MAX_HR = 190;

/** The last share stands for "no upper bound". */
export const HR_ZONE_META: readonly HeartRateZone[] = [
  { key: "z0", label: "Below zones", pctMin: 0, pctMax: 0.68, color: "#94a3b8" },
  { key: "z1", label: "Easy", pctMin: 0.68, pctMax: 0.73, color: "#60a5fa" },
  { key: "z2", label: "Steady", pctMin: 0.73, pctMax: 0.8, color: inks.emerald },
  { key: "z3", label: "Mod. hard", pctMin: 0.8, pctMax: 0.87, color: "#fde047" },
  { key: "z4", label: "Hard", pctMin: 0.87, pctMax: 0.93, color: "#fb923c" },
  { key: "z5", label: "Very hard", pctMin: 0.93, pctMax: 10, color: inks.red },
];

/** An implausible maximum counts as the usual one. */
export function hrZonesFor(maxHr: unknown): BoundedZone[] {
  const given = Math.round(readNumber(maxHr));
  const most = given >= 120 && given <= 260 ? given : DEFAULT_MAX_HR;
  return HR_ZONE_META.map((zone) => ({
    ...zone,
    min: Math.round(zone.pctMin * most),
    max: Math.round(zone.pctMax * most),
  }));
}

export function hrZoneFor(bpm: unknown, maxHr: unknown) {
  const rate = readNumber(bpm);
  const zones = hrZonesFor(maxHr);
  return (zones.find(({ min, max }) => min <= rate && rate < max) ?? zones.at(-1)) as BoundedZone;
}

export const hrZoneColor = (bpm: unknown, maxHr: unknown) => hrZoneFor(bpm, maxHr).color;

function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return [];
  }
}

/** The recorded beats per minute, from a list or its JSON text. Implausible values are left out. */
export function parseHrSeries(value: unknown) {
  const list = typeof value === "string" ? parseJson(value) : value;
  if (!Array.isArray(list)) return [];
  return list.map((item) => Math.round(readNumber(item))).filter((bpm) => bpm > 0 && bpm < 300);
}

export const hasHeartRate = (record: { hr_avg?: unknown; hr_peak?: unknown } | null | undefined) =>
  readNumber(record?.hr_avg) > 0 || readNumber(record?.hr_peak) > 0;

export function formatDuration(seconds: unknown) {
  const total = Math.max(0, Math.round(readNumber(seconds)));
  const hours = Math.floor(total / 3600);
  const minutes = Math.floor(total / 60) % 60;
  if (hours) return `${hours}h ${minutes}m`;
  return minutes ? `${minutes}m ${total % 60}s` : `${total}s`;
}

/** The zones in which time was spent, with their shares in percent. */
export function zoneShares(zoneSeconds: ZoneSeconds | null | undefined) {
  const times = HR_ZONE_META.map((zone) => ({
    zone,
    seconds: readNumber(zoneSeconds?.[zone.key]),
  }));
  const total = times.reduce((sum, { seconds }) => sum + seconds, 0);
  if (total <= 0) return [];
  return times
    .filter(({ seconds }) => seconds > 0)
    .map((time) => ({ ...time, percent: percentOf(time.seconds, total) }));
}
