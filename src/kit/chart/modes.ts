import { plural } from "@/lib/labels";
import { readWhole } from "@/lib/numbers";
import { inks } from "@/ui/colors";

/** The modes of a chart as the service names them; "UCS" is a step chart made by a player. */
export type ChartMode = "Single" | "Double" | "CoOp" | "UCS";

/** Three colours from top to bottom. */
export const MODE_GRADIENTS: Readonly<
  Record<ChartMode, readonly [top: string, middle: string, bottom: string]>
> = {
  Single: [inks.single, "#d93d62", "#7a1730"],
  Double: [inks.double, "#16b77f", "#0b5d48"],
  CoOp: [inks.coop, "#2b88de", "#12457c"],
  UCS: [inks.ucs, "#7c3aed", "#3b0764"],
};

const isChartMode = (mode: unknown): mode is ChartMode =>
  typeof mode === "string" && Object.hasOwn(MODE_GRADIENTS, mode);

/** Goes by the exact name; every other text takes the colours of "CoOp". */
export const modeGradient = (mode: unknown) => MODE_GRADIENTS[isChartMode(mode) ? mode : "CoOp"];

type Level = number | string | null | undefined;

const readMode = (mode: unknown) => String(mode ?? "").trim();

export function getModeShort(mode: unknown) {
  const name = readMode(mode).toUpperCase();
  const isUcs = mode === "UCS" || name === "USERCUSTOMSTEP" || name === "USER CUSTOM STEP";
  return isUcs ? "UCS" : name.charAt(0) || "X";
}

/** Players' own charts count among the co-op ones here. */
export const modeLetter = (mode: unknown) =>
  mode === "Double" ? "D" : mode === "Single" ? "S" : "C";

/** A chart as players write it: "S21", "D24", "C4". */
export const chartLabel = (mode: unknown, level: Level) => modeLetter(mode) + (level ?? "");

/** What a chart's badge says: "17", "C3" for three players, "UCS", or "?". */
export function getBadgeLabel(mode: unknown, level: unknown) {
  if (getModeShort(mode) === "UCS") return "UCS";
  const number = readWhole(level);
  if (number > 0) return readMode(mode) === "CoOp" ? `C${number}` : String(number);
  return String(level || "").trim() || "?";
}

/** The same where charts of several modes stand side by side: "S17", "D22", "U12". */
export function getModeBadgeLabel(mode: unknown, level: unknown) {
  const short = getModeShort(mode);
  if (short === "UCS") return readWhole(level) > 0 ? `U${readWhole(level)}` : short;
  return (normalizeMode(mode) && short) + getBadgeLabel(mode, level);
}

const spokenModes = new Map([
  ["S", "Single"],
  ["D", "Double"],
]);

/** A chart's badge for those who don't see its colour: "Double 18", "Co-op, 3 players". */
export function spokenChart(mode: unknown, level: unknown) {
  const short = getModeShort(mode);
  const number = readWhole(level);
  if (short === "C") return number > 0 ? `Co-op, ${plural(number, "player")}` : "Co-op";
  const name = spokenModes.get(short);
  return name ? [name, number > 0 && number].filter(Boolean).join(" ") : getBadgeLabel(mode, level);
}

/** A song's chart: "Neon Tide, Double 18". Whatever names a chart says all of it, as a song has many. */
export const spokenSongChart = (title: string, mode: unknown, level: unknown) =>
  [title, mode && spokenChart(mode, level)].filter(Boolean).join(", ");

/** The two modes that count towards a player's rating; empty for the others. */
export function normalizeMode(mode: unknown): "single" | "double" | "" {
  const name = readMode(mode).toLowerCase();
  if (/^s(ingles?)?$/.test(name)) return "single";
  if (/^d(oubles?)?$/.test(name)) return "double";
  return "";
}
