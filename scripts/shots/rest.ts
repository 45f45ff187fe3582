import type { Page } from "playwright-core";

// React shows late what had to wait for code, up to 0.3 s after it has come.
const quietMs = 500;

/** Tracks a page's requests. The returned function waits until they are done and no spinner is left. */
export function watchRest(page: Page, patienceMs: number) {
  const open = new Set<unknown>();
  let lastChange = 0;
  page.on("request", (request) => open.add(request));
  const close = (request: unknown) => {
    open.delete(request);
    lastChange = Date.now();
  };
  page.on("requestfinished", close);
  page.on("requestfailed", close);
  // Progress bars have a value, spinners don't.
  const spinners = page
    .locator("[role=progressbar]:not([aria-valuenow])")
    .filter({ visible: true });

  return async () => {
    const start = Date.now();
    lastChange = start;
    const isBusy = async () =>
      open.size > 0 ||
      Date.now() - lastChange < quietMs ||
      (await spinners.count()) > 0 ||
      // Not rendered yet.
      (await page.locator("#root").innerText()) === "";
    while (Date.now() - start < patienceMs && (await isBusy())) await page.waitForTimeout(50);
  };
}
