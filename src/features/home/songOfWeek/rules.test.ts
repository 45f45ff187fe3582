/*
 * Tests the plain functions behind the song of the week without opening the app: grouping and
 * searching charts, arranging comments into conversations, who may delete, and how ages are
 * worded. Charts and comments are built by small helpers that fill in only what the rules look at.
 */
import type { CatalogueChart } from "@/api/records/catalogue";
import type { Comment } from "@/api/records/moderation";
import { choiceLabel, groupCharts, type ModeFilter } from "./charts";
import { conversationsOf, formatRelative, mayDelete } from "./conversations";

/**
 * Counts up so that each chart has its own id, even the two that are alike in title, artist, mode
 * and level.
 */
let lastId = 0;
const chart = (title: string, mode: string, level: number, artist?: string): CatalogueChart => ({
  id: ++lastId,
  title,
  artist,
  mode,
  level,
});

const catalogue = [
  chart("Élan", "Double", 9, "Nadir"),
  chart("élan", "CoOp", 2),
  chart("Élan", "Single", 18, "Nadir"),
  chart("Élan", "Single", 7, "Nadir"),
  chart("Élan", "Single", 18, "Nadir"),
  chart("Élan", "UCS", 12, "Nadir"),
  chart("Dawn", "Single", 5, "Elandra"),
  chart("Zero", "Single", 0),
  chart("Nameless", "", 4),
];

// Case is ignored but accents are not: "elan" finds Dawn through its artist Elandra, and not Élan.
// "ÉLAN N" runs from the title into the artist. The two equal S18 charts show once, and charts
// with level 0 or no mode are left out.
test.each<[search: string, filter: ModeFilter, shown: string[]]>([
  ["", "all", ["Dawn S5", "Élan S7 S18 D9 12", "élan C2"]],
  ["  ", "CoOp", ["élan C2"]],
  ["ÉLAN N", "all", ["Élan S7 S18 D9 12"]],
  ["elan", "Single", ["Dawn S5"]],
  ["zero", "all", []],
])("charts found by %j among %s", (search, filter, shown) => {
  const groups = groupCharts(catalogue, search, filter);
  expect(groups.map(({ title, charts }) => [title, ...charts.map(choiceLabel)].join(" "))).toEqual(
    shown,
  );
});

// The titles come in falling order, 189 down to 100. Cutting before sorting would leave 110 to
// 189, so the expected 100 to 179 proves the order of the steps.
test("the list ends after 80 songs, the first by title", () => {
  const many = Array.from({ length: 90 }, (_, index) => chart(`Song ${189 - index}`, "Single", 5));
  const titles = groupCharts(many, "", "all").map(({ title }) => title);
  expect([titles.length, titles[0], titles.at(-1)]).toEqual([80, "Song 100", "Song 179"]);
});

const comment = (id: number, parent_id: number | string | null = null): Comment => ({
  id,
  parent_id,
  user_id: `author ${id}`,
});

// Comment 4 answers 3, which answers 1, so both end up below 1. The parent "1" is a string and
// still matches the number, and 5 answers a comment that isn't in the list, so it opens its own
// conversation.
test("replies stand below what they answer, others for themselves", () => {
  const talk = [comment(1), comment(2), comment(3, "1"), comment(4, 3), comment(5, 99)];
  expect(
    conversationsOf(talk).map(({ opener, replies }) => [opener.id, ...replies.map(({ id }) => id)]),
  ).toEqual([[1, 3], [2], [5]]);
});

test.each([
  ["author 1", true],
  ["owner", true],
  ["somebody", false],
  [undefined, false],
])("%s may delete: %s", (viewer, may) => {
  expect(mayDelete(comment(1), { id: 7, user_id: "owner" }, viewer)).toBe(may);
});

const minute = 60_000;

// The time has no zone and is taken as UTC. Ages are rounded down, so 1439 minutes are 23 hours,
// and from 43,200 minutes, which is 30 days, the date of the comment itself is shown. A time ahead
// of the clock counts as now.
test.each([
  [-5, "just now"],
  [59, "59m ago"],
  [60, "1h ago"],
  [24 * 60 - 1, "23h ago"],
  [30 * 24 * 60 - 1, "29d ago"],
  [30 * 24 * 60, "Mar 5, 2025"],
])("%d minutes are %s", (minutes, label) => {
  const time = "2025-03-05 12:00:00";
  expect(formatRelative(time, Date.parse(`${time}Z`) + minutes * minute)).toBe(label);
});

test.each([null, "", "soon"])("no age for %j", (time) => {
  expect(formatRelative(time, 0)).toBe("");
});
