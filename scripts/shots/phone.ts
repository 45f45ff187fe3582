import type { Page } from "playwright-core";

/** Sets the safe-area insets: top, right, bottom, left. */
export async function setInsets(page: Page, text: string) {
  const [top, right, bottom, left] = text.split(",").map(Number);
  const devTools = await page.context().newCDPSession(page);
  const insets = { insets: { top, right, bottom, left } };
  // Missing in the library's types.
  await devTools.send("Emulation.setSafeAreaInsetsOverride" as never, insets as never);
}

/** Scales texts like the phone's font size setting, which respects `allowFontScaling={false}`. */
export const scaleText = (page: Page, factor: number) =>
  page.addInitScript((percent) => {
    type Fiber = { return: Fiber | null; memoizedProps: { allowFontScaling?: boolean } | null };

    function keepsSize(element: Element) {
      const key = Object.keys(element).find((name) => name.startsWith("__reactFiber$"));
      let fiber = key ? (element as unknown as Record<string, Fiber | null>)[key] : null;
      // There are a few components between the DOM element and the app's own `Text`.
      for (let level = 0; fiber && level < 6; level++) {
        if (fiber.memoizedProps?.allowFontScaling === false) return true;
        fiber = fiber.return;
      }
      return false;
    }

    const mark = (node: Node) => {
      if (!(node instanceof Element)) return;
      for (const text of [node, ...node.querySelectorAll("[dir]")]) {
        if (keepsSize(text)) text.setAttribute("data-keeps-size", "");
      }
    };
    new MutationObserver((changes) => {
      for (const { addedNodes } of changes) addedNodes.forEach(mark);
    }).observe(document, { childList: true, subtree: true });

    document.addEventListener("DOMContentLoaded", () => {
      const style = document.createElement("style");
      style.textContent = `
        * { text-size-adjust: ${percent}% !important }
        [data-keeps-size], [data-keeps-size] * { text-size-adjust: none !important }`;
      document.head.append(style);
    });
  }, factor * 100);
