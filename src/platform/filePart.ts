import { File } from "expo-file-system";
import { FileGone } from "@/lib/errors";
import { withoutMetadata } from "./withoutMetadata";

/** A file on the phone, as returned by a picker. */
export type FileReference = { uri: string; name: string; type: string };

/** The phone's `fetch` doesn't accept a bare URI in a form, only objects that can read their own bytes. */
export const filePart = (file: FileReference) => ({
  ...file,
  get size() {
    return new File(file.uri).size;
  },
  async bytes() {
    const bytes = await new File(file.uri).bytes().catch((cause) => {
      throw new FileGone("", { cause });
    });
    return withoutMetadata(bytes);
  },
});
