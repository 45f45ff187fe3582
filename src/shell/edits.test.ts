/*
 * Checks how a form's edits meet a record that somebody else, or an earlier save whose answer was
 * lost, has changed. An edit made of `was`, `now` and `sent` is laid over a found value, and the
 * outcome is either the value to save or "overtaken". Other tests cover which edits stay open
 * after a read or a save. The last one makes random list edits from a fixed seed and checks each
 * merge option by option.
 */
import { type Edit, overPresent, stillEdited, typedSince, withChanges, withSent } from "./edits";

type Plan = { title: string; price: string; photo: string | null; options: readonly Option[] };
type Option = { _key: string; label: string; months?: string };

const before: Plan = { title: "Pass", price: "10.00", photo: null, options: [] };
/**
 * Values are compared in this form: "12" and "12.00" both become 12, and an option stored under
 * another key still equals the one that was sent.
 */
const inputOf = ({ photo, price, options, ...plan }: Plan) => ({
  ...plan,
  price: Number(price),
  options: options.map(({ _key, ...option }) => option),
});

/** What a save makes of one edited field, or that somebody else has changed the same. */
function settle<Field extends keyof Plan>(field: Field, edit: Edit, found: Plan[Field]) {
  const { edits, isOvertaken } = overPresent(
    { [field]: edit },
    { ...before, [field]: found },
    inputOf,
  );
  return isOvertaken ? "overtaken" : edits[field]?.now;
}

// In the row typed on since, 12.00 is neither the 10.00 it began on nor the 125 typed now. Only
// `sent` shows that it is the form's own.
test.each<[string, keyof Plan, Edit, found: string | null, outcome: unknown]>([
  ["what it began on", "title", { was: "Pass", now: "Day pass" }, "Pass", "Day pass"],
  [
    "what a colleague has put there",
    "title",
    { was: "Pass", now: "Day pass" },
    "Ticket",
    "overtaken",
  ],
  ["the same by a colleague", "title", { was: "Pass", now: "Day pass" }, "Day pass", "Day pass"],
  ["its own save, in the service’s words", "price", { was: "10.00", now: "12" }, "12.00", "12"],
  [
    "its own save, typed on since",
    "price",
    { was: "10.00", now: "125", sent: "12" },
    "12.00",
    "125",
  ],
  ["its own picture", "photo", { was: null, now: "b.jpg", sent: "a.jpg" }, "/a.jpg", "b.jpg"],
])("an edit that finds %s", (_, field, edit, found, outcome) => {
  expect(settle(field, edit, found as never)).toEqual(outcome);
});

test("two lost answers in a row are nobody else’s changes", () => {
  let edits = withChanges<Plan>({}, before, { title: "A" });
  for (const [found, next] of [
    ["Pass", "B"],
    ["A", "C"],
    ["B", "D"],
  ]) {
    // In the second round the edit is { was: "Pass", now: "B", sent: "A" }, so the "A" found there
    // is its own. `overPresent` then moves `was` on to "A", and the third round finds "B" as
    // `sent`.
    const over = overPresent(edits, { ...before, title: found as string }, inputOf);
    expect(over.isOvertaken).toBe(false);
    edits = withChanges(withSent(over.edits, { title: edits.title?.now }), before, { title: next });
  }
});

test("whoever saves again has been told, until somebody changes it once more", () => {
  const edits = withChanges<Plan>({}, before, { title: "Day pass" });
  const told = overPresent(edits, { ...before, title: "Ticket" }, inputOf).edits;
  // The first look has set `was` to "Ticket" although it reported an overtake, so the same
  // "Ticket" now counts as what the edit began on. "Entry" is new again.
  expect(overPresent(told, { ...before, title: "Ticket" }, inputOf).isOvertaken).toBe(false);
  expect(overPresent(told, { ...before, title: "Entry" }, inputOf).isOvertaken).toBe(true);
});

