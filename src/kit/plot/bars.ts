import { sum } from "@/lib/numbers";

type BarPart = {
  /** Named in the summary, with its total over all bars. */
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
  /** Paler than the others. A text says why to those who only hear the chart. */
  faint?: boolean | string;
};

export const totalOf = ({ parts }: ChartBar) => sum(parts.map(({ value }) => Math.max(0, value)));

export const targetOf = ({ target }: ChartBar) => Math.max(0, target ?? 0);

/** The value at the upper edge; 0 if there is nothing to draw. Small values don't grow to the full height. */
export function topOf(bars: readonly ChartBar[]) {
  const top = Math.max(0, ...bars.map(totalOf), ...bars.map(targetOf));
  return top && Math.max(1, top);
}

/** Of small type, with a gap. */
const widthOf = (line: string) =>
  [...line].reduce((width, letter) => {
    if (" .,".includes(letter)) return width + 2.8;
    return width + ("%mMW".includes(letter) ? 8.9 : 5.7);
  }, 3);

/** Labels of several words take a line for each where bars are narrow. */
export const breakLabels = (labels: readonly string[], slot: number) =>
  labels.some((label) => widthOf(label) > slot)
    ? labels.map((label) => label.replace(" ", "\n"))
    : labels;

/** Labels that have room: all, or every second, third … counted back from the newest. */
export function spaceOut(labels: readonly string[], slot: number) {
  const step = Math.ceil(
    Math.max(...labels.flatMap((label) => label.split("\n").map(widthOf))) / slot,
  );
  return labels.map((label, place) => ((labels.length - 1 - place) % step ? "" : label));
}

/** The part of its slot that a bar takes. */
export const barShare = 0.62;

/** Leaves out values that would touch a higher bar, or the value above it. Slot and heights are as drawn. */
export function thinOut(texts: readonly string[], slot: number, heights: readonly number[]) {
  const values = texts.map((text, place) => {
    return { text, place, half: widthOf(text) / 2, height: Number(heights[place]) };
  });
  const kept = new Set<(typeof values)[number]>();
  for (const value of values.toSorted((a, b) => b.height - a.height)) {
    const touches = values.some((other) => {
      const room = Math.abs(value.place - other.place) * slot - value.half;
      const isBeside = other.height > value.height + 3;
      return (kept.has(other) && room < other.half) || (isBeside && room < (barShare * slot) / 2);
    });
    if (!touches) kept.add(value);
  }
  return values.map((value) => (kept.has(value) ? value.text : ""));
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

/** What a screen reader says of a chart: what the parts come to, then every bar. */
export function spokenBars(
  name: string,
  bars: readonly ChartBar[],
  write: (value: number) => string,
) {
  const sums = new Map<string, number>();
  for (const { name: part, value } of bars.flatMap(({ parts }) => parts)) {
    if (part && value > 0) sums.set(part, (sums.get(part) ?? 0) + value);
  }
  const all = [...sums].map(([part, value]) => `${part} ${write(value)}`);
  const sentences = bars.map((bar) => {
    const [total, target] = [totalOf(bar), targetOf(bar)];
    const words = [bar.label, bar.sub, typeof bar.faint === "string" && bar.faint];
    const value = total > 0 ? write(total) : "none";
    return `${words.filter(Boolean).join(", ")}: ${value}${target ? `, target ${write(target)}` : ""}`;
  });
  return [name, all.length && `In all: ${all.join(", ")}`, ...sentences].filter(Boolean).join(". ");
}
