/*
 * Runs the update of an installed package in three steps over one store: a check saves what the
 * manifest offers, a download saves the file's URI, and an install verifies that file before the
 * phone's installer gets it. Each step reads what an earlier one has left in the store, so they
 * work only in this order. The stage tells the screen where things stand, and a failed download or
 * handoff ends there as an error text.
 */
import { errorText } from "@/lib/errors";
import { createStore } from "@/lib/store";
import { PACKAGE_UPDATES } from "@/settings";
import type { UpdateAvailability } from "./manifest";
import {
  checkLatest,
  type DownloadProgress,
  downloadApk,
  getCurrentVersion,
  installApk,
  verifyApk,
} from "./packages";

/** App shops don't allow apps that update themselves, so builds for one turn this off. */
const AUTO_UPDATE_SUPPORTED = PACKAGE_UPDATES;

export type AutoUpdateState = {
  stage:
    | "idle"
    | "checking"
    | "available"
    | "up-to-date"
    | "downloading"
    | "ready"
    | "installing"
    | "error";
  availability: UpdateAvailability | null;
  downloadedUri: string | null;
  progress: DownloadProgress | null;
  error: string | null;
  lastCheckedAt: number | null;
};

/** Checks for a newer package, downloads it and hands it to the phone's installer. */
export function createUpdater() {
  const state = createStore<AutoUpdateState>({
    stage: "idle",
    availability: null,
    downloadedUri: null,
    progress: null,
    error: null,
    lastCheckedAt: null,
  });
  // Merges into the state of the moment, so progress that arrives during a download leaves stage
  // and availability alone.
  const set = (change: Partial<AutoUpdateState>) => state.set((now) => ({ ...now, ...change }));
  const fail = (error: string) => set({ stage: "error", error });

  return {
    supported: AUTO_UPDATE_SUPPORTED,
    currentVersion: getCurrentVersion(),
    state,

    /** A silent check only shows a result, no progress and no failure. */
    async check({ silent = false } = {}) {
      if (!AUTO_UPDATE_SUPPORTED) return;
      if (!silent) set({ stage: "checking", error: null });
      try {
        const availability = await checkLatest();
        const stage = availability.hasUpdate ? "available" : "up-to-date";
        set({ availability, stage, error: null });
      } catch (error) {
        set({ error: errorText(error, "Update check failed") });
        if (!silent) set({ stage: "error" });
      }
      // Runs after a failed check too, so this is the time of the last attempt, not of the last
      // success.
      set({ lastCheckedAt: Date.now() });
    },

    async download() {
      if (!AUTO_UPDATE_SUPPORTED) return;
      set({ stage: "downloading", progress: null, error: null });
      const latest = state.get().availability?.latest;
      if (!latest) return fail("No APK URL in manifest");
      const { apkUrl, sha256 } = latest;
      // Stops before anything is fetched, since install could not verify the file without a
      // checksum.
      if (!sha256) return fail("No APK checksum in manifest");
      try {
        const downloadedUri = await downloadApk(apkUrl, (progress) => set({ progress }));
        set({ downloadedUri, stage: "ready" });
      } catch (error) {
        fail(errorText(error, "Download failed"));
      }
    },

    async install() {
      const { availability, downloadedUri } = state.get();
      if (!AUTO_UPDATE_SUPPORTED || !downloadedUri) return;
      set({ stage: "installing", error: null });
      // Comes from the latest check, not from the download: if a check in between has brought
      // another checksum, the older file is refused below.
      const sha256 = availability?.latest.sha256;
      if (!sha256) return fail("No APK checksum in manifest");
      if (!(await verifyApk(downloadedUri, sha256))) {
        // Without a URI the next install returns at once, so a refused file can't be tried again
        // before another download.
        set({ downloadedUri: null });
        return fail("APK checksum does not match manifest");
      }
      try {
        await installApk(downloadedUri);
      } catch (error) {
        fail(errorText(error, "Install handoff failed"));
      }
    },

    reset() {
      // The downloaded URI stays, so install can still run after a reset without a second
      // download.
      const stage = state.get().availability?.hasUpdate ? "available" : "idle";
      set({ stage, error: null, progress: null });
    },
  };
}
