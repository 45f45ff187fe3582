import { type BrowserContextOptions, chromium } from "playwright-core";
import { start } from "../demo/serve.ts";
import { findBrowser } from "./browser.ts";
import { buildPreview } from "./preview.ts";

type PhoneOptions = BrowserContextOptions & {
  /** The app's stored values. */
  stored?: Record<string, string>;
};

/** Serves the preview, or the build in another folder, on a free port and opens it in windows the size of a phone. */
export async function openPreview(build?: string) {
  if (!build) await buildPreview();
  // First: a server that is left behind when no browser starts would keep the command open.
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const { server, service } = await start(0, build);
  const address = server.address();
  if (!address || typeof address !== "object") throw new Error("The preview has no port");
  const baseURL = `http://localhost:${address.port}`;
  const problems: string[] = [];

  async function openPhone({ stored = {}, ...options }: PhoneOptions = {}) {
    const localStorage = Object.entries(stored).map(([name, value]) => ({ name, value }));
    const context = await browser.newContext({
      baseURL,
      viewport: { width: 412, height: 915 },
      deviceScaleFactor: 2,
      isMobile: true,
      hasTouch: true,
      colorScheme: "dark",
      locale: "en-US",
      timezoneId: process.env.PLACE ?? "Europe/London",
      storageState: { cookies: [], origins: [{ origin: baseURL, localStorage }] },
      ...options,
    });
    const page = await context.newPage();
    page.setDefaultTimeout(30_000);
    page.on("pageerror", (error) => problems.push(error.message));
    page.on("console", (message) => {
      // Video thumbnails are on the internet, which tests may not have.
      if (message.text().includes("net::ERR_")) return;
      if (!["error", "warning"].includes(message.type())) return;
      // A picture of a map takes its time without a graphics card.
      if (message.text().includes("GPU stall")) return;
      problems.push(`${message.text()} ${message.location().url.replace(baseURL, "")}`);
    });
    return page;
  }

  return {
    openPhone,
    /** A phone with this player signed in. */
    openAs(username: string, options: PhoneOptions = {}) {
      const account = service.world.byName(username);
      if (!account) throw new Error(`The stand-in knows no ${username}`);
      const stored = { "tavoro.auth.token": `demo-${account.id}`, ...options.stored };
      return openPhone({ ...options, stored });
    },
    pages: () => browser.contexts().flatMap((context) => context.pages()),
    service,
    /** Errors and warnings of all pages. */
    problems,
    async close() {
      await browser.close();
      server.close();
    },
  };
}

export type Preview = Awaited<ReturnType<typeof openPreview>>;
