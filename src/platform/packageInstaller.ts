import { nativeApplicationVersion, nativeBuildVersion } from "expo-application";
import { DownloadTask, File, Paths } from "expo-file-system";
import { wait } from "@/lib/wait";
import { browser } from "./browser";
import { unbroken } from "./unbroken";
import { untilInFront } from "./whileInFront";

const packageFile = () => new File(Paths.cache, "tavoro-update.apk");

type OnProgress = (written: number, total: number) => void;

/** Goes on where it broke off, as long as each try brings something. */
async function load(url: string, onProgress: OnProgress, from = 0): Promise<string> {
  const { uri } = packageFile();
  const task = DownloadTask.fromSavable(
    { url, fileUri: uri, isDirectory: false, resumeData: String(from) },
    { onProgress: ({ bytesWritten, totalBytes }) => onProgress(bytesWritten, totalBytes) },
  );
  try {
    await task.resumeAsync();
    return uri;
  } catch (error) {
    const { size } = packageFile();
    if (size <= from) throw error;
    // A lost connection takes a moment to come back.
    await untilInFront();
    await wait(2_000);
    return load(url, onProgress, size);
  }
}

/** The app's own package, and how to replace it. Keeps one download at a time. */
export const packageInstaller = {
  version: nativeApplicationVersion,
  build: nativeBuildVersion,
  download: (url: string, onProgress: OnProgress) => unbroken(() => load(url, onProgress)),
  async remove() {
    const file = packageFile();
    if (file.exists) file.delete();
  },
  /** Streamed natively: the file is too large to load into memory. */
  sha256: (uri: string) => new File(uri).digest("SHA-256"),
  /** Resolves when the installer opens, not when it is done. The app's activity lets it read the file. */
  open: (uri: string) => browser.openOutside(new File(uri).contentUri),
};