// An edit back at `was` is normally dropped. If "P" was sent before, it stays open even over a
// stored "Pass", because "P" may still arrive. Over "Day" it is dropped: there is no "P" to take
// back.
test.each<[string, Edit<string>, stored: string, isKept: boolean]>([
  ["typed", { was: "Pass", now: "Passe" }, "Pass", true],
  ["taken back", { was: "Pass", now: "Pass" }, "Pass", false],
  ["taken back under a colleague’s change", { was: "Pass", now: "Pass" }, "Ticket", false],
  [
    "taken back after something else was sent",
    { was: "Pass", now: "Pass", sent: "P" },
    "Pass",
    true,
  ],
  ["stored, though its answer was lost", { was: "Pass", now: "P", sent: "P" }, "P", false],
  [
    "refused, taken back, and changed elsewhere",
    { was: "Pass", now: "Pass", sent: "P" },
    "Day",
    false,
  ],
])("what is %s", (_, title, stored, isKept) => {
  expect("title" in stillEdited<Plan>({ title }, { ...before, title: stored })).toBe(isKept);
});

test("after a save only what was typed since goes on", () => {
  const saved = { ...before, title: "Day pass", photo: "a.jpg" };
  const edits = withSent(
    withChanges(withChanges({}, before, saved), before, { photo: "b.jpg" }),
    saved,
  );
  // The other fields equal what was saved and drop out. The photo keeps `was: null`, and its
  // `sent` lets a later look recognise a.jpg as its own.
  expect(typedSince(edits, saved)).toEqual({ photo: { was: null, now: "b.jpg", sent: "a.jpg" } });
});

const [a, b, c] = ["a", "b", "c"].map((_key) => ({ _key, label: _key, months: "1" })) as [
  Option,
  Option,
  Option,
];
const mine = { _key: "new 1", label: "mine" };
const as = (option: Option, part: Partial<Option>) => ({ ...option, ...part });

/**
 * Keys such as "#1" come from the place in the list and shift when an earlier option goes. In the
 * last row below, "#1" was q and is now p, so merging by key would give p the months meant for q.
 */
const [p, q] = [a, b].map((option, at) => as(option, { _key: `#${at}` })) as [Option, Option];

test.each<[string, was: Option[], now: Option[], found: Option[], outcome: unknown]>([
  [
    "different ones changed",
    [a, b],
    [as(a, { label: "A" }), b],
    [a, as(b, { label: "B" })],
    [as(a, { label: "A" }), as(b, { label: "B" })],
  ],
  [
    "different fields of one",
    [a],
    [as(a, { label: "A" })],
    [as(a, { months: "6" })],
    [{ _key: "a", label: "A", months: "6" }],
  ],
  [
    "the same field of one",
    [a, b],
    [as(a, { label: "A" }), b],
    [as(a, { label: "1" }), b],
    "overtaken",
  ],
  ["each added one", [a], [a, mine], [a, c], [a, c, mine]],
  ["one moved them, one was taken out", [a, b, c], [b, a, c], [a, b], [b, a]],
  ["both moved them", [a, b, c], [b, a, c], [a, c, b], "overtaken"],
  [
    "one was added, one renamed in another order",
    [a, b],
    [as(a, { label: "A" }), b],
    [c, b, a],
    [c, b, as(a, { label: "A" })],
  ],
  [
    "one changed what the other has taken out",
    [a, b],
    [as(a, { label: "A" }), b],
    [b],
    "overtaken",
  ],
  [
    "one has taken out what the other changed",
    [a, b],
    [b],
    [as(a, { label: "A" }), b],
    "overtaken",
  ],
  [
    "the service has named a new one",
    [a, as(mine, { _key: "#1" })],
    [a, as(mine, { _key: "#1", label: "M" })],
    [a, as(mine, { _key: "b7" })],
    [a, { _key: "b7", label: "M" }],
  ],
  [
    "its places tell no more which is which",
    [p, q],
    [p, as(q, { label: "Q" })],
    [as(q, { _key: "#0" })],
    "overtaken",
  ],
  [
    "nor do they behind one that has a name",
    [c, q, as(p, { _key: "#2" })],
    [c, as(q, { months: "6" }), as(p, { _key: "#2" })],
    [c, as(p, { _key: "#1" })],
    "overtaken",
  ],
])("two people in one list: %s", (_, was, now, found, outcome) => {
  expect(settle("options", { was, now }, found)).toEqual(outcome);
});

