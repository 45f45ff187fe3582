/** One key for all ways of writing a title: letter case and runs of blanks don't count. */
export const lookupKey = (title: string) => title.trim().replace(/\s+/g, " ").toLowerCase();
