import type { PlatformStatsReport } from "@/api/records/platformStats";
import { readNumber } from "@/lib/numbers";
import { modeInWords } from "../labels";

const first = ["Single", "Double", "Co-Op"];
const placeOf = (label: string) => (first.includes(label) ? first.indexOf(label) : first.length);

/** The plays of each mode by level, lowest first. The service knows a mode by several names, which count as one. */
export function levelsByMode(rows: PlatformStatsReport["by_level"]) {
  const modes = new Map<string, Map<number, number>>();
  for (const { mode, level, plays } of rows) {
    const label = modeInWords(mode);
    const levels = modes.get(label) ?? new Map<number, number>();
    modes.set(label, levels.set(level, (levels.get(level) ?? 0) + readNumber(plays)));
  }
  return [...modes]
    .sort(([a], [b]) => placeOf(a) - placeOf(b) || a.localeCompare(b))
    .map(([label, levels]) => ({ label, levels: [...levels].sort(([a], [b]) => a - b) }));
}
