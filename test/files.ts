import { globSync } from "node:fs";

/** The files that match, with the slashes that imports and addresses have, on Windows, too. */
export const filesIn = (pattern: string) =>
  globSync(pattern).map((file) => file.replaceAll("\\", "/"));
