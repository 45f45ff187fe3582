import { nativeApplicationVersion, nativeBuildVersion } from "expo-application";
import { File, Paths } from "expo-file-system";
import { createDownloadResumable } from "expo-file-system/legacy";
import { startActivityAsync } from "expo-intent-launcher";

const packageFile = () => new File(Paths.cache, "tavoro-update.apk");

const newTask = 0x10000000;
const mayReadTheFile = 1;

/** The app's own package: which one runs, and how another takes its place. There is room for one download. */
export const packageInstaller = {
  version: nativeApplicationVersion,
  build: nativeBuildVersion,
  /** Keeps whatever the address answers, an error page too: the status tells. */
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
  /** Read piece by piece outside of the app's own thread: a package is too large to hold. */
  sha256: (uri: string) => new File(uri).digest("SHA-256"),
  /** Ends as soon as the installer is called, not when the user comes back from it. */
  async open(uri: string) {
    await startActivityAsync("android.intent.action.VIEW", {
      data: new File(uri).contentUri,
      type: "application/vnd.android.package-archive",
      flags: newTask | mayReadTheFile,
    });
  },
};
