/*
 * Serves a handful of fixed text pages, and a made-up app package with the manifest that announces
 * it. The size and checksum in the manifest are worked out from the very bytes that the download
 * sends, so the two agree even if the buffer changes.
 */
import { createHash } from "node:crypto";
import type { AddGroup } from "./service.ts";

const pages: Record<string, [title: string, text: string]> = {
  privacy: [
    "Privacy Policy",
    "This preview keeps everything in memory and forgets it when it stops.",
  ],
  terms: ["Terms of Use", "Be fair, be kind, and share the pads."],
  guidelines: [
    "Community Guidelines",
    "No harassment, no hate, no faked scores. Report what breaks this.",
  ],
  support: ["Support & safety", "Write to the venue, or talk to the front desk."],
};

/** What stands in for the newest package: enough bytes to see a download advance. */
const apk = Buffer.alloc(3_000_000, "tavoro");

/** The service's public pages, and the manifest of the newest package. */
export const addPages: AddGroup = (app) => {
  for (const [path, [title, text]] of Object.entries(pages)) {
    app.get(`/${path}`, (c) =>
      c.html(`<!doctype html><html lang="en"><meta charset="utf-8">
        <meta name="viewport" content="width=device-width"><title>${title}</title>
        <body style="font:17px/1.6 system-ui;max-width:34em;margin:3em auto;padding:0 1em">
        <h1>${title}</h1><p>${text}</p>`),
    );
  }
  app.get("/download/latest.json", (c) =>
    c.json({
      version: "1.1.0",
      versionCode: 110,
      apkUrl: new URL("/download/tavoro-1.1.0.apk", c.req.url).href,
      size: apk.length,
      sha256: createHash("sha256").update(apk).digest("hex"),
      releasedAt: new Date(Date.now() - 2 * 86_400_000).toISOString(),
      notes: "Faster song search, and the tray remembers what you have read.",
      mandatory: false,
    }),
  );
  // Any file name gets the same bytes. This route has to come after latest.json, which its pattern
  // matches too.
  app.get("/download/:file", (c) =>
    c.body(apk, 200, { "Content-Type": "application/vnd.android.package-archive" }),
  );
};
