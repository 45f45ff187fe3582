/*
 * Joins pages of strings that are their own keys, and checks the list together with whether its
 * last page added anything.
 */
import { joinPages } from "./usePages";

test("an entry that has moved to the next page is listed once", () => {
  const join = (...pages: string[][]) => joinPages(pages, (item) => item);
  expect(join(["a", "b"], ["b", "c"])).toEqual({ items: ["a", "b", "c"], hasGrown: true });
  expect(join(["a", "b"], ["a", "b"])).toEqual({ items: ["a", "b"], hasGrown: false });
});
