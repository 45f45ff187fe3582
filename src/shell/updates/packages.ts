import { apiBaseUrl } from "@/api/baseUrl";
import { packageInstaller } from "@/platform/packageInstaller";
import { compareVersions, readManifest, readVersion } from "./manifest";

const UPDATE_MANIFEST_URL = `${apiBaseUrl}/download/latest.json`;

export type DownloadProgress = {
  bytesWritten: number;
  /** 0 if unknown. */
  totalBytes: number;
  fraction?: number;
};

export const getCurrentVersion = () =>
  readVersion(packageInstaller.version, packageInstaller.build);

export async function checkLatest() {
  const current = getCurrentVersion();
  const reply = await fetch(`${UPDATE_MANIFEST_URL}?t=${Date.now()}`, {
    headers: { Accept: "application/json" },
  });
  if (!reply.ok) throw new Error(`Manifest fetch failed (${reply.status})`);
  return compareVersions(current, readManifest(await reply.json()));
}

let lastDownload: Promise<unknown> = Promise.resolve();

type OnProgress = (progress: DownloadProgress) => void;

/** All downloads share one file, so they run one after the other. */
export function downloadApk(url: string, onProgress: OnProgress) {
  const download = lastDownload.then(() => downloadNow(url, onProgress));
  lastDownload = download.catch(() => undefined);
  return download;
}

async function downloadNow(url: string, onProgress: OnProgress) {
  // Or a broken download would go on from the end of an earlier one.
  await packageInstaller.remove().catch(() => undefined);
  return packageInstaller.download(url, (written, total) =>
    onProgress({
      bytesWritten: written || 0,
      totalBytes: Math.max(0, total || 0),
      fraction: total > 0 ? written / total : undefined,
    }),
  );
}

/** Checks the file against the manifest, and deletes it if it doesn't match, so that nothing can install it. */
export async function verifyApk(uri: string, sha256: string) {
  const digest = await packageInstaller.sha256(uri).catch(() => undefined);
  const isIntact = digest === sha256.toLowerCase();
  if (!isIntact) await packageInstaller.remove().catch(() => undefined);
  return isIntact;
}

export const installApk = (uri: string) => packageInstaller.open(uri);
