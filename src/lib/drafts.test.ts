import { allDrafts, createDrafts, draftOf } from "./drafts";

test("an older draft has the fields that are new by now, and stays the same object", () => {
  const drafts = createDrafts("form", { title: "", tags: [] });
  // The key is author, form and item with blanks between; without an item it ends in a blank.
  allDrafts.set(() => new Map([["mina form ", { title: "Friday" }]]));
  const draft = draftOf(drafts, "mina");
  expect(draft).toEqual({ title: "Friday", tags: [] });
  expect(draftOf(drafts, "mina")).toBe(draft);
});