test("a new one that was stored is typed on, while somebody else changes another", () => {
  // `sent` ties the stored "#1" to the local "new 1". Without it, the option would look like a
  // colleague's, and the typed one would be added a second time.
  const edit = { was: [a], now: [a, as(mine, { label: "mine 2" })], sent: [a, mine] };
  const stored = as(mine, { _key: "#1" });
  const theirs = as(a, { label: "A" });
  expect(settle("options", edit, [theirs, stored])).toEqual([
    theirs,
    as(stored, { label: "mine 2" }),
  ]);
});

test("what was stored without an answer is taken back, in whatever words the service tells it", () => {
  const theirs = as(a, { label: "A" });
  const stored = as(mine, { _key: "#1" });
  const price = { was: "10.00", now: "10.00", sent: "14" };
  const options = { was: [a], now: [a], sent: [a, mine] };
  const found = { ...before, price: "14.00", options: [theirs, stored] };
  expect(stillEdited<Plan>({ price, options }, found, inputOf)).toEqual({ price, options });
  expect(settle("price", price, found.price)).toBe("10.00");
  expect(settle("options", options, found.options)).toEqual([theirs]);
  // Here a rename was sent and then taken back: the label returns to "a", while the months
  // somebody else has set to "6" stay.
  const label = { was: [a], now: [a], sent: [theirs] };
  expect(settle("options", label, [as(theirs, { months: "6" })])).toEqual([as(a, { months: "6" })]);
});

test("whatever two people do in one list, nothing that only one of them has touched is lost or doubled", () => {
  let seed = 1;
  // The products stay below 2^53, so the sequence is exact and a failing round can be repeated.
  // The first call gives 48,271 % 4 = 3, which is past the three options, so round 0 begins by
  // adding one labelled "a48271".
  const below = (most: number) => {
    seed = (seed * 48_271) % 2_147_483_647;
    return seed % most;
  };
  /** Each option is known by its months, whatever else becomes of it. */
  const edit = (list: readonly Option[], who: string) => {
    const at = below(list.length + 1);
    const option = list[at];
    const text = `${who}${seed}`;
    if (!option) return [...list, { _key: `new ${text}`, label: text, months: text }];
    return below(3) ? list.with(at, as(option, { label: text })) : list.toSpliced(at, 1);
  };
  const labelIn = (list: readonly Option[], known: string | undefined) =>
    list.filter(({ months }) => months === known).map(({ label }) => label);

  for (let round = 0; round < 2_000; round++) {
    const was = ["1", "2", "3"].map((_key) => ({ _key, label: _key, months: _key }));
    const begun = edit(was, "a");
    // Every other time it was sent, and the answer lost: the service may have it, with names of its own.
    const sent = round % 2 ? begun : was;
    // Half the time the service holds what was sent, under its own keys; otherwise it still holds
    // the beginning. In odd rounds, one time in four, the user then takes everything back, so
    // `now` is `was` again.
    const stored = below(2) ? sent.map((each) => as(each, { _key: each.months })) : was;
    const now = sent === was || below(4) ? edit(begun, "a") : was;
    const found = edit(edit(stored, "b"), "b");
    const outcome = settle("options", { was, now, sent }, found);
    if (outcome === "overtaken") continue;
    for (const { months } of [...was, ...sent, ...now, ...found]) {
      const [before, there, last, mine, theirs] = [was, stored, sent, now, found].map((list) =>
        labelIn(list, months).join(),
      );
      // An option is also the user's own if it was sent changed and then taken back, as the stored
      // change has to be undone. Labels are joined, so a doubled option shows as "x,x" and a lost
      // one as an empty text.
      const isOwn = mine !== before || last !== before;
      // Once both have changed a new one whose name isn't known, nobody can tell that it is the same.
      if (isOwn && theirs !== there && sent !== was) continue;
      expect(labelIn(outcome as readonly Option[], months).join()).toBe(isOwn ? mine : theirs);
    }
  }
});
