import type { Page } from "playwright-core";

/** Sets the safe-area insets: top, right, bottom, left. */
export async function setInsets(page: Page, text: string) {
  const [top, right, bottom, left] = text.split(",").map(Number);
  const devTools = await page.context().newCDPSession(page);
  const insets = { insets: { top, right, bottom, left } };
  // Missing in the library's types.
  await devTools.send("Emulation.setSafeAreaInsetsOverride" as never, insets as never);
}

/** Scales texts like the phone's font size setting, which some of them follow only so far, or not at all. */
export async function scaleText(page: Page, factor: number) {
  // Browsers have no such setting, and the library always tells the app 1.
  await page.route("**/_expo/static/js/**", async (route) => {
    const response = await route.fetch();
    const code = await response.text();
    await route.fulfill({
      response,
      body: code.replaceAll("fontScale:1,", `fontScale:${factor},`),
    });
  });
  await page.addInitScript((scale) => {
    type Props = { allowFontScaling?: boolean; maxFontSizeMultiplier?: number };
    type Fiber = { return: Fiber | null; memoizedProps: Props | null };

    function limitOf(element: Element) {
      const key = Object.keys(element).find((name) => name.startsWith("__reactFiber$"));
      let fiber = key ? (element as unknown as Record<string, Fiber | null>)[key] : null;
      // There are a few components between the DOM element and the app's own `Text`.
      for (let level = 0; fiber && level < 6; level++) {
        const { allowFontScaling, maxFontSizeMultiplier } = fiber.memoizedProps ?? {};
        if (allowFontScaling === false) return 1;
        if (maxFontSizeMultiplier) return maxFontSizeMultiplier;
        fiber = fiber.return;
      }
    }

    const mark = (node: Node) => {
      if (!(node instanceof Element)) return;
      for (const text of [node, ...node.querySelectorAll<HTMLElement>("[dir]")]) {
        const limit = limitOf(text);
        if (limit && limit < scale && text instanceof HTMLElement)
          text.style.setProperty("--text-size", `${limit * 100}%`);
      }
    };
    new MutationObserver((changes) => {
      for (const { addedNodes } of changes) addedNodes.forEach(mark);
    }).observe(document, { childList: true, subtree: true });

    document.addEventListener("DOMContentLoaded", () => {
      const style = document.createElement("style");
      // Phones break a word that is wider than its box, browsers widen the box. Texts that never grow are left alone: they
      // fit on phones, whose letters are narrower.
      style.textContent = `
        * { text-size-adjust: var(--text-size, ${scale * 100}%) !important }
        :where([dir]:not([style*="--text-size: 100%"])) {
          overflow-wrap: anywhere !important;
          flex-shrink: 0;
          max-width: 100%;
        }`;
      document.head.append(style);
    });
  }, factor);
}
