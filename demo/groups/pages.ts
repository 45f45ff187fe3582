import { createHash } from "node:crypto";
import { html } from "hono/html";
import type { Endpoints } from "../call.ts";
import { page } from "../page.ts";
import { kept } from "../world/kept.ts";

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

/** A fake app package, large enough to show download progress. */
const createPackage = () => Buffer.alloc(3_000_000, "tavoro");

/** No newer one than browsers have, until somebody asks for it. */
const newestOf = kept(() => ({ version: "0.1.0", versionCode: 1 }));

/** The service's public pages, and the manifest of the newest package. */
export const endpoints: Endpoints = (app, world) => {
  for (const [path, [title, text]] of Object.entries(pages)) {
    app.get(`/${path}`, (c) => c.html(page(title, html`<p>${text}</p>`)));
  }
  app.get("/download/latest.json", (c) => {
    const apk = createPackage();
    return c.json({
      ...newestOf(world()),
      apkUrl: new URL("/download/tavoro.apk", c.req.url).href,
      size: apk.length,
      sha256: createHash("sha256").update(apk).digest("hex"),
      releasedAt: new Date(Date.now() - 2 * 86_400_000).toISOString(),
      notes: "Faster song search, and the tray remembers what you have read.",
      mandatory: false,
    });
  });
  /** Not part of the service: whoever opens this is offered an update. */
  app.get("/api/preview/update", (c) => {
    Object.assign(newestOf(world()), { version: "1.1.0", versionCode: 110 });
    return c.redirect("/");
  });
  app.get("/download/:file", (c) =>
    c.body(createPackage(), 200, { "Content-Type": "application/vnd.android.package-archive" }),
  );
};
