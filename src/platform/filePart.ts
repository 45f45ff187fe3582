import { File } from "expo-file-system";

/** A file on the phone, as a picker names it. */
export type FileReference = { uri: string; name: string; type: string };

/** The phone's HTTP layer refuses a bare file address in a form: it sends what can hand over its own bytes. */
export const filePart = (file: FileReference) => ({
  ...file,
  bytes: () => new File(file.uri).bytes(),
});
