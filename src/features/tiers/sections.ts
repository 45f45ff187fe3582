/*
 * Turns the tiers of a level into the sections on show, and counts the player's passes.
 * `sectionsOf` filters and sorts within each tier first, then either keeps the tiers or merges
 * them into one section. `hasScoredPass` decides what counts as played in both the filter and the
 * summary.
 */
import type { Chart } from "@/api/records/songs";
import type { TierList, TierRow } from "@/api/records/tiers";
import type { TierSettings } from "@/kit/chart/tierSettings";

/** A pass without a score counts as none. */
export const hasScoredPass = ({ is_pass, best_score }: Chart) => !!is_pass && (best_score ?? 0) > 0;

type Order = (a: Chart, b: Chart) => number;

/**
 * 1 for a chart without a value, whether null or undefined. Both orders compare this first and the
 * same way round, so such charts come last in either direction.
 */
const withoutVerdict = ({ plays_like }: Chart) => Number((plays_like ?? null) === null);

const easiestFirst: Order = (a, b) =>
  withoutVerdict(a) - withoutVerdict(b) || (a.plays_like ?? 0) - (b.plays_like ?? 0);

const hardestFirst: Order = (a, b) =>
  withoutVerdict(a) - withoutVerdict(b) || (b.plays_like ?? 0) - (a.plays_like ?? 0);

const bestFirst: Order = (a, b) =>
  Number(hasScoredPass(b)) - Number(hasScoredPass(a)) || (b.best_score ?? 0) - (a.best_score ?? 0);

/**
 * `tier` has no order of its own: charts stay as they came.
 */
const orders = { tier: undefined, hardest: hardestFirst, easiest: easiestFirst };

/** The name of the one section that holds all charts. */
export const ALL_CHARTS = "All";

type SectionSettings = Pick<
  TierSettings,
  "showUnplayed" | "showEmptyTiers" | "displayMode" | "chartSort"
>;

export function sectionsOf(tiers: readonly TierRow[], settings: SectionSettings): TierRow[] {
  const { showUnplayed, showEmptyTiers, displayMode, chartSort } = settings;
  const order = orders[chartSort];
  // With `showUnplayed` the list is still the caller's own, hence `toSorted`, which copies,
  // instead of `sort`.
  const shown = tiers.map(({ name, charts }) => {
    const kept = showUnplayed ? charts : charts.filter(hasScoredPass);
    return { name, charts: order ? kept.toSorted(order) : kept };
  });
  const isFilled = ({ charts }: TierRow) => charts.length > 0;
  if (displayMode !== "none") return showEmptyTiers ? shown : shown.filter(isFilled);
  // `flatMap` has made a new array, so sorting in place is fine. Tiers sorted one by one still
  // need sorting across their borders.
  const all = shown.flatMap(({ charts }) => charts).sort(order ?? bestFirst);
  // Without any charts the result is empty, even if empty tiers are to be shown.
  return [{ name: ALL_CHARTS, charts: all }].filter(isFilled);
}

/** How many charts of the level the player has passed, whatever the settings hide. */
export function passSummary({ tiers = [], total_charts }: TierList) {
  const charts = tiers.flatMap((tier) => tier.charts);
  const total = total_charts ?? charts.length;
  return total ? `${charts.filter(hasScoredPass).length}/${total}` : undefined;
}
