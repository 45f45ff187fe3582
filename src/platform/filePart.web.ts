import type { FileReference } from "./filePart";

/** In the browser pickers hand over the bytes themselves, so a reference never gets here. */
export const filePart = (file: FileReference) => file;
