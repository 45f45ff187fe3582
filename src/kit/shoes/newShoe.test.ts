/*
 * Checks when a draft may be sent and what body newShoe makes of it: a plain record without a
 * photo, a form with one.
 */
import type { ShoeCatalogEntry } from "@/api/records/shoes";
import { isComplete, newShoe, type ShoeDraft } from "./newShoe";

const nothing = { make: "", model: "", colorway: "" };
/**
 * The id and the catalog_id differ, so a mix-up of the two would show: the body must carry 7.
 */
const chosen: ShoeCatalogEntry = { id: 1, catalog_id: 7, make: "Oxbow", model: "Plain" };
const photo = { uri: "blob:1", upload: new File(["…"], "mine.png", { type: "image/png" }) };

const typed = (make: string, model: string, colorway = ""): ShoeDraft => ({
  typed: { make, model, colorway },
  isCurrent: false,
});

// Spaces alone don't count as a make, and a chosen entry is enough even with nothing typed.
test.each([
  [typed("  ", "Plain"), false],
  [typed("Oxbow", ""), false],
  [typed("Oxbow", "Plain"), true],
  [{ ...typed("", ""), chosen }, true],
])("a pair needs a make and a model: %#", (draft, complete) => {
  expect(isComplete(draft)).toBe(complete);
});

test("a pair without a photo is a record, in which the chosen one goes before what is typed", () => {
  expect(newShoe(typed(" Oxbow ", " Plain "))).toEqual({
    make: "Oxbow",
    model: "Plain",
    colorway: "",
    set_current: "0",
  });
  const draft = { ...typed("Kestrel", "Tempo"), isCurrent: true };
  // The record keeps a null colorway, whereas the form below drops an empty one.
  expect(newShoe({ ...draft, chosen: { ...chosen, colorway: null } })).toEqual({
    make: "Oxbow",
    model: "Plain",
    colorway: null,
    catalog_id: "7",
    set_current: "1",
  });
});

test("with a photo it is a form that leaves out what is empty", () => {
  const form = newShoe({ typed: nothing, isCurrent: false, photo, chosen }) as FormData;
  const parts = [...form.entries()].map(([name, value]) => [
    name,
    value instanceof File ? value.name : value,
  ]);
  // No colorway is sent, but set_current is: "0" is a text that isn't empty and so passes the
  // check.
  expect(parts).toEqual([
    ["make", "Oxbow"],
    ["model", "Plain"],
    ["catalog_id", "7"],
    ["set_current", "0"],
    ["photo", "mine.png"],
  ]);
});
