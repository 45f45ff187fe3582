import { File, Paths } from "expo-file-system";

const file = () => new File(Paths.document, "drafts.json");

/** A text that outlives the app. Reads and writes at once: Android may end an app that has been left at any moment. */
export const draftFile = {
  read: () => (file().exists ? file().textSync() : ""),
  write: (text: string) => file().writeSync(text),
  remove() {
    if (file().exists) file().delete();
  },
};
