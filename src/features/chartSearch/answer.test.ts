/*
 * Pins down how an answer is read, counted, explained when it is empty and extended by a page. The
 * wording cases go through readAnswer first, so the texts are checked on the same shape that the
 * page works with. Their tables pair a filter and its meta with the expected text.
 */
import type { ChartSearchFilter, ChartSearchMeta, ChartSearchRow } from "@/api/records/chartSearch";
import { countText, emptyText, readAnswer, withPage } from "./answer";
import { DEFAULT_FILTER } from "./filter";

/**
 * Builds an answer without rows from the parts that matter to a case; DEFAULT_FILTER fills in the
 * others.
 */
const answerTo = (filter: Partial<ChartSearchFilter>, meta: ChartSearchMeta = {}) =>
  readAnswer({ rows: [], filter: { ...DEFAULT_FILTER, ...filter }, meta });

// A total of null counts as unknown, which gives "so far" when more can follow. A known total
// takes the plural even for 1, hence "1 of 1 charts".
test.each<[number, string, ChartSearchMeta, string]>([
  [1, "charts", { total: null, has_more: true }, "1 chart so far"],
  [1, "charts", { total: 1 }, "1 of 1 charts"],
  [50, "hypothetical_titles", { has_more: false }, "50 ladders"],
  [
    40,
    "skill_ranking",
    { total: 120, qualifying_charts: 35 },
    "40 of 120 players across 35 qualifying charts",
  ],
])("%d rows of %s with %j: “%s”", (loaded, subject, meta, text) => {
  expect(countText(loaded, answerTo({ subject }, meta))).toBe(text);
});

// Without a rival's name the text says "they", and without a subject_username it says "you". The
// advice to switch versions is left out where Phoenix 1 was searched already or the subject offers
// no choice of version.
test.each<[Partial<ChartSearchFilter>, ChartSearchMeta, RegExp]>([
  [
    { subject: "compare", compare: { username: "dax" } },
    { compared_total: 12 },
    /^dax never beat you here — across all 12 charts you/,
  ],
  [
    { subject: "compare", compare: { relation: "lower" } },
    { compared_total: 1, subject_username: "ann" },
    /^they never scored below ann here — across all 1 chart you/,
  ],
  [
    { subject: "compare", compare: { username: "dax" } },
    { compared_total: 0 },
    /^you and dax have no charts in common/,
  ],
  [{ subject: "my_scores", era: "both" }, {}, /^No Phoenix 2 scores matched. Switch "Scores from"/],
  [{ subject: "my_scores", era: "phoenix1" }, {}, /^Loosen a filter/],
  [{ subject: "player_skills" }, {}, /^Loosen a filter/],
  [{ subject: "rebalanced" }, {}, /^No chart moved/],
])("no rows for %j with %j", (filter, meta, text) => {
  expect(emptyText(answerTo(filter, meta))).toMatch(text);
});

test("pages are joined without what is there already, whatever their rows are about", () => {
  const chart = { chart_id: 1, mode: "Single", level: 18 };
  // The first two rows share a chart and differ by user_id alone, which is enough to make them
  // separate rows.
  const rows: ChartSearchRow[] = [chart, { ...chart, user_id: "a" }, { skill_slug: "runs" }];
  // Asks for the very same list, not an equal copy. The skill row counts as known although it now
  // carries a level.
  expect(withPage(rows, [{ ...chart }, { skill_slug: "runs", level: 3 }])).toBe(rows);
  const news = [{ ...chart, level: 19 }, { ...chart, user_id: "b" }, { ladder: "Singles" }];
  expect(withPage(rows, [...rows, ...news])).toEqual([...rows, ...news]);
});

test("an answer without its rows is a failure, and an odd row is left out", () => {
  expect(() => readAnswer({ filter: DEFAULT_FILTER })).toThrow();
  const odd = readAnswer({ rows: [null, { level: 3 }] as ChartSearchRow[], filter: null as never });
  expect(odd).toMatchObject({ rows: [{ level: 3 }], filter: DEFAULT_FILTER });
  // Objects where lists belong come out as empty lists.
  const { filter } = answerTo({ skills: { twists: 1 }, tier: { names: { Easy: 1 } } } as object);
  expect(filter).toMatchObject({ skills: [], tier: { names: [] } });
});
