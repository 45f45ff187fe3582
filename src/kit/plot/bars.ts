import { stack } from "./scales";

export type BarPart = {
  /** Said in the summary, with what all bars have of it. */
  name?: string;
  value: number;
  color: string;
};

export type ChartBar = {
  label: string;
  /** A word below the label. Neighbours with the same one share it. */
  sub?: string;
  /** From the bottom up. */
  parts: readonly BarPart[];
  /** Marked across the bar. */
  target?: number | null;
  faint?: boolean;
};

export const totalOf = ({ parts }: ChartBar) => stack(parts).at(-1)?.to ?? 0;

export const targetOf = ({ target }: ChartBar) => Math.max(0, target ?? 0);

/** The value at the upper edge; 0 if there is nothing to draw. Small values don't grow to the full height. */
export function topOf(bars: readonly ChartBar[]) {
  const top = Math.max(0, ...bars.map(totalOf), ...bars.map(targetOf));
  return top && Math.max(1, top);
}

/** Of small type, with a gap. */
const widthOf = (line: string) =>
  [...line].reduce((width, letter) => width + (" .,".includes(letter) ? 2.8 : 5.7), 3);

/** Labels of several words take a line for each where bars are narrow. */
export const breakLabels = (labels: readonly string[], slot: number) =>
  labels.some((label) => widthOf(label) > slot)
    ? labels.map((label) => label.replace(" ", "\n"))
    : labels;

/** Leaves out texts that would touch one of more weight. */
export function thinOut(texts: readonly string[], slot: number, weights: readonly number[]) {
  const widths = texts.map((text) => Math.max(...text.split("\n").map(widthOf)));
  const places = [...texts.keys()]
    .filter((place) => texts[place])
    .sort((a, b) => Number(weights[b]) - Number(weights[a]));
  const kept: number[] = [];
  for (const place of places) {
    const touches = (other: number) =>
      Math.abs(place - other) * slot < (Number(widths[place]) + Number(widths[other])) / 2;
    if (!kept.some(touches)) kept.push(place);
  }
  return texts.map((text, place) => (kept.includes(place) ? text : ""));
}

/** Neighbours with the same word below them, as one. */
export function joinSubs(bars: readonly ChartBar[]) {
  const joined: { sub: string; count: number }[] = [];
  for (const { sub = "" } of bars) {
    const last = joined.at(-1);
    if (last?.sub === sub) last.count += 1;
    else joined.push({ sub, count: 1 });
  }
  return joined;
}

export const mostLevels = 30;

/** A bar for every level from the lowest with a play to the highest. */
export function levelBars(
  counts: Readonly<Record<string, number>>,
  { color, prefix = "" }: { color: string; prefix?: string },
): ChartBar[] {
  const played = Object.keys(counts)
    .map(Number)
    .filter((level) => Number.isFinite(level) && Number(counts[level]) > 0);
  if (!played.length) return [];
  const highest = Math.max(...played);
  const lowest = Math.max(Math.min(...played), highest - mostLevels + 1);
  return Array.from({ length: highest - lowest + 1 }, (_, place) => ({
    label: `${prefix}${lowest + place}`,
    parts: [{ value: Number(counts[lowest + place]) || 0, color }],
  }));
}

/** What a screen reader says of a chart: every bar, and what the parts come to. */
export function spokenBars(
  name: string,
  bars: readonly ChartBar[],
  write: (value: number) => string,
) {
  const sentences = bars.map((bar) => {
    const target = targetOf(bar);
    return [
      `${[bar.label, bar.sub].filter(Boolean).join(" ")}: ${write(totalOf(bar))}`,
      target && `target ${write(target)}`,
    ]
      .filter(Boolean)
      .join(", ");
  });
  const sums = new Map<string, number>();
  for (const { name: part, value } of bars.flatMap(({ parts }) => parts)) {
    if (part) sums.set(part, (sums.get(part) ?? 0) + Math.max(0, value));
  }
  const all = [...sums].map(([part, sum]) => `${part} ${write(sum)}`).join(", ");
  return [name, ...sentences, all && `In all: ${all}`].filter(Boolean).join(". ");
}
