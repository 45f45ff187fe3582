import type { FileReference } from "./filePart";

/** Never called: in the browser, pickers return the files themselves. */
export const filePart = (file: FileReference) => file;
