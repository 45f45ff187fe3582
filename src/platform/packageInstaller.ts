import { nativeApplicationVersion, nativeBuildVersion } from "expo-application";
import { File, Paths } from "expo-file-system";
import { createDownloadResumable } from "expo-file-system/legacy";
import { startActivityAsync } from "expo-intent-launcher";

const packageFile = () => new File(Paths.cache, "tavoro-update.apk");

const newTask = 0x10000000;
const mayReadTheFile = 1;

/** The app's own package, and how to replace it. Keeps one download at a time. */
export const packageInstaller = {
  version: nativeApplicationVersion,
  build: nativeBuildVersion,
  /** Saves any response, including error pages, so check the status. */
  async download(url: string, onProgress: (written: number, total: number) => void) {
    const task = createDownloadResumable(url, packageFile().uri, {}, (progress) =>
      onProgress(progress.totalBytesWritten, progress.totalBytesExpectedToWrite),
    );
    const done = await task.downloadAsync();
    return done && { uri: done.uri, status: done.status };
  },
  async remove() {
    const file = packageFile();
    if (file.exists) file.delete();
  },
  /** Streamed natively: the file is too large to load into memory. */
  sha256: (uri: string) => new File(uri).digest("SHA-256"),
  /** Resolves when the installer opens, not when it is done. */
  async open(uri: string) {
    await startActivityAsync("android.intent.action.VIEW", {
      data: new File(uri).contentUri,
      type: "application/vnd.android.package-archive",
      flags: newTask | mayReadTheFile,
    });
  },
};
