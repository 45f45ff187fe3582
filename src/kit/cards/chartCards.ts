/** A chart as the services that deal charts send it. */
export type CardChart = {
  id: number | string;
  title: string;
  artist?: string | null;
  jacket_url?: string | null;
  /** "Single", "Double" or "CoOp". */
  mode: string;
  /** For a co-op chart the number of its players. */
  level: number | string;
  plays_like?: number | null;
  bpm?: number | string | null;
};

export type CardState = "face" | "back" | "live" | "won" | "lost" | "drawn" | "vetoed";

const firstLetter = (mode: string | null | undefined) => (mode ?? "").charAt(0).toLowerCase();

export const isDouble = (mode: string | null | undefined) => firstLetter(mode) === "d";

/** The theme's colour for a chart's mode. */
export const modeColor = (mode: string | null | undefined) =>
  isDouble(mode) ? "accent" : "danger";

const modeLabels = new Map([
  ["s", "S"],
  ["d", "D"],
  ["c", "CO"],
]);

export const modeLabel = (mode: string | null | undefined) =>
  modeLabels.get(firstLetter(mode)) ?? "?";

type StampTone = "accent" | "neutral" | "danger";

const stamps: Partial<Record<CardState, { text: string; tone: StampTone }>> = {
  live: { text: "NOW", tone: "accent" },
  won: { text: "WON", tone: "accent" },
  lost: { text: "LOST", tone: "neutral" },
  vetoed: { text: "", tone: "danger" },
};

/** The stamp on a card. The caller's label wins, and an empty text means no stamp. */
export function stampOf(state: CardState, label?: string | null) {
  const { text, tone } = stamps[state] ?? { text: "", tone: "neutral" };
  return { text: label ?? text, tone };
}
