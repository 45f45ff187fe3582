/*
 * Turns the service's answer into a shape that the page can rely on, joins further pages to it and
 * words its count and its empty state. readAnswer comes first: countText and emptyText take the
 * Answer it returns and read its filter and meta without checking that they exist. withPage works
 * on the rows alone and tells them apart by identityOf.
 */
import type {
  ChartSearchAnswer,
  ChartSearchFilter,
  ChartSearchMeta,
  ChartSearchRow,
} from "@/api/records/chartSearch";
import { fmtNum } from "@/lib/figures";
import { plural } from "@/lib/labels";
import { recordReader, text } from "@/lib/recordReader";
import { asRecord, listFrom, textsIn } from "@/lib/records";
import { DEFAULT_FILTER, hasEra } from "./filter";
import { identityOf } from "./results/rowKey";

/** An answer with everything that the page relies on. */
export type Answer = Pick<ChartSearchAnswer, "translation" | "answer"> & {
  rows: ChartSearchRow[];
  filter: ChartSearchFilter;
  meta: ChartSearchMeta;
};

/** The texts of a list, each once, whatever else came with them. */
export const distinctTexts = (list: readonly string[] | null | undefined) => [
  ...new Set(textsIn(list)),
];

const readRow = recordReader<ChartSearchRow>({
  song_title: text,
  artist: text,
  jacket_url: text,
  mode: text,
  username: text,
});

/**
 * Throws if the answer has no rows field, so a broken reply counts as a failure and not as an
 * empty result. An entry such as null is dropped from the rows. The asked filter stands in when
 * the reply carries no usable one.
 */
export function readAnswer(
  given: ChartSearchAnswer | null | undefined,
  asked: ChartSearchFilter = DEFAULT_FILTER,
): Answer {
  const filter = asRecord(given?.filter) ?? asked;
  // levels becomes a list whatever came, as countFilters reads its length without a check. Missing
  // skills or a missing tier stay missing, and repeats are dropped: ["runs", "runs"] becomes
  // ["runs"].
  const { levels, skills, tier } = filter;
  return {
    rows: listFrom(given?.rows).map(readRow),
    // The sheet looks for its choices in these lists.
    filter: {
      ...filter,
      levels: Array.isArray(levels) ? levels : [],
      skills: skills && distinctTexts(skills),
      tier: tier && { ...tier, names: tier.names && distinctTexts(tier.names) },
    },
    meta: { ...asRecord(given?.meta), notes: distinctTexts(given?.meta?.notes) },
    translation: asRecord(given?.translation),
    answer: asRecord(given?.answer),
  };
}

/** A page below the rows, without those that are there already. The same list if nothing is new. */
export function withPage(rows: readonly ChartSearchRow[], page: readonly ChartSearchRow[]) {
  const known = new Set(rows.map(identityOf));
  const added = page.filter((row) => !known.has(identityOf(row)));
  // The unchanged reference lets a caller tell by identity that the page added nothing.
  return added.length ? [...rows, ...added] : rows;
}

/**
 * A subject without an entry here counts charts.
 */
const units: Readonly<Record<string, string>> = {
  skill_ranking: "player",
  player_skills: "skill",
  hypothetical_titles: "ladder",
};

const unitFor = (subject: string, count: number) =>
  `${units[subject] ?? "chart"}${count === 1 ? "" : "s"}`;

/** "50 of 120 charts". */
export function countText(loaded: number, { filter, meta }: Answer) {
  const { total, has_more, qualifying_charts } = meta;
  // A total of 0 is still a total; null or a missing one isn't. With 50 loaded, a total of 120
  // gives "50 of 120 charts", while no total and a true has_more give "50 charts so far".
  const isCounted = typeof total === "number";
  return [
    fmtNum(loaded),
    isCounted && `of ${fmtNum(total)}`,
    // A total always takes the plural.
    unitFor(filter.subject, isCounted ? 0 : loaded),
    !isCounted && has_more && "so far",
    filter.subject === "skill_ranking" &&
      typeof qualifying_charts === "number" &&
      `across ${plural(qualifying_charts, "qualifying chart")}`,
  ]
    .filter(Boolean)
    .join(" ");
}

const hints: Readonly<Record<string, string>> = {
  skill_ranking:
    "Nobody has a score on the charts that match. Widen the level range, the tempo or the skills.",
  rebalanced: "No chart moved between those levels. Try a wider level range or either direction.",
};

/** Why an answer has no rows, and what to try. */
export function emptyText({ filter, meta }: Answer) {
  const { subject, compare, era } = filter;
  const shared = meta.compared_total;
  // The type check lets 0 through, which has its own text: having no charts in common is another
  // answer than sharing 12 on which the rival did no better.
  if (subject === "compare" && typeof shared === "number") {
    const rival = compare?.username || "they";
    const player = meta.subject_username || "you";
    const verb = compare?.relation === "lower" ? "scored below" : "beat";
    return shared > 0
      ? `${rival} never ${verb} ${player} here — across all ${plural(shared, "chart")} you have both played that match this search. Not an error: the answer is none.`
      : `${player} and ${rival} have no charts in common that match this search, so there was nothing to compare. Try a wider level range or the other era.`;
  }
  // Comes before the advice below, which would be no help when Phoenix 1 was searched already or
  // the subject offers no choice of version. A subject without its own hint gets the general one.
  if (era === "phoenix1" || !hasEra(subject)) {
    return hints[subject] ?? "Loosen a filter — a level, a grade, or the tier condition.";
  }
  return 'No Phoenix 2 scores matched. Switch "Scores from" to Phoenix 1 to search the archive.';
}
