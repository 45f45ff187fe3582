import { type BrowserContextOptions, chromium } from "playwright-core";
import { start } from "../demo/serve.ts";
import { findBrowser } from "../scripts/browser.ts";
import { buildPreview } from "../scripts/preview.ts";

/** The preview on a free port, in a browser of a phone's size; `problems` are what the page complained of. */
export async function openPreview(options: BrowserContextOptions = {}) {
  buildPreview();
  const { server, service } = await start(0);
  const address = server.address();
  if (!address || typeof address !== "object") throw new Error("The preview has no port");
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const baseURL = `http://localhost:${address.port}`;
  const problems: string[] = [];

  /** Another phone, with what it has in store. */
  async function openPhone(...stored: { name: string; value: string }[]) {
    const context = await browser.newContext({
      baseURL,
      viewport: { width: 412, height: 915 },
      deviceScaleFactor: 2,
      isMobile: true,
      hasTouch: true,
      colorScheme: "dark",
      storageState: { cookies: [], origins: [{ origin: baseURL, localStorage: stored }] },
      ...options,
    });
    const page = await context.newPage();
    page.setDefaultTimeout(15_000);
    page.on("pageerror", (error) => problems.push(error.message));
    page.on("console", (message) => {
      // Pictures of films lie on the internet, which a test has to do without.
      if (message.text().includes("net::ERR_")) return;
      if (["error", "warning"].includes(message.type())) problems.push(message.text());
    });
    return page;
  }

  const page = await openPhone();
  return {
    page,
    context: page.context(),
    openPhone,
    /** A phone on which this player is signed in. */
    openAs: (username: string) =>
      openPhone({
        name: "tavoro.auth.token",
        value: `demo-${service.world.byName(username)?.id}`,
      }),
    service,
    problems,
    /** Keeps a picture of the page, to be looked at. */
    shot: (name: string, of = page) => of.screenshot({ path: `dist/shots/${name}.png` }),
    async close() {
      await browser.close();
      server.close();
    },
  };
}

export type Preview = Awaited<ReturnType<typeof openPreview>>;
