import type { draftFile as phoneFile } from "./draftFile";

/** A page lasts as long as its tab, and the files that it has picked can't be written down. */
export const draftFile: typeof phoneFile = { read: () => "", write() {}, remove() {} };
