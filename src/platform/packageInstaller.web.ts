/*
 * Fetches the package into a blob, whose address then stands for the file: it can be hashed, saved
 * by the user, and is given up by `remove`.
 */
import { expo } from "../../app.json";
import type { packageInstaller as phoneInstaller } from "./packageInstaller";

let kept = "";

/** The browser can't install packages, so it saves the file instead. */
export const packageInstaller: typeof phoneInstaller = {
  version: expo.version,
  build: String(expo.android.versionCode),
  async download(url, onProgress) {
    const reply = await fetch(url);
    if (!reply.ok) throw new Error("APK download failed");
    // Without the header this is 0, so `onProgress` must cope with an unknown total.
    const total = Number(reply.headers.get("Content-Length"));
    let written = 0;
    // Counts the bytes as they pass and hands each part on unchanged.
    const counted = reply.body?.pipeThrough(
      new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
        transform(part, out) {
          written += part.length;
          onProgress(written, total);
          out.enqueue(part);
        },
      }),
    );
    kept = URL.createObjectURL(await new Response(counted).blob());
    return kept;
  },
  async remove() {
    // Until then the browser keeps the whole blob in memory.
    URL.revokeObjectURL(kept);
    kept = "";
  },
  async sha256(uri) {
    const bytes = await (await fetch(uri)).arrayBuffer();
    const digest = new Uint8Array(await crypto.subtle.digest("SHA-256", bytes));
    // Two digits for each byte: 10 becomes "0a", not "a".
    return Array.from(digest, (byte) => byte.toString(16).padStart(2, "0")).join("");
  },
  async open(uri) {
    Object.assign(document.createElement("a"), {
      href: uri,
      download: "tavoro-update.apk",
    }).click();
  },
};
