/**
 * Looks for a record of a list that comes in pages, search by search: "" finds it also under another name. It is returned
 * as a list, which is empty if the record is gone.
 */
export async function findInPages<Item>(
  isIt: (item: Item) => boolean,
  searches: readonly string[],
  readPage: (search: string, page: number) => Promise<{ items: readonly Item[]; pages: number }>,
) {
  for (const search of searches) {
    for (let page = 1, last = 1; page <= last; page++) {
      const { items, pages } = await readPage(search, page);
      const found = items.filter(isIt);
      if (found.length) return found;
      last = pages;
    }
  }
  return [];
}
