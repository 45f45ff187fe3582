/** Normalises a title for lookups: case and repeated spaces don't matter. */
export const lookupKey = (title: string) => title.trim().replace(/\s+/g, " ").toLowerCase();
