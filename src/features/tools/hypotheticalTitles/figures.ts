/*
 * Holds the list sizes, the paging arithmetic and the texts for a refresh, free of React so that
 * tests can call them directly. An answer goes through refreshNote and an error through
 * failureNote; both give the one shape that NoteLine draws.
 */
import type { Phoenix1RefreshResult } from "@/api/records/tools";
import { errorText } from "@/lib/errors";
import { plural } from "@/lib/labels";
import { readNumber } from "@/lib/numbers";

export const COLLAPSED_CHART_COUNT = 5;
export const CHARTS_PER_PAGE = 10;

/**
 * 23 items at size 10 make 3 pages of 10, 10 and 3, and an empty list makes none. The size has to
 * be above 0.
 */
export const chunk = <Item>(items: readonly Item[], size: number) =>
  Array.from({ length: Math.ceil(items.length / size) }, (_, page) =>
    items.slice(page * size, (page + 1) * size),
  );

/** Pages count from 0. */
export function pageLabel(page: number, pages: number, counted: number) {
  // Page 2 with 23 counted runs from min(21, 23) to min(30, 23), so 21–23.
  const first = Math.min(page * CHARTS_PER_PAGE + 1, counted);
  const last = Math.min((page + 1) * CHARTS_PER_PAGE, counted);
  return `Page ${page + 1} of ${pages} · charts ${first}–${last}`;
}

export type RefreshNote = { tone: "ok" | "bad"; text: string };

/** What a refresh of the archive has brought. */
export function refreshNote(answer: Phoenix1RefreshResult | null | undefined): RefreshNote {
  const [added, improved, live] = [answer?.added, answer?.improved, answer?.live].map(readNumber);
  const text =
    added || improved
      ? `Pulled ${plural(added, "new chart")} and ${plural(improved, "improved score")}.`
      : `Your Phoenix 1 archive holds ${live} charts and all are already counted. ` +
        "If a recent Phoenix 1 play is missing, refresh again after your next sync.";
  return { tone: "ok", text };
}

export const failureNote = (error: unknown): RefreshNote => ({
  tone: "bad",
  text: errorText(error, "Could not reach your Phoenix 1 archive. Please try again."),
});
