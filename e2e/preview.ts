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
  const context = await browser.newContext({
    baseURL: `http://localhost:${address.port}`,
    viewport: { width: 412, height: 915 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    colorScheme: "dark",
    ...options,
  });
  const page = await context.newPage();
  const problems: string[] = [];
  page.on("pageerror", (error) => problems.push(error.message));
  page.on("console", (message) => {
    if (["error", "warning"].includes(message.type())) problems.push(message.text());
  });
  return {
    page,
    context,
    service,
    problems,
    /** Keeps a picture of the page, to be looked at. */
    shot: (name: string) => page.screenshot({ path: `dist/shots/${name}.png` }),
    async close() {
      await browser.close();
      server.close();
    },
  };
}

export type Preview = Awaited<ReturnType<typeof openPreview>>;
