/**
 * Looks for a record of a list that comes in pages: below its own name, and then everywhere, since others may have renamed
 * it. It is returned as a list, which is empty if the record is gone.
 */
export async function findInPages<Item>(
  isIt: (item: Item) => boolean,
  name: string,
  readPage: (search: string, page: number) => Promise<{ items: readonly Item[]; pages: number }>,
) {
  for (const search of new Set([name, ""])) {
    for (let page = 1, last = 1; page <= last; page++) {
      const { items, pages } = await readPage(search, page);
      const found = items.filter(isIt);
      if (found.length) return found;
      last = pages;
    }
  }
  return [];
}
