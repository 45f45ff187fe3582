/*
 * Turns the rows of a comparison into a scoreboard: tallyOf keeps the charts with a rival score
 * and counts wins by the sign of gapOf, then summaryOf words the result. Level charts count as
 * compared but as nobody's win.
 */
import type { ChartSearchRow } from "@/api/records/chartSearch";
import { formatNumber } from "@/lib/figures";
import { plural } from "@/lib/labels";
import { readNumber } from "@/lib/numbers";

const mostShown = 8;

/** Above 0 the rival is ahead. */
export const gapOf = ({ gap }: ChartSearchRow) => readNumber(gap);

/** How two players stand on the charts that both have played. */
export function tallyOf(rows: readonly ChartSearchRow[]) {
  const compared = rows.filter(({ rival_score }) => rival_score != null);
  const gaps = compared.map(gapOf);
  const points = gaps.reduce((sum, gap) => sum + Math.abs(gap), 0);
  // meanGap averages sizes, so leads in opposite directions don't cancel out. With nothing
  // compared, the 0 before && is the result and 0 / 0 is never worked out.
  return {
    compared: compared.length,
    rivalWins: gaps.filter((gap) => gap > 0).length,
    viewerWins: gaps.filter((gap) => gap < 0).length,
    meanGap: compared.length && Math.round(points / compared.length),
    shown: compared.slice(0, mostShown),
    remaining: Math.max(0, compared.length - mostShown),
  };
}

function verdictOf({ rivalWins, viewerWins }: Tally, viewer: string, rival: string) {
  if (rivalWins > viewerWins) return `${rival} leads ${rivalWins}–${viewerWins}`;
  if (viewerWins > rivalWins) return `${viewer} leads ${viewerWins}–${rivalWins}`;
  return `Level at ${viewerWins}–${rivalWins}`;
}

type Tally = ReturnType<typeof tallyOf>;

/** "5 charts · theo leads 3–1 · avg gap 185". */
export const summaryOf = (tally: Tally, viewer: string, rival: string) =>
  [
    plural(tally.compared, "chart"),
    verdictOf(tally, viewer, rival),
    tally.meanGap > 0 && `avg gap ${formatNumber(tally.meanGap)}`,
  ]
    .filter(Boolean)
    .join(" · ");

/**
 * The size is formatted without its sign, so the minus put in front is the only one: -2300 gives
 * "−2,300".
 */
export const signedGap = (gap: number) =>
  (gap > 0 ? "+" : gap < 0 ? "−" : "") + formatNumber(Math.abs(gap));
